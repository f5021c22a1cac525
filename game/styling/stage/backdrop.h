#pragma once
// The backgrounds are painted as large as a figure's canvas, but the camera often sees more. They grow around
// the figure's feet until they cover the view, and below their lower edge the floor goes on as its drawn-out
// reflection. In a window wider than a tablet only floor would be left of them: there they are mirrored sideways.
#include <glm/vec2.hpp>
#include <vector>

#include "engine/render/sprite_renderer.h"

class Backdrop : public engine::Component {
 public:
  COMPONENT_TYPE(Backdrop)
  glm::vec2 size{8, 14.2f};  // of a picture, in units
  float ground = -6.45f;     // where feet stand in it, from its middle
  float figureScale = 0.935f;
  std::vector<engine::Ref<engine::Object>> wings;  // the mirror images at the sides

  void Cover(glm::vec2 middle, glm::vec2 halfSize);
};

// Shows what another renderer shows.
class Reflection : public engine::Component {
 public:
  COMPONENT_TYPE(Reflection)
  engine::Ref<engine::SpriteRenderer> of, mirror;
  void OnLateUpdate() override;
};
