#pragma once
// The player's own pictures, which other programs show too.
#include <cstdint>
#include <span>
#include <string>

#include "engine/render/pixels.h"

namespace platform {

struct Gallery {
  // Adds a picture under a title. Answers its file; empty, with an error in the log, when that fails.
  static std::string Add(const engine::Pixels& picture, const std::string& title);
  // The same for the bytes of an MP4 video, in an album.
  static std::string AddVideo(std::span<const std::uint8_t> video, const std::string& album,
                              const std::string& title);
  // The folder "Pictures/Prisma Vow" of the user; tests and machines without one use another.
  static std::string folder;
};

}  // namespace platform
