#pragma once
// What a level's card says and shows, by the facts of the level.
#include <optional>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct CardRules {
  // The text that names the mode.
  static const char* ModeKey(GameMode mode, MyGame::LevelType type, bool isTreatEvent);
  // A few themes have a poster in place of a header.
  static bool HasOwnPoster(MyGame::SubCategory theme);

  // The categories that a level has to dress, in the order of the names.
  static std::vector<MyGame::Category> Mandatory(const std::vector<std::string>& names,
                                                 const std::vector<MyGame::Category>& canvases);
  // Their icons move closer the more there are; none: the grid stays as it is. In pixels of the drawings.
  struct Grid {
    float top, cell, spacingX, spacingY;
  };
  static std::optional<Grid> GridFor(int icons);
};
