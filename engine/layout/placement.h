#pragma once
// How a measured rectangle holds on to its parent.
#include <glm/vec2.hpp>
#include <optional>
#include <string_view>

namespace engine {

// Anchors and the distances to them, as Rect keeps them: fractions of the parent and interface units, y up.
struct Placement {
  glm::vec2 anchorMin{0}, anchorMax{1}, offsetMin{0}, offsetMax{0};
  // Width by height of an element that grows in proportion; 0 for all others.
  float ratio = 0;
};

// A rectangle as measured in a drawing of the parent: x and y of its upper left corner, y down.
struct MeasuredRect {
  glm::vec2 position{0}, size{0};
};

// What it holds on to: across l, c, r or s (both sides), then down t, m, b, s or g (both, and it grows in
// width as it does in height). None for other letters.
std::optional<Placement> Pin(const MeasuredRect& rect, std::string_view pin, glm::vec2 parentSize);

}  // namespace engine
