/*
 * Scales the painted background until it fills the camera's view while its floor line stays put,
 * and copies a renderer's look to its mirror image each frame.
 */
#include "game/styling/stage/backdrop.h"

#include <algorithm>

using namespace engine;

COMPONENT(Backdrop, (size, ground, figureScale, wings), ())
COMPONENT(Reflection, (of, mirror), ())

void Backdrop::Cover(glm::vec2 middle, glm::vec2 halfSize) {
  const float feet = ground * figureScale;
  const bool isWide = halfSize.x > 0.85f * halfSize.y;
  for (const Ref<Object>& wing : wings) wing->SetActive(isWide);
  const float pictures = isWide ? 2.98f : 1;  // side by side, with a little overlap
  const float forWidth = (std::abs(middle.x) + halfSize.x) / (pictures * size.x / 2);
  // Height is measured up from the feet: with the defaults, a view whose top is at 7.52 needs
  // 13.55 / 13.55 = 1.
  const float forHeight = (middle.y + halfSize.y - feet) / (size.y / 2 - ground);
  const float scale = std::max({figureScale, forWidth, forHeight}) * 1.005f;  // no seam at the edge
  GetObject()->SetLocalScale({scale, scale, 1});
  GetObject()->SetLocalPosition({0, feet - ground * scale, 0});
}

void Reflection::OnLateUpdate() {
  if (mirror->sprite != of->sprite) mirror->sprite = of->sprite;
  mirror->color = of->color;
  mirror->maskInteraction = of->maskInteraction;
}
