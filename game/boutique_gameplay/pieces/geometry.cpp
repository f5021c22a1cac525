/*
 * Plain calculations on placements and frames that keep no state. One part decides where a piece
 * starts, how a pattern follows it and what a drag means as a factor or an angle. The other cuts a
 * selection frame to the reachable area and spreads six handles around it.
 */
#include "game/boutique_gameplay/pieces/geometry.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

using MyGame::Category;

namespace design {
namespace {

bool IsNear(float a, float b) { return std::abs(a - b) < 1e-6f; }

// Brings any angle into one turn: -30 becomes 330, and 370 becomes 10.
float Wrapped(float angle) { return angle - 360 * std::floor(angle / 360); }

// Counter-clockwise about the origin: (1, 0) turned by 90 gives (0, 1).
glm::vec2 Turned(glm::vec2 way, float angle) {
  const float c = std::cos(glm::radians(angle)), s = std::sin(glm::radians(angle));
  return {way.x * c - way.y * s, way.x * s + way.y * c};
}

// A record at the origin, unturned and at scale 1 counts as never placed, so the layout decides
// for it.
bool HasCustomMYDTransform(const MYDAppliedItem& saved) {
  return std::hypot(saved.position.x, saved.position.y) >= 1e-5f || !IsNear(saved.rotationZ, 0) ||
         !IsNear(saved.scale, 1);
}

}  // namespace

Placement PlacementOf(Category category, const Coordinates* layout, const MYDAppliedItem& saved) {
  auto [x, y, scale] = layout ? layout->cordinate : ItemCoordinate();
  if (HasCustomMYDTransform(saved))
    return {{saved.position.x, saved.position.y},
            Wrapped(saved.rotationZ),
            saved.scale > 0 ? saved.scale : scale};
  // Those without a place of their own come to the waist.
  if (IsNear(y, 0) && (category == Category::MYDCutout || (category == Category::MYDSticker && IsNear(x, 0))))
    y = 1;
  return {{x, y}, 0, scale};
}

Placement Carried(Placement pattern, const Placement& from, const Placement& to) {
  // If a piece at (0, 0) goes to (1, 0) and turns by 90, a pattern at (0, 1) ends at (0, 0),
  // itself turned by 90.
  const float turn = to.angle - from.angle;
  return {to.position + Turned(pattern.position - from.position, turn), Wrapped(pattern.angle + turn),
          pattern.scale};
}

float ScaleFactor(glm::vec3 from, glm::vec3 to) {
  // A distance that grows from 50 to 100 gives 2. A start almost on the middle gives 1, which
  // avoids dividing by nearly zero.
  return glm::length(from) > 0.001f ? glm::length(to) / glm::length(from) : 1;
}

float TurnedBy(float angle, glm::vec2 from, glm::vec2 to) {
  // Cross and dot product give the signed angle between the two directions, so from (1, 0) to (0,
  // 1) adds 90.
  return Wrapped(angle + glm::degrees(std::atan2(from.x * to.y - from.y * to.x, glm::dot(from, to))));
}

// 350 shows as -10, while 180 stays 180; fractions are cut off towards zero.
int DisplayRotation(float angle) { return static_cast<int>(angle > 180 ? angle - 360 : angle); }

Frame Frame::Within(const engine::Box& reach, float leastHalf) const {
  // A turned frame is left whole, as cutting it along upright edges would not leave a rectangle at
  // its angle.
  if (!IsNear(angle, 0)) return *this;
  const glm::vec2 min = glm::max(middle - half, reach.min), max = glm::min(middle + half, reach.max);
  const glm::vec2 cut = (max - min) / 2.f;
  return cut.x < leastHalf || cut.y < leastHalf ? *this : Frame{(min + max) / 2.f, cut, 0};
}

std::array<glm::vec2, 6> Frame::Handles(float handleSize, const engine::Box& reach) const {
  const float beyond = half.y + 0.6f * handleSize;
  std::array<glm::vec2, 6> places{{-half,
                                   {half.x, -half.y},
                                   half,
                                   {-half.x, half.y},
                                   {0, -beyond},
                                   {std::max(half.x - handleSize, 0.f), beyond}}};
  for (auto place = places.begin(); place != places.end(); ++place) {
    *place = glm::clamp(middle + Turned(*place, angle), reach.min, reach.max);
    // Where the edge has pressed it onto an earlier one, it moves on towards the middle.
    const glm::vec2 inwards = (reach.Center() - *place) / 32.f;
    // Only handles placed earlier are compared, so the first keeps its place. Each step is a 32nd
    // of the way to the middle of reach, so 48 steps can carry a handle past it by half that way.
    auto isTouched = [&](glm::vec2 other) { return glm::distance(other, *place) < handleSize; };
    for (int steps = 0; steps < 48 && std::any_of(places.begin(), place, isTouched); ++steps)
      *place += inwards;
  }
  return places;
}

}  // namespace design
