/*
 * Fits the painted place to the view and keeps its blurred and mirrored companions in step with
 * it. PaintedPlace::Behind does the reckoning, Backdrop::Cover applies it.
 */
#include "game/character/backdrop.h"

#include <algorithm>
#include <cmath>

#include "engine/resources/resources.h"

using namespace engine;

COMPONENT(OutOfFocus, (of), ())
COMPONENT(Backdrop, (figureScale), ())
COMPONENT(Reflection, (of, mirror), ())

PaintedPlace::Fit PaintedPlace::Behind(float figureScale, glm::vec2 middle, glm::vec2 halfSize) {
  constexpr float kNoSeam = 1.005f;
  const float feet = kFeet * figureScale;
  const float width = 2 * kNoSeam * (std::abs(middle.x) + halfSize.x);
  const float height = kNoSeam * (middle.y + halfSize.y - feet);
  // The largest need wins. At figure scale 0.935 with a centred view of half size 12 by 7.1, the
  // width asks for 24.12 / 20 = 1.206.
  const float scale = std::max({figureScale, width / kWidth, height / (kTop - kFeet)});
  const float forHorizon = kHorizon + (kFeet - kHorizon) * figureScale / scale;
  const float forTop = kTop - height / scale;
  // The lowest point of the floor is chosen, so the top stays covered and kFarthest is kept. In
  // that example it is -5.14, y is 0.16, and the horizon lies at -0.56, which is -0.6 * 0.935.
  return {scale, feet - std::min({forHorizon, forTop, kFarthest}) * scale};
}

void Backdrop::Cover(glm::vec2 middle, glm::vec2 halfSize) {
  const PaintedPlace::Fit place = PaintedPlace::Behind(figureScale, middle, halfSize);
  GetObject()->SetLocalScale({place.scale, place.scale, 1});
  GetObject()->SetLocalPosition({0, place.y, 0});
}

void OutOfFocus::Cover(float amount) {
  SpriteRenderer& soft = *Get<SpriteRenderer>();
  // The files are searched only when the place changes, as this runs in each frame.
  if (place_ != of->sprite) {
    place_ = of->sprite;
    // What surrounds a ring is painted for a close-up, and has none.
    const std::string name = place_ ? "Places/" + place_->name : "";
    soft.sprite = Resources::Find(name, {".webp"}).empty() ? nullptr : Resources::Get<Sprite>(name);
  }
  soft.SetEnabled(amount > 0);
  // The colour is copied afresh before the alpha is multiplied, so the product does not build up:
  // 0.5 at amount 0.4 stays 0.2.
  soft.color = of->color;
  soft.color.a *= amount;
  soft.maskInteraction = of->maskInteraction;
}

void Reflection::OnLateUpdate() {
  if (mirror->sprite != of->sprite) mirror->sprite = of->sprite;
  mirror->color = of->color;
  mirror->maskInteraction = of->maskInteraction;
}
