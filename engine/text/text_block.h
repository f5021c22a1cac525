#pragma once
// A text laid out into lines of letters, in any script.
#include <cstdint>
#include <glm/vec2.hpp>
#include <string>
#include <vector>

#include "engine/text/text_style.h"
#include "engine/text/typeface.h"

namespace engine {

enum class TextAlign { Left /* right for what is read from the right */, Center, Right };
DESCRIBE_ENUM(TextAlign, Left, Center, Right)

// What is to be laid out; lengths are in interface units.
struct TextRequest {
  std::string_view text;
  const TextStyle* style;
  float size;       // of the letters
  float width = 0;  // where lines are wrapped; 0: nowhere
  float lineSpacing = 1;
  TextAlign align = TextAlign::Left;
  bool markup = false;
};

struct TextBlock {
  struct Letter {
    Typeface* typeface;
    std::uint32_t glyph;
    float size;
    glm::vec2 pen;        // from the upper left of the block; y down
    float advance;        // to the next letter
    std::uint32_t color;  // premultiplied, from markup; 0: that of the label
  };
  struct Strike {
    glm::vec2 from;
    float width, thickness;
    std::uint32_t color;
  };
  struct Line {
    std::size_t start;  // in bytes of the text without its markup
    float width;
    bool rightToLeft;  // it is read from the right
    std::size_t firstLetter, firstStrike;
    float left = 0;  // where its left end stands
  };
  std::vector<Letter> letters;  // from left to right, whatever the script
  std::vector<Strike> strikes;
  std::vector<Line> lines;
  // As wide as its widest line, and one line height for each.
  glm::vec2 size{0};

  static TextBlock LayOut(const TextRequest& request);

 private:
  void Append(void* pangoLine, float baseline, bool upright);
  void Align(TextAlign align);
};

}  // namespace engine
