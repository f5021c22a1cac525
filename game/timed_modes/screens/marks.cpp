/*
 * Spaces marks with two sweeps over their sorted order: forward pushes them right, backward pulls
 * them left from the end.
 */
#include "game/timed_modes/screens/marks.h"

#include <algorithm>
#include <numeric>

namespace TimedModes {

std::vector<float> KeepApart(std::vector<float> places, float gap, float end) {
  std::vector<std::size_t> order(places.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::stable_sort(order, {}, [&](std::size_t mark) { return places[mark]; });

  // n marks need n + 0.5 gaps, so for two marks on 250 pixels a gap of 112 shrinks to 100.
  gap = std::min(gap, end / (static_cast<float>(places.size()) + 0.5f));
  float nearest = gap / 2, farthest = end - gap;
  for (const std::size_t mark : order) nearest = gap + (places[mark] = std::max(places[mark], nearest));
  for (auto mark = order.rbegin(); mark != order.rend(); ++mark)
    farthest = (places[*mark] = std::min(places[*mark], farthest)) - gap;
  return places;
}

}  // namespace TimedModes
