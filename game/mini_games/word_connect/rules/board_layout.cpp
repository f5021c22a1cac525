/*
 * Places the cells of a level in two stages. OfGrid or OfList first gives each cell a step,
 * counted in cells from the upper left; LayOut then finds the largest size that fits and turns the
 * steps into centred places.
 */
#include "game/mini_games/word_connect/rules/board_layout.h"

#include <algorithm>
#include <glm/common.hpp>

namespace QorvPlugin::WordConnect {
namespace {

constexpr int kMaxNumberOfColumns = 3, kPreferredWordsPerColumn = 5;
constexpr float kBetweenColumns = 0.5f, kListRow = 1.12f;  // in cells

// Places in cells, from the upper left.
using Steps = std::map<Cell, glm::vec2>;

Steps OfGrid(const LevelData& level) {
  Steps steps;
  for (const WordData& word : level.Words)
    for (int i = 0; i < word.Length(); ++i) steps[word.CellOf(i)] = {word.CellOf(i).col, word.CellOf(i).row};
  return steps;
}

Steps OfList(const LevelData& level) {
  const int count = static_cast<int>(level.Words.size());
  // 5 words make one column, 6 make two and 11 make three; beyond 15 the columns grow longer
  // instead.
  const int columns = std::min(kMaxNumberOfColumns, (count - 1) / kPreferredWordsPerColumn + 1);
  Steps steps;
  float left = 0;
  auto word = level.Words.begin();
  for (int column = 0; column < columns; ++column) {
    // The first columns take the remainder: 11 words in three columns make 4, 4 and 3 rows.
    for (int row = 0; row < count / columns + (column < count % columns); ++row, ++word)
      for (int i = 0; i < word->Length(); ++i)
        steps[word->CellOf(i)] = {left + static_cast<float>(i), kListRow * static_cast<float>(row)};
    // Words are sorted by length, so the last one of a column is its widest. At least one word is
    // needed here, which LevelData::Parse ensures.
    left += static_cast<float>(std::prev(word)->Length()) + kBetweenColumns;
  }
  return steps;
}

}  // namespace

BoardLayout LayOut(const LevelData& level, glm::vec2 board, float maxCellSize, float cellSpacing) {
  const Steps steps = level.LevelType == LevelData::Type::Grid ? OfGrid(level) : OfList(level);
  glm::vec2 count{level.BoardCols, level.BoardRows};
  // A list has no board size of its own, so it comes from the furthest steps; the 1 is the cell's
  // own width.
  for (const auto& [cell, step] : steps) count = glm::max(count, step + 1.f);
  // There is a gap on both rims too: 3 cells on a board of 100 with a spacing of 4 get (100 - 16)
  // / 3 = 28.
  const glm::vec2 fitting = (board - cellSpacing * (count + 1.f)) / count;

  BoardLayout layout{std::min({maxCellSize, fitting.x, fitting.y})};
  for (const auto& [cell, step] : steps)
    layout.places[cell] = (step - (count - 1.f) / 2.f) * (layout.cellSize + cellSpacing) * glm::vec2(1, -1);
  return layout;
}

}  // namespace QorvPlugin::WordConnect
