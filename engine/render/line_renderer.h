#pragma once
// Lines in a scene.
#include <tuple>
#include <vector>

#include "engine/render/shape.h"

namespace engine {

// A strip through points, flat towards the viewer.
class LineRenderer final : public Renderer {
 public:
  COMPONENT_TYPE(LineRenderer)
  LineRenderer();

  std::vector<glm::vec3> points;
  // The points are places in the world; otherwise they are relative to the object.
  bool worldSpace = true;
  bool loop = false;  // the last point is joined to the first
  // In units, at the first and at the last point.
  float startWidth = 0.1f, endWidth = 0.1f;
  Color startColor, endColor;
  // How many corners round off the ends and the joints; 0 leaves them square.
  int capVertices = 0, cornerVertices = 0;

 private:
  bool RenewShape(bool moved) override;
  std::tuple<std::vector<glm::vec3>, bool, bool, float, float, Color, Color, int, int> seen_;
};

}  // namespace engine
