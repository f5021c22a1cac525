#pragma once
#include "engine/ui/graphic.h"

namespace QorvPlugin::WordConnect {

// A thick line through points of its own space, with round ends and joints. Its colour has to be opaque.
class UILine final : public engine::Graphic {
 public:
  COMPONENT_TYPE(UILine)
  engine::Length thickness = 10;  // to each side

  void SetPoints(std::vector<glm::vec2> points);

 private:
  void Build(engine::Mesh& mesh) override;

  std::vector<glm::vec2> linePoints_;
};

// The place of one of so many letters on a circle of radius 1: the first on top, the others counter-clockwise.
glm::vec2 OnCircle(int letter, int count);

}  // namespace QorvPlugin::WordConnect
