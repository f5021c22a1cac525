#pragma once
#include <cstdint>
#include <glm/vec2.hpp>
#include <optional>
#include <span>
#include <string>

#include "engine/render/pixels.h"

namespace engine {

// The size that a picture's file says that it has, without decoding it. None for what is no picture, and for a
// size that no memory holds.
std::optional<glm::ivec2> SizeClaimed(std::span<const std::uint8_t> bytes);

// A picture for which room of that size was made. It is transparent when it turns out damaged, with an error in the
// log. Safe on any thread.
Pixels DecodeAs(glm::ivec2 size, std::span<const std::uint8_t> bytes, const std::string& name);

}  // namespace engine
