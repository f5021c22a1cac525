#pragma once
#include "engine/render/sprite_renderer.h"

struct SpritePixelOverlap {
  // Whether there is a place where both are more opaque than so much, of 255. It reads both textures: not for
  // every frame.
  static bool Overlap(engine::SpriteRenderer& a, engine::SpriteRenderer& b, int alphaThreshold);
};
