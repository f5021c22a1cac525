/*
 * Chooses the card size and the grid of a tray, and can then enlarge small cards to use a wider
 * one. Of asks TallCell first: a canvas with a tall cell gets a single row in one panel, the
 * others get panels of up to 12. After Of just one of rows and columns is non-zero, and ColumnsFor
 * works from that one.
 */
#include "game/styling/tray/tray_shape.h"

#include <algorithm>
#include <optional>

#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/game_variables.h"

using MyGame::Category;
using MyGame::GameVariables;

namespace {

// None for the canvases with small cards.
std::optional<glm::vec2> TallCell(Category category, MyGame::SubCategory theme, bool isMakeupLevel) {
  constexpr glm::vec2 kTall{136, 286};
  if (MYDManager::IsMYDThumbnailTallTheme(category)) return kTall;
  switch (category) {
    case Category::Food: return kTall;
    case Category::BG:
      return GameVariables::IsBGThumbnailTallTheme(theme) ? std::optional(kTall) : std::nullopt;
    case Category::Pet:
      return GameVariables::IsPetThumbnailTallTheme(theme) ? std::optional(kTall) : std::nullopt;
    case Category::Skintone: return isMakeupLevel ? std::optional(kTall) : std::nullopt;
    case Category::Groom: return glm::vec2{136, TrayShape::CELL_SIZE_Y_BG};
    case Category::Music:
    case Category::Companion:
    case Category::Filters: return glm::vec2{125, TrayShape::CELL_SIZE_Y_BG};
    default: return std::nullopt;
  }
}

}  // namespace

TrayShape TrayShape::Of(Category category, MyGame::SubCategory theme, bool isMakeupLevel, int cards) {
  // At least 1 even for an empty tray, so that the panel size never becomes zero.
  if (auto cell = TallCell(category, theme, isMakeupLevel))
    return {.cell = *cell, .rows = 1, .cardsPerPanel = std::max(cards, 1)};

  TrayShape shape;
  if (category == Category::Skintone) shape.cell = {110, 123};
  // From 12 cards on there are two rows. Below that the columns are fixed: 11 cards get 6 and 8
  // cards get 5, but 8 skin tones get 6.
  if (cards >= TOTAL_THUMBNAIL) shape.rows = 2;
  else shape.columns = cards > 10 || (cards > 5 && category == Category::Skintone) ? 6 : 5;
  if (cards <= 5) shape.topPadding = 50;
  return shape;
}

void TrayShape::Fill(float room, int cards) {
  constexpr float kOfAPhone = 768, kHeight = 316, kWidestGap = 28, kLargest = 1.5f;
  constexpr int kMostInOneRow = 6;
  // Two cards are the least, because the spare room is divided by the columns less one.
  if (room <= kOfAPhone || cards < 2 || cards > TOTAL_THUMBNAIL || cardsPerPanel != TOTAL_THUMBNAIL) return;
  const int lines = cards <= kMostInOneRow ? 1 : 2;
  rows = 0;
  columns = (cards + lines - 1) / lines;
  const float count = static_cast<float>(columns);
  // In a room of 1024, 8 cards make 2 lines of 4. The height allows a factor of 152 / 138, about
  // 1.10, and the width about 1.98, so the cell becomes roughly 138 by 152 and the gap stops at
  // 28. The present cell is multiplied, so the shape should come fresh from Of.
  cell *= std::min({(kHeight - gap * static_cast<float>(lines - 1)) / static_cast<float>(lines) / cell.y,
                    ((room + gap) / count - gap) / cell.x, kLargest});
  gap = std::clamp((room - count * cell.x) / (count - 1), gap, kWidestGap);
  topPadding = lines == 1 ? (kHeight - cell.y) / 3 : 0;
}

int TrayShape::ColumnsFor(int cards) const {
  return rows ? (cards + rows - 1) / rows : std::min(cards, columns);
}
