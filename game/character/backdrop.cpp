#include "game/character/backdrop.h"

#include <algorithm>
#include <cmath>

using namespace engine;

COMPONENT(Backdrop, (figureScale, wings), ())
COMPONENT(Reflection, (of, mirror), ())

float Place::ScaleFor(glm::vec2 middle, glm::vec2 halfSize, float floor) {
  const float forWidth = (std::abs(middle.x) + halfSize.x) / (kWidth / 2);
  const float forHeight = (middle.y + halfSize.y - floor) / (kTop - kFeet);
  return std::max(forWidth, forHeight) * 1.005f;  // no seam at the edge
}

void Backdrop::Cover(glm::vec2 middle, glm::vec2 halfSize) {
  const float floor = Place::kFeet * figureScale;
  const bool isWide = halfSize.x > 0.85f * halfSize.y;
  for (const Ref<Object>& wing : wings) wing->SetActive(isWide);
  constexpr float kWithWings = 1.4f;  // so many widths are seen
  const glm::vec2 covered{halfSize.x / (isWide ? kWithWings : 1), halfSize.y};
  const float scale = std::max(figureScale, Place::ScaleFor(middle, covered, floor));
  GetObject()->SetLocalScale({scale, scale, 1});
  GetObject()->SetLocalPosition({0, floor - Place::kFeet * scale, 0});
}

void Reflection::OnLateUpdate() {
  if (mirror->sprite != of->sprite) mirror->sprite = of->sprite;
  mirror->color = of->color;
  mirror->maskInteraction = of->maskInteraction;
}
