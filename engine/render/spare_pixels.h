#pragma once
// Memory for pictures that come and go. The system hands out large blocks page by page, at the first write to each,
// which can take longer than decoding a picture into them. So a few that have served wait for the next picture.
#include <cstddef>
#include <cstdint>
#include <vector>

namespace engine {

struct SparePixels {
  // Of this size, with whatever was in it before. Safe on any thread.
  static std::vector<std::uint8_t> Take(std::size_t size);
  // For the next picture. The newest mostKept bytes wait for it; the others are freed beside the frame, since the
  // system also takes them back page by page.
  static void GiveBack(std::vector<std::uint8_t> block);
  static constexpr std::size_t mostKept = 12 << 20;  // a place and some garments
};

}  // namespace engine
