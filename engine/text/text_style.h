#pragma once
// The styles of the game's texts, as written in assets/look/text.json.
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/describe.h"

namespace engine {

// The fonts behind a name, for some languages or for all that have no entry of their own.
struct TextFace {
  std::string name;
  std::vector<std::string> languages;  // "ar", "zh-TW"; none: all others
  std::string families;                // in the order in which they are asked for a letter
  int weight = 0;                      // 400 regular, 700 bold; 0: as the style says
  bool italic = false;
  float scale = 1;  // of the style's size
};
DESCRIBE(TextFace, name, languages, families, weight, italic, scale)

// Sizes are measured on a canvas 1080 wide.
struct TextStyle {
  std::string name;
  std::string face;
  int weight = 400;
  float size = 34;
  float lineHeight = 1.25f;  // as a multiple of the size
  float leastScale = 0.7f;   // how far the text shrinks to fit
  bool wraps = false;

  // "hero", "title", "head", "button", "strong", "body", "small" or "tiny". An unknown name is an error in
  // the log and answers "body".
  static const TextStyle& Find(std::string_view name);
  // The fonts for the present language.
  const TextFace& Face() const;
};
DESCRIBE(TextStyle, name, face, weight, size, lineHeight, leastScale, wraps)

// The language of the texts, such as "en" or "zh-TW". It chooses fonts and the forms of shared letters.
struct TextLanguage {
  static const std::string& Current();
  static void Set(const std::string& language);
  // Grows with every change.
  static unsigned Version();
  static bool IsRightToLeft();
};

}  // namespace engine
