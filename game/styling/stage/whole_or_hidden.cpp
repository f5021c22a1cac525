/*
 * Shows a sprite only while all its corners are inside the main camera's view.
 */
#include "game/styling/stage/whole_or_hidden.h"

#include <algorithm>
#include <cmath>

#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"

using namespace engine;

COMPONENT(WholeOrHidden, (), ())

void WholeOrHidden::OnLateUpdate() {
  auto& renderer = *Get<SpriteRenderer>();
  const Camera* camera = Camera::Main();
  if (!renderer.sprite || !camera) return;
  const glm::mat4 toView = camera->ViewProjection() * renderer.GetObject()->WorldMatrix();
  // Before the division by w, a corner is in view while x and y lie between -w and w; behind a
  // perspective camera w is negative, so the test fails.
  renderer.SetEnabled(std::ranges::all_of(SpriteCorners(*renderer.sprite).place, [&](glm::vec2 corner) {
    const glm::vec4 seen = toView * glm::vec4(corner, 0, 1);
    return std::abs(seen.x) < seen.w && std::abs(seen.y) < seen.w;
  }));
}
