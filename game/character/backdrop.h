#pragma once
// What lies behind the figures. Places are painted wider than the figures' canvas, and their floor runs on below
// the feet (tools/art/README.md). They grow until they cover the view.
#include <glm/vec2.hpp>

#include "engine/render/sprite_renderer.h"

// Where things are in the picture of a place, in units from the middle of the figures' canvas.
struct PaintedPlace {
  static constexpr float kWidth = 20, kTop = 7.1f, kMiddle = -1.5f, kHorizon = -0.6f, kFeet = -6.45f;
  static constexpr float kFarthest = -4;  // nobody stands farther back: there may be a wall or a railing

  struct Fit {
    float scale, y;  // y: the height of the canvas' middle
  };
  // Covers the width and the upper edge of a view, behind somebody of this scale whose feet are on the floor. In a
  // wide window she stands farther back in a larger place: its horizon stays at her hips, and the floor does not fill
  // the picture.
  static Fit Behind(float figureScale, glm::vec2 middle, glm::vec2 halfSize);
};

// A place behind somebody who is seen from close by, as a photograph shows it. It is a child of the sharp one and covers
// it. Whoever moves the camera says in each frame how much.
class OutOfFocus : public engine::Component {
 public:
  COMPONENT_TYPE(OutOfFocus)
  engine::Ref<engine::SpriteRenderer> of;
  void Cover(float amount);

 private:
  engine::Ref<engine::Sprite> place_;
};

// The place of the styling screen. What is seen below its lower edge is its drawn-out reflection, mostly behind the tray.
class Backdrop : public engine::Component {
 public:
  COMPONENT_TYPE(Backdrop)
  float figureScale = 0.935f;

  void Cover(glm::vec2 middle, glm::vec2 halfSize);
};

// Shows what another renderer shows.
class Reflection : public engine::Component {
 public:
  COMPONENT_TYPE(Reflection)
  engine::Ref<engine::SpriteRenderer> of, mirror;
  void OnLateUpdate() override;
};
