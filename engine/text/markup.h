#pragma once
// Simple markup: <b>, <i>, <s>, <color=...> and <size=...>, each closed by its end tag. A size is a number of
// pixels on a canvas 1080 wide, or a share such as 80%. Everything else that looks like a tag is text.
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values.h"

namespace engine {

struct MarkupSpan {
  std::size_t start, end;  // bytes of the plain text
  bool bold = false, italic = false, strike = false;
  std::optional<Color> color;
  float size = 0;   // 0: unchanged
  float scale = 1;  // of the text around it
};

struct MarkedText {
  std::string plain;
  std::vector<MarkupSpan> spans;  // outer ones before those inside them
};

MarkedText ReadMarkup(std::string_view text);

}  // namespace engine
