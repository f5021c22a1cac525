#pragma once
// Finds out where a picture would differ from the last one, without troubling the graphics device.
#include <array>
#include <cstdint>
#include <glm/mat4x4.hpp>
#include <glm/vec4.hpp>
#include <vector>

#include "engine/core/values.h"

namespace engine {

class DrawList;
class Surface;

// What a picture is made of: for each tile a fingerprint of all that is drawn on it, in its order.
class Rehearsal {
 public:
  // Runs `draw`, and meanwhile nothing is drawn, cleared or copied: it is only noted.
  static Rehearsal Of(void (*draw)(), const Surface& picture);

  // A few rectangles around all pixels that differ, from the upper left: x, y, width, height.
  std::vector<glm::ivec4> DifferenceTo(const Rehearsal& earlier) const;

  // --- For engine/render ---
  // Null while things are really drawn.
  static Rehearsal* Current();
  void Draw(const DrawList& list, const glm::mat4& projection);
  void Clear(const Surface& surface, Color color);
  void Copy(const Surface& from, const Surface& to, glm::ivec2 fromPlace, glm::ivec2 toPlace);

 private:
  static constexpr int kColumns = 12, kRows = 24;
  // The area is left, top, right and bottom in pixels.
  void Note(const Surface& surface, glm::vec4 area, std::uint64_t fingerprint);

  const Surface* picture_ = nullptr;
  glm::ivec2 size_{0};
  std::array<std::uint64_t, kColumns * kRows> tiles_{};
  // Of what is drawn into other surfaces, which may end up anywhere in the picture. Zero: nothing is.
  std::uint64_t elsewhere_ = 0;
};

}  // namespace engine
