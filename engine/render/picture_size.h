#pragma once
#include <cstdint>
#include <span>

namespace engine {

// How many pixels a picture's file says that it has, without decoding it. 0 for what is no picture.
std::uint64_t PixelsClaimed(std::span<const std::uint8_t> bytes);

}  // namespace engine
