/*
 * Finds whether two sprites visibly overlap by sampling the rectangle that their world bounds
 * share. Each Opacity reads its texture once and then answers for places in the world, and the
 * scan stops at the first place where both exceed the threshold.
 */
#include "game/boutique_gameplay/pieces/sprite_pixel_overlap.h"

#include <algorithm>

#include "engine/object/object.h"
#include "engine/render/pixels.h"

using namespace engine;

namespace {

// A sprite's opacity at places of the world.
class Opacity {
 public:
  explicit Opacity(const SpriteRenderer& renderer)
      : sprite_(*renderer.sprite),
        pixels_(sprite_.texture->Read()),
        toOwn_(glm::inverse(renderer.GetObject()->WorldMatrix())),
        lowerLeft_(SpriteCorners(sprite_).place[0]) {}

  int At(float x, float y) const {
    // Floor, not truncation: -0.3 becomes -1 and is rejected below instead of landing in column 0.
    const glm::ivec2 at =
        glm::floor((glm::vec2(toOwn_ * glm::vec4(x, y, 0, 1)) - lowerLeft_) * sprite_.pixelsPerUnit);
    if (at.x < 0 || at.y < 0 || at.x >= sprite_.width || at.y >= sprite_.height) return 0;
    // Places count up from the bottom but texture rows down from the top: with a height of 100,
    // at.y 0 reads the sprite's row 99.
    return pixels_.At(sprite_.x + at.x, sprite_.y + sprite_.height - 1 - at.y)[3];
  }

 private:
  const Sprite& sprite_;
  Pixels pixels_;
  glm::mat4 toOwn_;
  glm::vec2 lowerLeft_;
};

}  // namespace

bool SpritePixelOverlap::Overlap(SpriteRenderer& a, SpriteRenderer& b, int alphaThreshold) {
  const Bounds first = a.WorldBounds(), second = b.WorldBounds();
  if (!a.sprite || !b.sprite || !first.Overlaps(second)) return false;
  const glm::vec3 low = glm::max(first.low, second.low), high = glm::min(first.high, second.high);
  // One pixel of the finer sprite at scale one: 100 and 50 pixels per unit give 0.01.
  const float step = 1 / std::max(a.sprite->pixelsPerUnit, b.sprite->pixelsPerUnit);
  const Opacity ofA(a), ofB(b);
  for (float x = low.x; x < high.x; x += step)
    for (float y = low.y; y < high.y; y += step)
      if (ofA.At(x, y) > alphaThreshold && ofB.At(x, y) > alphaThreshold) return true;
  return false;
}
