#pragma once
#include <memory>
#include <string>

#include "engine/render/texture.h"

struct SpriteXT {
  // A sprite of a picture file on the device. None for a missing or empty file, or one that is no picture.
  // Whoever asks keeps it.
  static std::unique_ptr<engine::Sprite> CreateSprite(const std::string& path);
};
