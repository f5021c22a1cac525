/*
 * Measures a smooth curve in short straight pieces and uses the running sums to find the place
 * after a given share of its length. The constructor fills the table once, and At searches it and
 * lets Point compute the place. With fewer than two points the table stays empty and the length is
 * 0.
 */
#include "engine/tween/path.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace engine {

SmoothPath::SmoothPath(std::vector<glm::vec3> points, int detail)
    : points_(std::move(points)), detail_(detail) {
  if (points_.size() < 2) return;
  // Three points with a detail of 10 make 2 sections and 20 pieces.
  int pieces = (static_cast<int>(points_.size()) - 1) * detail_;
  float length = 0;
  glm::vec3 last = points_.front();
  for (int i = 1; i <= pieces; ++i) {
    glm::vec3 next = Point(static_cast<float>(i) / static_cast<float>(detail_));
    lengths_.push_back(length += glm::distance(last, next));
    last = next;
  }
}

// Section 1.5 is halfway from point 1 to point 2. It needs at least two points.
glm::vec3 SmoothPath::Point(float section) const {
  int last = static_cast<int>(points_.size()) - 1;
  // The last section also takes its own end, with t at 1.
  int i = std::clamp(static_cast<int>(section), 0, last - 1);
  float t = section - static_cast<float>(i);
  // Beyond its ends the course goes on as it came.
  glm::vec3 b = points_[i], c = points_[i + 1];
  glm::vec3 a = i > 0 ? points_[i - 1] : b - (c - b), d = i + 2 <= last ? points_[i + 2] : c + (c - b);
  return 0.5f * (2.0f * b + (c - a) * t + (2.0f * a - 5.0f * b + 4.0f * c - d) * t * t +
                 (3.0f * b - a - 3.0f * c + d) * t * t * t);
}

glm::vec3 SmoothPath::At(float fraction) const {
  if (points_.empty()) return glm::vec3(0);
  if (fraction <= 0 || Length() <= 0) return points_.front();
  if (fraction >= 1) return points_.back();
  float wanted = fraction * Length();
  // Finds the first piece that ends at or after the wanted length, stepping over pieces of no
  // length. If the sums begin 2, 6 and 4 is wanted, that is piece 1, half passed: 1.5 pieces, or
  // section 0.15 at a detail of 10.
  auto piece = std::ranges::lower_bound(lengths_, wanted);
  float from = piece == lengths_.begin() ? 0 : piece[-1];
  float within = *piece > from ? (wanted - from) / (*piece - from) : 0;
  return Point((static_cast<float>(piece - lengths_.begin()) + within) / static_cast<float>(detail_));
}

}  // namespace engine
