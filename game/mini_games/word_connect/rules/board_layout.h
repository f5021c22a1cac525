#pragma once
// Where the cells of a level lie on a board of some size.
#include <glm/vec2.hpp>
#include <map>

#include "game/mini_games/word_connect/rules/level_data.h"

namespace QorvPlugin::WordConnect {

struct BoardLayout {
  float cellSize = 0;
  std::map<Cell, glm::vec2> places;  // the middle of each, from the middle of the board, y up
};

// A crossword as it is written; a list in up to three columns, of five words where that is enough.
BoardLayout LayOut(const LevelData& level, glm::vec2 board, float maxCellSize, float cellSpacing);

}  // namespace QorvPlugin::WordConnect
