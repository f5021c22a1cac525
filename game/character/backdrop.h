#pragma once
// What lies behind the figures. Places are painted wider than the figures' canvas, and their floor runs on below
// the feet (tools/art/README.md). They grow around the feet until they cover the view.
#include <glm/vec2.hpp>
#include <vector>

#include "engine/render/sprite_renderer.h"

// Where things are in the picture of a place, in units from the middle of the figures' canvas.
struct Place {
  static constexpr float kWidth = 14, kTop = 7.1f, kMiddle = -1.5f, kFeet = -6.45f;
  // The least scale at which it covers the width and the upper edge of a view, with its feet on a floor.
  static float ScaleFor(glm::vec2 middle, glm::vec2 halfSize, float floor);
};

// A window much wider than high would show little but the floor: there the place grows less and goes on as its mirror
// image at both sides. What is seen below its lower edge is its drawn-out reflection, mostly behind the tray.
class Backdrop : public engine::Component {
 public:
  COMPONENT_TYPE(Backdrop)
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
