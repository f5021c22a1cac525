#pragma once
// What lies in front of what on a design. Each kind of piece has a range of orders, each piece twenty of them: its
// own, and those of the patterns on it.
#include <algorithm>
#include <string_view>
#include <utility>

namespace design {

constexpr int kDressOrder = 30;

// Of the piece that has so many of its kind below it; 0 for a layer that is none of a design's.
constexpr int GetBaseSortingOrderFor(std::string_view layerName, int count) {
  constexpr std::pair<std::string_view, int> kOffsets[] = {
      {"mydtrail", -199},  {"myddress", 30},     {"mydpattern", 90},  {"myddraping", 230}, {"mydbelt", 630},
      {"mydsleeve", 1030}, {"mydsticker", 1430}, {"mydcollar", 1830}, {"mydcutout", 2230}};
  for (const auto& [name, offset] : kOffsets)
    if (name == layerName) return offset + 20 * std::min(count + 1, 19);
  return 0;
}

// Of the pattern that has so many below it on the same garment.
constexpr int PatternOrder(int garmentOrder, int count) { return garmentOrder + 1 + std::min(count + 1, 19); }

// The orders that a mask covers, both included.
constexpr std::pair<int, int> GetCustomRangeForPatternMask(int garmentOrder) {
  return {garmentOrder + 1, garmentOrder + 20};
}
constexpr std::pair<int, int> GetCustomRangeForStickerMask(int order) { return {order - 1, order + 1}; }

}  // namespace design
