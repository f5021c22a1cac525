/*
 * Sizes and places a group's tiles, one axis at a time, in one of two arrangements chosen by
 * line_: a positive value gives a single row of fixed-width tiles, anything else the two columns.
 * Wanted works out the group's size from the same counts, spacings and padding that Place uses, so
 * a change to one needs the same change in the other.
 */
#include "game/home/sections/tile_mosaic.h"

#include "engine/ui/rect.h"

using namespace engine;

namespace Qorv {

COMPONENT_DERIVED(TileMosaic, LayoutGroup, (rowHeight_, spacing_, lineWidth_), ())

void TileMosaic::SetLine(float height) { Set(line_, height); }

// The tall first tile takes two cells, so n tiles fill n + 1 cells, rounded up to whole rows: 4
// tiles give (4 + 2) / 2 = 3. A single tile would give 1 and needs its own case.
int TileMosaic::Rows() const {
  const int tiles = static_cast<int>(Members().size());
  return tiles == 0 ? 0 : tiles == 1 ? 2 : (tiles + 2) / 2;
}

LayoutSize TileMosaic::Wanted(int axis) const {
  const auto tiles = static_cast<float>(Members().size());
  float size = -1;
  if (axis == 0 && line_ > 0) size = tiles * lineWidth_ + std::max(tiles - 1, 0.f) * spacing_;
  if (axis == 1) {
    const auto rows = static_cast<float>(Rows());
    size = line_ > 0 ? line_ : rows * rowHeight_ + std::max(rows - 1, 0.f) * spacing_;
  }
  // The -1 of an axis without a wish passes through without padding.
  return {-1, size < 0 ? size : size + PaddingOf(axis), -1};
}

void TileMosaic::Place(int axis) {
  const auto tiles = Members();
  const int count = static_cast<int>(tiles.size());
  const float start = FirstPadding(axis);
  const float column = (Size(0) - PaddingOf(0) - spacing_) / 2;
  for (int i = 0; i < count; ++i) {
    if (line_ > 0) {
      if (axis == 0) Put(*tiles[i], 0, start + static_cast<float>(i) * (lineWidth_ + spacing_), lineWidth_);
      else Put(*tiles[i], 1, start, line_ - PaddingOf(1));
      continue;
    }
    // Cells are counted row by row; the first tile has the first of both upper rows.
    const int cell = i == 0 ? 0 : i == 1 ? 1 : i + 1;
    // An even cell is in the left column. With 4 tiles the last has i = 3 and cell 4, so it starts
    // the third row alone and spans both columns.
    const bool isAlone = i > 0 && i == count - 1 && cell % 2 == 0;
    if (axis == 0)
      Put(*tiles[i], 0, start + (cell % 2 ? column + spacing_ : 0), isAlone ? 2 * column + spacing_ : column);
    else
      Put(*tiles[i], 1, start + static_cast<float>(cell / 2) * (rowHeight_ + spacing_),
          i == 0 ? 2 * rowHeight_ + spacing_ : float{rowHeight_});
  }
}

}  // namespace Qorv
