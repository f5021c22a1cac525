#pragma once
// Small pictures share textures: it saves memory and draw calls.
#include <functional>
#include <glm/vec2.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/render/texture.h"

namespace engine {

struct Atlas {
  // A sprite of a whole picture that owns its pixels on the device: a place in a shared texture or, when it
  // is large, a texture of its own. Both are given back with the sprite.
  static std::unique_ptr<Sprite> Add(Pixels pixels, std::string name, float pixelsPerUnit = 100);
  // The same in two steps. The first is the work, which can take longer than a frame may; it is safe on any thread.
  struct Prepared {
    glm::ivec2 size{0};
    std::vector<Pixels> copies;  // from the largest to the smallest
  };
  static Prepared Prepare(Pixels pixels);
  static std::unique_ptr<Sprite> AddPrepared(Prepared picture, std::string name, float pixelsPerUnit = 100);
  // A small one of this size, which is decoded beside the frames unless it is drawn earlier. The decoding touches
  // nothing but what it owns.
  static std::unique_ptr<Sprite> Add(glm::ivec2 size, std::function<Pixels()> decode, std::string name,
                                     float pixelsPerUnit = 100);

  // Pictures up to this size share textures, in pixels. It is small, since shared resources stay for good.
  static constexpr int largestShared = 160;
  // How many shared textures there are now.
  static int Pages();
};

}  // namespace engine
