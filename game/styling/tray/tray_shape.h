#pragma once
// How the cards of a tray are laid out, in interface units: small ones in panels of two rows, tall ones in one
// long row.
#include <glm/vec2.hpp>

#include "game/foundation/vocabulary.h"

struct TrayShape {
  static constexpr int TOTAL_THUMBNAIL = 12;  // small cards in a panel
  static constexpr float CELL_SIZE_Y_BG = 265;
  static constexpr float CONTENT_HOLDER_Y = 209.4f;  // the middle of the panels, above the tray's lower edge

  glm::vec2 cell{125, 138};
  int rows = 0, columns = 0;  // of a panel; one of the two is fixed
  float topPadding = 0;
  int cardsPerPanel = TOTAL_THUMBNAIL;
  float gap = 12;  // between two columns

  // For so many cards, that for "none" included.
  static TrayShape Of(MyGame::Category category, MyGame::SubCategory theme, bool isMakeupLevel, int cards);
  // On a tablet small cards that fit into one panel grow with the room that the tray has.
  void Fill(float room, int cards);
  // How many columns a panel with so many cards has.
  int ColumnsFor(int cards) const;
};
