#pragma once
// Letters as pictures. They are drawn once for each size and kept in a few shared textures.
#include <cstdint>
#include <glm/vec2.hpp>
#include <memory>
#include <string>

#include "engine/render/texture.h"

namespace engine {

// A letter's picture, white, with its place around the pen in pixels: x right, y up.
struct GlyphPicture {
  Texture* texture = nullptr;  // none: nothing to see, as for a blank
  glm::vec2 offset{0}, size{0};
  // In fractions of the texture: lower left and upper right.
  glm::vec2 uvMin{0}, uvMax{0};
};

// A font file.
class Typeface {
 public:
  // The same object for the same file. Slant and embolden stand in for styles that the file lacks.
  static Typeface& Find(const std::string& file, int index, float slant, bool embolden);
  ~Typeface();

  // The glyph with the number that the file gives it, at a size in pixels. Small letters have four pictures,
  // one for each quarter of a pixel by which the pen stands beside the last whole one.
  const GlyphPicture& Picture(std::uint32_t glyph, float size, int quarter);
  // From what size on a letter may stand on whole pixels only: there the difference cannot be seen.
  static constexpr float coarseSize = 72;

  // Grows when the textures were full and all pictures were dropped: they must be asked for again.
  static unsigned Generation();

 private:
  Typeface() = default;
  GlyphPicture Draw(std::uint32_t glyph, float size, int quarter) const;
  struct Inside;
  std::unique_ptr<Inside> inside_;
};

}  // namespace engine
