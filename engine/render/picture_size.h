#pragma once
#include <cstdint>
#include <glm/vec2.hpp>
#include <optional>
#include <span>

namespace engine {

// The size that a picture's file says that it has, without decoding it. None for what is no picture, and for a
// size that no memory holds.
std::optional<glm::ivec2> SizeClaimed(std::span<const std::uint8_t> bytes);

}  // namespace engine
