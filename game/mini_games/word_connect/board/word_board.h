#pragma once
// The cells of a level, as a crossword or as a list: hidden, hinted, or found.
#include <map>

#include "engine/core/event.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/mini_games/word_connect/rules/level_data.h"

namespace QorvPlugin::WordConnect {

class WordBoardCell : public engine::Component {
 public:
  COMPONENT_TYPE(WordBoardCell)
  enum class State { Blank, Hint, Found };

  engine::Ref<engine::Label> letterText;
  engine::Ref<engine::Image> letterBackground;  // of a found cell
  engine::Ref<engine::Object> coinObject;       // shown while it has a coin
  engine::Color normalTextColor, foundTextColor;

  void Setup(char letter, engine::Color colour);
  void Hint();
  // The letter flies in from a place in the world.
  void Find(glm::vec3 from, float delay);

 private:
  State state_ = State::Blank;
};

class WordBoard : public engine::Component {
 public:
  COMPONENT_TYPE(WordBoard)
  using Coins = std::vector<engine::Object*>;  // the markers of coins that were uncovered

  engine::Ref<engine::Object> wordBoardCellPrefab;
  engine::Length maxCellSize = 200, cellSpacing = 10;
  engine::Event<Cell> OnWordBoardCellClicked;

  void Setup(const LevelData& level, engine::Color colour, bool hasCoins);
  Coins ShowWord(const WordData& word, glm::vec3 from);
  Coins ShowLetterForHint(Cell cell);
  void ShakeWord(const WordData& word);

 private:
  void Uncover(WordBoardCell& cell, Coins& coins);

  std::map<Cell, engine::Ref<WordBoardCell>> cells_;
};

}  // namespace QorvPlugin::WordConnect
