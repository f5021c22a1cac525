#include "engine/core/nearest.h"

#include <algorithm>
#include <numeric>
#include <utility>

#include "engine/core/text.h"

namespace engine {

namespace {
// How many letters have to be changed, added or left out.
std::size_t Distance(std::string_view a, std::string_view b) {
  std::vector<std::size_t> row(b.size() + 1);
  std::iota(row.begin(), row.end(), 0);
  for (std::size_t i = 0; i < a.size(); ++i) {
    std::size_t corner = std::exchange(row[0], i + 1);
    for (std::size_t j = 0; j < b.size(); ++j) {
      std::size_t changed = corner + (a[i] != b[j]);
      corner = row[j + 1];
      row[j + 1] = std::min({changed, row[j] + 1, corner + 1});
    }
  }
  return row.back();
}
}  // namespace

std::string Nearest(std::string_view name, const std::vector<std::string>& candidates) {
  std::string wanted = Lower(name), best;
  std::size_t least = std::max<std::size_t>(2, name.size() / 2) + 1;
  for (const std::string& candidate : candidates) {
    std::string other = Lower(candidate);
    std::size_t distance = Distance(wanted, other);
    // A part of the name is a better guess than a few equal letters.
    if (wanted.size() > 2 && (other.ends_with(wanted) || other.starts_with(wanted))) distance = 1;
    if (distance >= least) continue;
    least = distance;
    best = candidate;
  }
  return best;
}

std::string DidYouMean(std::string_view name, const std::vector<std::string>& candidates) {
  std::string nearest = Nearest(name, candidates);
  return nearest.empty() ? "" : "; did you mean " + nearest + "?";
}

}  // namespace engine
