/*
 * Keeps one row of translations for each key, and the selected language as a column number that
 * counts for all rows. Init fills the rows through Load, where the first accepted header settles
 * the columns. SelectLanguage then looks its name up among those columns, so it has to come after
 * loading, and it tells listeners and labels of the change. Find does the lookup for the methods
 * that return a single text, and Format fills in values afterwards.
 */
#include "game/foundation/texts/text_localization.h"

#include <algorithm>
#include <iterator>
#include <optional>
#include <utility>

#include "engine/core/describe.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "engine/ui/label.h"
#include "game/foundation/texts/csv.h"
#include "game/foundation/texts/plural.h"
#include "game/foundation/vocabulary.h"

using namespace engine;
using MyGame::Languages;

namespace {
// In the order of Languages. Fonts and line breaks follow them.
constexpr std::string_view kCodes[] = {"en", "fr", "it",    "es", "pt", "de",  "id", "ru", "tr",
                                       "ja", "zh", "zh-TW", "nl", "fi", "sv",  "vi", "ar", "th",
                                       "nb", "ko", "uk",    "kk", "ms", "fil", "ro", "pl"};
// Stops the build when the number of codes does not fit the enumeration up to Polish. The order is
// not checked, and a language added behind Polish has to be named here instead.
static_assert(std::size(kCodes) == static_cast<std::size_t>(Languages::Polish) + 1);

struct TextLocalizationFiles {
  std::vector<std::string> files;
};
DESCRIBE(TextLocalizationFiles, files)

// Labels find their texts from the first frame on, also in a scene that is tried on its own.
[[maybe_unused]] const bool labelsAreServed = [] {
  Label::translate = [](const std::string& key) {
    static bool isFirst = true;
    // The flag falls before loading begins, so this is tried once at most, even when no table is
    // found. Tables that the game has already loaded keep their selected language.
    if (std::exchange(isFirst, false) && TextLocalization::AvailableLanguages.empty()) {
      TextLocalization::Init();
      TextLocalization::SelectLanguage("English");
    }
    return TextLocalization::Get(key);
  };
  return true;
}();

// What stands for "0" or "0|coin|coins"; nothing for what is no place of these values.
std::optional<std::string> Filling(std::string_view place, const std::vector<std::string>& values) {
  const auto parts = Split(place, '|');
  const auto index = parts.empty() ? std::nullopt : ParseNumber<std::size_t>(parts[0]);
  if (!index || *index >= values.size()) return std::nullopt;
  if (parts.size() == 1) return values[*index];
  // A value that is no number takes the form of 0.
  const unsigned number = ParseNumber<unsigned>(values[*index]).value_or(0);
  // parts[0] is the index, so form 0 stands in parts[1]. When a text lists too few forms the last
  // one serves: form 2 of "0|coin|coins" would be parts[3] and becomes parts[2], "coins".
  return parts[std::min(1 + PluralForm(TextLanguage::Current(), number), parts.size() - 1)];
}
}  // namespace

void TextLocalization::Init() {
  if (texts.empty()) ForceInit();
}

void TextLocalization::ForceInit() {
  // AvailableLanguages is kept, so tables loaded anew are still measured against the columns known
  // before.
  texts.clear();
  const auto* list = Resources::Get<TextLocalizationFiles>("Localization");
  if (!list) return;
  for (const std::string& file : list->files) {
    // A file that is not found or does not fit is passed over, and the others still load.
    if (auto table = Resources::Text(file)) Load(*table, file);
  }
}

bool TextLocalization::Load(std::string_view table, const std::string& tableName, int specialEventId) {
  auto records = ReadCsv(table);
  if (records.empty() || records[0].size() < 2) return false;
  const auto& header = records[0];
  if (header[0] != "KEY") {
    LogWarning(
        "Invalid localization CSV file. The first value is expected to be 'KEY', followed by language "
        "columns.\n"
        "Instead found '{}' in {}",
        header[0], tableName);
    return false;
  }
  if (AvailableLanguages.empty()) AvailableLanguages.assign(header.begin() + 1, header.end());
  // The header has one field more than there are languages, because of "KEY": 26 languages need 27
  // fields. All checks come before the first insertion, so a rejected table adds no texts.
  if (header.size() != AvailableLanguages.size() + 1) {
    LogError(
        "QORV_ERROR: Localization file {} does not have the correct amount of languages, expected {} but got "
        "{}",
        tableName, AvailableLanguages.size(), header.size() - 1);
    return false;
  }
  std::string prefix = specialEventId == kNoEvent ? "" : std::to_string(specialEventId) + "_";
  for (auto record = records.begin() + 1; record != records.end(); ++record) {
    // ReadCsv returns no record without a field, so begin() + 1 is within bounds. The key itself
    // is not moved, as it is needed below.
    std::vector<std::string> translations(std::make_move_iterator(record->begin() + 1),
                                          std::make_move_iterator(record->end()));
    // try_emplace keeps what is there, so an event's old text has to go first for the new one to
    // enter.
    if (!prefix.empty()) texts.erase(prefix + record->front());  // of an earlier version of the event
    auto [entry, isNew] = texts.try_emplace(prefix + record->front(), std::move(translations));
    if (!isNew)
      LogError("QORV_ERROR: Unable to add '{}' to the Localization dictionary. Found the double in {}",
               entry->first, tableName);
  }
  return true;
}

bool TextLocalization::SelectLanguage(const std::string& name) {
  auto found = std::ranges::find(AvailableLanguages, name);
  language = found == AvailableLanguages.end() ? -1 : static_cast<int>(found - AvailableLanguages.begin());
  // An unknown name leaves the language code as it was. The code is set before the event and the
  // labels, so that both already meet the new one.
  if (auto known = ValueOf<Languages>(name))
    TextLanguage::Set(std::string(kCodes[static_cast<std::size_t>(*known)]));
  LocalizationChanged.Raise();
  Label::Retranslate();
  return language >= 0;
}

std::string TextLocalization::CurrentLanguage() {
  return language < 0 ? "" : AvailableLanguages[static_cast<std::size_t>(language)];
}
bool TextLocalization::IsArabic() { return CurrentLanguage() == "Arabic"; }

const std::string* TextLocalization::Find(const std::string& key, int languageIndex) {
  auto found = texts.find(key);
  if (languageIndex < 0 || found == texts.end()) return nullptr;
  auto column = static_cast<std::size_t>(languageIndex);
  // A row may be shorter than the header; its absent columns count as no text. The pointer leads
  // into the table and must not outlive the entry.
  return column < found->second.size() ? &found->second[column] : nullptr;
}

std::string TextLocalization::Get(const std::string& key) { return Get(key, language); }
std::string TextLocalization::Get(const std::string& key, int languageIndex) {
  const std::string* text = Find(key, languageIndex);
  return text ? *text : key;
}
std::string TextLocalization::GetText(const std::string& key) {
  const std::string* text = Find(key, language);
  return text && !text->empty() ? *text : key;
}
std::string TextLocalization::GetTextInEnglish(const std::string& key) {
  // A row that reaches the selected column also has column 0, so the second Find cannot return
  // null. With no language selected the result is empty.
  return Find(key, language) ? *Find(key, 0) : "";
}

std::string TextLocalization::Format(std::string_view text, const std::vector<std::string>& values) {
  std::string filled;
  for (std::size_t at = 0; at < text.size();) {
    // With the value "3", "{0} {0|coin|coins}" becomes "3 coins" in English.
    auto end = text[at] == '{' ? text.find('}', at) : text.npos;
    auto filling = end == text.npos ? std::nullopt : Filling(text.substr(at + 1, end - at - 1), values);
    if (filling) {
      filled += *filling;
      // Goes on behind the brace, so braces within an inserted value are not filled in turn.
      at = end + 1;
    } else {
      // Copies only one character, so a valid place further inside unmatched braces is still
      // found.
      filled += text[at++];
    }
  }
  return filled;
}

std::vector<std::string> TextLocalization::GetAll(const std::string& key) {
  auto found = texts.find(key);
  return found == texts.end() ? std::vector<std::string>() : found->second;
}

std::vector<std::string> TextLocalization::Keys() {
  std::vector<std::string> keys;
  // The map has no order, so callers must not rely on one.
  for (const auto& entry : texts) keys.push_back(entry.first);
  return keys;
}
