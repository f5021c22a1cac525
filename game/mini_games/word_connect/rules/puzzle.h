#pragma once
// The rules of a level that is being played. Words and hints go in; what the board has to show comes out.
#include <optional>
#include <set>

#include "game/mini_games/word_connect/rules/level_data.h"

namespace QorvPlugin::WordConnect {

// How far the player has come. It is never stored: a level always begins anew.
struct LevelSaveData {
  std::vector<std::string> foundWords;  // of the board and extra ones
  int extraWords = 0, wrongWords = 0, shuffleUsed = 0, hintsUsed = 0;
};

class Puzzle {
 public:
  explicit Puzzle(LevelData level) : level_(std::move(level)) {}

  enum class Verdict { AlreadyFound, Correct, Extra, Wrong };
  struct Outcome {
    Verdict verdict = Verdict::Correct;
    std::vector<const WordData*> words;  // that are found now: the spelled one, then those that it completes
  };
  Outcome Spell(const std::string& word, bool isInDictionary);
  // Shows a hidden letter, and answers with the words that this completes.
  std::vector<const WordData*> Reveal(Cell cell);
  void CountShuffle() { ++progress_.shuffleUsed; }

  // The hidden letter nearest to the beginning of its word; of equal ones, that of the first word.
  std::optional<Cell> NextHint() const;
  // Row by row.
  std::vector<Cell> HiddenCells() const;
  bool IsComplete() const;

  const LevelData& Level() const { return level_; }
  const LevelSaveData& Progress() const { return progress_; }

 private:
  bool IsFound(const std::string& word) const;
  void CollectCompleted(std::vector<const WordData*>& words);

  LevelData level_;
  LevelSaveData progress_;
  std::set<Cell> shown_;
};

}  // namespace QorvPlugin::WordConnect
