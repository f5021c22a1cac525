/*
 * Reads a level file into LevelData and refuses one that cannot be played. Parse puts the words in
 * capitals, sorts them, checks each against the wheel and then gives it a place, written in the
 * file for a grid and counted up for a list. A grid is checked as a whole at the end.
 */
#include "game/mini_games/word_connect/rules/level_data.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <stdexcept>

#include "engine/core/json.h"

namespace QorvPlugin::WordConnect {
namespace {

constexpr int kLargestBoard = 32;

// A list uses just the word and awardCoins; the places and coinIndices are read for a grid.
struct WordInFile {
  std::string word;
  bool awardCoins = false, vertical = false;
  int rowIndex = 0, colIndex = 0;
  std::vector<int> coinIndices;
};
DESCRIBE(WordInFile, word, awardCoins, vertical, rowIndex, colIndex, coinIndices)

struct LevelFile {
  std::string id, letters;
  int type = 0, rowCount = 0, colCount = 0;
  std::vector<WordInFile> words;
};
DESCRIBE(LevelFile, id, letters, type, rowCount, colCount, words)

std::string Capitals(std::string text) {
  // Changes a to z alone; other bytes stay as they are.
  for (char& c : text) c = c >= 'a' && c <= 'z' ? static_cast<char>(c - 'a' + 'A') : c;
  return text;
}

void Need(bool condition, const std::string& otherwise) {
  if (!condition) throw std::runtime_error(otherwise);
}

bool CanSpell(std::string word, std::string letters) {
  std::ranges::sort(word);
  std::ranges::sort(letters);
  // On sorted text, includes counts repeats as well: NOON needs two N and two O on the wheel.
  return !word.empty() && std::ranges::includes(letters, word);
}

void CheckGrid(const LevelData& level) {
  Need(std::max(level.BoardRows, level.BoardCols) <= kLargestBoard, "the board is too large");
  std::map<Cell, char> letters;
  for (const WordData& word : level.Words)
    for (int i = 0; i < word.Length(); ++i) {
      const Cell cell = word.CellOf(i);
      Need(cell.row >= 0 && cell.col >= 0 && cell.row < level.BoardRows && cell.col < level.BoardCols,
           word.Word + " leaves the board");
      // try_emplace keeps the letter that came first, so a later word must bring the same one to a
      // shared cell.
      Need(letters.try_emplace(cell, word.Word[i]).first->second == word.Word[i],
           word.Word + " crosses another word in a different letter");
    }
}

}  // namespace

LevelData LevelData::Parse(std::string_view levelFileContents) {
  auto file = engine::FromJson<LevelFile>(levelFileContents);
  Need(!file.words.empty(), "it has no words");
  // Done before sorting, so that neither the order nor the search for duplicates depends on letter
  // case.
  for (WordInFile& word : file.words) word.word = Capitals(word.word);
  // Length decides before the alphabet: TEA comes before ALSO. Puzzle::NextHint and the columns of
  // a list rely on the last word being the longest.
  std::ranges::sort(file.words, {},
                    [](const WordInFile& one) { return std::pair(one.word.size(), one.word); });

  // Type 1 is a list; any other number is taken as a grid.
  LevelData level{file.id, Capitals(file.letters), file.type == 1 ? Type::List : Type::Grid};
  for (const WordInFile& one : file.words) {
    // Searches the words accepted so far, so the second of two equal ones is refused.
    Need(!level.GetLevelWordData(one.word), one.word + " is there twice");
    Need(CanSpell(one.word, level.Letters), one.word + " cannot be spelled with " + level.Letters);
    if (level.LevelType == Type::Grid) {
      level.Words.push_back({one.word, {one.rowIndex, one.colIndex}, one.vertical, one.coinIndices});
      continue;
    }
    // On a list the coins are all or nothing: a word of three letters gets 0, 1 and 2, or none.
    std::vector<int> coins(one.awardCoins ? one.word.size() : 0);
    std::iota(coins.begin(), coins.end(), 0);
    // The size before the push is the row, so the third word lies in row 2 and no two words share
    // a cell.
    level.Words.push_back({one.word, {static_cast<int>(level.Words.size()), 0}, false, coins});
  }
  if (level.LevelType == Type::List) return level;
  level.BoardRows = file.rowCount;
  level.BoardCols = file.colCount;
  CheckGrid(level);
  return level;
}

// The pointer leads into the Words of this very object; a copy of the level has its own.
const WordData* LevelData::GetLevelWordData(std::string_view word) const {
  auto found = std::ranges::find(Words, Capitals(std::string(word)), &WordData::Word);
  return found != Words.end() ? &*found : nullptr;
}

}  // namespace QorvPlugin::WordConnect
