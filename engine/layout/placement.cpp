/*
 * Turns a rectangle measured from the upper left corner into anchors and offsets with y up. Pin
 * checks the two letters, flips the vertical axis and lets PinAxis work out each axis by itself.
 */
#include "engine/layout/placement.h"

namespace engine {

namespace {
// Anchors and distances along one axis, from its start (the left or the lower edge).
bool PinAxis(char pin, float start, float size, float parent, float& anchorMin, float& anchorMax,
             float& offsetMin, float& offsetMax) {
  switch (pin) {
    case 'l':
    case 'b': anchorMin = anchorMax = 0; break;
    case 'c':
    case 'm': anchorMin = anchorMax = 0.5f; break;
    case 'r':
    case 't': anchorMin = anchorMax = 1; break;
    case 's': anchorMin = 0, anchorMax = 1; break;
    default: return false;
  }
  // For a start of 10, a size of 100 and a parent of 200, 'r' gives offsets -190 and -90, while
  // 's' gives 10 and -90.
  offsetMin = start - anchorMin * parent;
  offsetMax = start + size - anchorMax * parent;
  return true;
}
}  // namespace

std::optional<Placement> Pin(const MeasuredRect& rect, std::string_view pin, glm::vec2 parentSize) {
  // PinAxis takes the letters of both axes, so a swapped pair such as "tl" is turned away only
  // here.
  if (pin.size() != 2 || std::string_view("lcrs").find(pin[0]) == pin.npos) return std::nullopt;
  bool inProportion = pin[1] == 'g';
  if (!inProportion && std::string_view("tmbs").find(pin[1]) == pin.npos) return std::nullopt;
  Placement placement;
  PinAxis(pin[0], rect.position.x, rect.size.x, parentSize.x, placement.anchorMin.x, placement.anchorMax.x,
          placement.offsetMin.x, placement.offsetMax.x);
  // The lower edge from below: 300 - 20 - 50 = 230 in a parent 300 high.
  PinAxis(inProportion ? 's' : pin[1], parentSize.y - rect.position.y - rect.size.y, rect.size.y,
          parentSize.y, placement.anchorMin.y, placement.anchorMax.y, placement.offsetMin.y,
          placement.offsetMax.y);
  // Without a height the ratio stays 0, which also avoids a division by zero.
  if (inProportion && rect.size.y > 0) placement.ratio = rect.size.x / rect.size.y;
  return placement;
}

}  // namespace engine
