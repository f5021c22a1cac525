#pragma once
// A large picture may come as a row of WebP files, one after another: bands of it, from top to bottom. Several threads
// then decode it together.
#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <glm/vec2.hpp>
#include <span>
#include <vector>

namespace engine {

struct Band {
  int top;
  glm::ivec2 size;
  std::size_t begin;  // of its own file in the row

  // With all that follows it, since an update may have put a longer file in this one's place.
  std::span<const std::uint8_t> In(std::span<const std::uint8_t> file) const {
    return file.subspan(std::min(begin, file.size()));
  }
};

// Any other picture is one band. None for what is no picture, and for bands that do not fit together: all are equally
// wide, and so high that their smaller copies fit too.
std::vector<Band> BandsOf(std::span<const std::uint8_t> file);
// Of the whole picture; nothing when there are none.
glm::ivec2 SizeOf(std::span<const Band> bands);

}  // namespace engine
