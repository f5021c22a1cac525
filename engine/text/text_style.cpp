/*
 * Reads the text styles and fonts once, on first use, and answers from that one table for the rest
 * of the run. Find picks a style by name, and Face joins it to the present language to pick its
 * fonts. The language and its version are shared state: a changed version tells holders of laid
 * out text that an earlier answer of Face may no longer fit.
 */
#include "engine/text/text_style.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"

namespace engine {

struct TextLook {
  std::vector<TextFace> faces;
  std::vector<TextStyle> styles;
};
DESCRIBE(TextLook, faces, styles)

namespace {

const TextLook& TheLook() {
  static const TextLook look = [] {
    TextLook read;
    Guard("look/text.json",
          [&] { ReadJson(read, Files::ReadText(Places::Shipped("look/text.json")).value_or("")); });
    // Both lists get an entry when the data gives none, since Find and Face fall back on front().
    if (read.styles.empty()) read.styles.push_back({"body"});
    if (read.faces.empty()) read.faces.push_back({"", {}, "sans-serif"});
    return read;
  }();
  return look;
}

std::string language = "en";
unsigned version = 1;

}  // namespace

const TextStyle& TextStyle::Find(std::string_view name) {
  const auto& styles = TheLook().styles;
  auto found = std::ranges::find(styles, name, &TextStyle::name);
  if (found != styles.end()) return *found;
  if (name != "body") {
    LogError("There is no text style {}", name);
    return Find("body");
  }
  return styles.front();
}

const TextFace& TextStyle::Face() const {
  // The language with its region first, then the language alone, then the entry for all others.
  std::string_view region = language, alone = region.substr(0, region.find_first_of("-_"));
  // For "zh-TW" this asks for "zh-TW", then "zh", then a face without languages. Within each round
  // the first entry in the data wins.
  for (std::string_view wanted : {region, alone, std::string_view()})
    for (const TextFace& one : TheLook().faces)
      if (one.name == face &&
          (wanted.empty() ? one.languages.empty() : std::ranges::count(one.languages, wanted) > 0))
        return one;
  return TheLook().faces.front();
}

const std::string& TextLanguage::Current() { return language; }

void TextLanguage::Set(const std::string& to) {
  if (language == to) return;
  language = to;
  ++version;
}

unsigned TextLanguage::Version() { return version; }

bool TextLanguage::IsRightToLeft() {
  // The region does not matter: "ar-EG" is judged by "ar".
  std::string_view alone = std::string_view(language).substr(0, 2);
  return alone == "ar" || alone == "he" || alone == "fa" || alone == "ur";
}

}  // namespace engine
