#pragma once
// One puzzle: the letters of its wheel, and the words to find with their places.
#include <string>
#include <string_view>
#include <vector>

namespace QorvPlugin::WordConnect {

// From the upper left. On a list, the row is the number of the word and the column that of its letter.
struct Cell {
  int row = 0, col = 0;
  auto operator<=>(const Cell&) const = default;
};

struct WordData {
  std::string Word;
  Cell start;
  bool IsVerticalOnBoard = false;
  std::vector<int> CoinIndices;  // letters that carry a coin

  int Length() const { return static_cast<int>(Word.size()); }
  Cell CellOf(int letter) const {
    return IsVerticalOnBoard ? Cell{start.row + letter, start.col} : Cell{start.row, start.col + letter};
  }
};

struct LevelData {
  enum class Type { Grid, List };

  // From the text of a level's file. One that cannot be played throws, with the reason.
  static LevelData Parse(std::string_view levelFileContents);

  std::string Id, Letters;
  Type LevelType = Type::Grid;
  std::vector<WordData> Words;       // the shorter ones first, then by the alphabet; all in capitals
  int BoardRows = 0, BoardCols = 0;  // of a grid

  // Null for a word that is not on the board.
  const WordData* GetLevelWordData(std::string_view word) const;
};

}  // namespace QorvPlugin::WordConnect
