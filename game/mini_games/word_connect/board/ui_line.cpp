/*
 * Builds the line as a mesh: a polygon of twenty corners round each point, and a rectangle from
 * each point to the one before it. These pieces overlap, and a translucent colour would show it.
 */
#include "game/mini_games/word_connect/board/ui_line.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <numbers>

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT_DERIVED(UILine, Graphic, (thickness), ())

glm::vec2 OnCircle(int letter, int count) {
  // Letter 1 of 4 is a quarter turn and gives (-1, 0), the leftmost place.
  const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(letter) / static_cast<float>(count);
  return {-std::sin(angle), std::cos(angle)};
}

void UILine::SetPoints(std::vector<glm::vec2> points) {
  // Equal neighbours would leave a direction of length 0, which cannot be normalised in Build.
  // Points that are equal but not adjacent stay, so a line may return to an earlier place.
  points.erase(std::unique(points.begin(), points.end()), points.end());
  linePoints_ = std::move(points);
  Changed();
}

void UILine::Build(Mesh& mesh) {
  constexpr int kLineRoundness = 20;
  if (linePoints_.size() < 2) return;
  const float radius = thickness;
  mesh.Use(nullptr);
  auto add = [&](glm::vec2 place) { mesh.corners.push_back({place, {}, ShownColor().Premultiplied()}); };
  auto next = [&] { return static_cast<std::uint32_t>(mesh.corners.size()); };
  for (std::size_t i = 0; i < linePoints_.size(); ++i) {
    const glm::vec2 point = linePoints_[i];
    const std::uint32_t joint = next();
    for (int k = 0; k < kLineRoundness; ++k) add(point + radius * OnCircle(k, kLineRoundness));
    mesh.Fan(joint);
    if (i == 0) continue;
    const glm::vec2 previous = linePoints_[i - 1], way = glm::normalize(point - previous);
    // At right angles to the way and one radius long: a thickness of 10 gives a rectangle 20 wide,
    // as wide as the joints.
    const glm::vec2 side = radius * glm::vec2(way.y, -way.x);
    const std::uint32_t segment = next();
    for (glm::vec2 corner : {previous + side, point + side, point - side, previous - side}) add(corner);
    mesh.Fan(segment);
  }
}

}  // namespace QorvPlugin::WordConnect
