/*
 * Builds a level's cells from a prefab and animates them as letters are hinted, found or refused.
 * Setup fills a map from place to cell, and the other methods reach cells through that map, so it
 * has to run first. Words that cross share a cell; the state of the cell and the visibility of its
 * coin keep the second word from repeating what the first has done.
 */
#include "game/mini_games/word_connect/board/word_board.h"

#include <algorithm>

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/pointer.h"
#include "game/mini_games/word_connect/board/shake.h"
#include "game/mini_games/word_connect/rules/board_layout.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(WordBoardCell, (letterText, letterBackground, coinObject, normalTextColor, foundTextColor), ())
COMPONENT(WordBoard, (wordBoardCellPrefab, maxCellSize, cellSpacing), ())

namespace {

constexpr float kAnimationDuration = 0.5f, kDelayBetweenCells = 0.05f;

}  // namespace

void WordBoardCell::Setup(char letter, Color colour) {
  letterText->SetText({&letter, 1});
  letterText->GetObject()->SetActive(false);
  letterBackground->SetColor(colour);
  letterBackground->GetObject()->SetActive(false);
}

// Meant for a cell that is not found yet: it sets the state to Hint without looking at the old
// one, and a later Find then takes the letter as already in place.
void WordBoardCell::Hint() {
  state_ = State::Hint;
  Object* letter = letterText->GetObject();
  letterText->SetColor(normalTextColor);
  letter->SetActive(true);
  letter->SetLocalScale(glm::vec3(0));
  tween::Scale(letter, 1, kAnimationDuration).Ease(Ease::OutBack);
}

void WordBoardCell::Find(glm::vec3 from, float delay) {
  // A cell shared with a word found earlier stops here, so its letter does not fly in twice.
  const State before = std::exchange(state_, State::Found);
  if (before == State::Found) return;
  letterText->SetColor(foundTextColor);
  for (Object* part : {letterBackground->GetObject(), letterText->GetObject()}) {
    // Running tweens are brought to their end first, because the resting place is read from the
    // part below.
    Tweens::Kill(part, true);
    part->SetActive(true);
    // A hinted letter already stands in its cell, so it gets a short punch where it is, without
    // the delay.
    if (before == State::Hint) {
      tween::PunchScale(part, glm::vec3(0.2f), kAnimationDuration, 4);
      continue;
    }
    // Has to be read before the part is moved to the start of its flight; the tween brings it back
    // here.
    const glm::vec3 home = part->LocalPosition();
    part->SetWorldPosition(from);
    part->SetLocalScale(glm::vec3(0));
    tween::Move(part, home, kAnimationDuration * 0.7f).Ease(Ease::OutCubic).Delay(delay);
    tween::Scale(part, 1, kAnimationDuration).Ease(Ease::OutBack).Delay(delay);
  }
}

void WordBoard::Setup(const LevelData& level, Color colour, bool hasCoins) {
  for (const auto& [place, cell] : std::exchange(cells_, {})) cell->GetObject()->Destroy();
  const BoardLayout layout = LayOut(level, GetObject()->GetRect()->Size(), maxCellSize, cellSpacing);
  for (const auto& [place, position] : layout.places) {
    Object* cell = Object::Copy(wordBoardCellPrefab.Get(), GetObject());
    cell->name = fmt::format("cell_{}_{}", place.row, place.col);
    cell->GetRect()->SetAnchoredPosition(position);
    cell->SetLocalScale(glm::vec3(0));
    // The prefab keeps its own size and is scaled to fit: a cell size of 100 and a prefab 200 wide
    // give 0.5. The delay grows with row plus column, so the cell at row 2, column 3 starts after
    // 0.125 seconds.
    tween::Scale(cell, layout.cellSize / cell->GetRect()->Size().x, 0.3f)
        .Ease(Ease::OutBack)
        .Delay(0.025f * static_cast<float>(place.row + place.col));
    cell->Get<TapArea>()->clicked.Add(this, [this, place](const Pointer&) { OnWordBoardCellClicked(place); });
    cells_[place] = cell->Get<WordBoardCell>();
  }
  // A crossing cell is set up once for each of its words. Its coin is only ever switched on here,
  // so one word without a coin there does not remove the coin of the other.
  for (const WordData& word : level.Words)
    for (int i = 0; i < word.Length(); ++i) {
      WordBoardCell& cell = *cells_[word.CellOf(i)];
      cell.Setup(word.Word[i], colour);
      if (hasCoins && std::ranges::count(word.CoinIndices, i) > 0) cell.coinObject->SetActive(true);
    }
}

WordBoard::Coins WordBoard::ShowWord(const WordData& word, glm::vec3 from) {
  Coins coins;
  for (int i = 0; i < word.Length(); ++i) {
    WordBoardCell& cell = *cells_[word.CellOf(i)];
    Uncover(cell, coins);
    cell.GetObject()->SetSiblingIndex(-1);  // what flies passes over the other cells
    cell.Find(from, kDelayBetweenCells * static_cast<float>(i));
  }
  return coins;
}

WordBoard::Coins WordBoard::ShowLetterForHint(Cell place) {
  Coins coins;
  // The place has to belong to the level, since looking up an unknown one would add an empty entry
  // to the map.
  Uncover(*cells_[place], coins);
  cells_[place]->Hint();
  return coins;
}

void WordBoard::Uncover(WordBoardCell& cell, Coins& coins) {
  // The visible marker is itself the record that a coin is still due. Hiding it here means that a
  // coin uncovered by a hint is not returned again when the word is found.
  if (cell.coinObject->IsActive()) coins.push_back(cell.coinObject.Get());
  cell.coinObject->SetActive(false);
}

void WordBoard::ShakeWord(const WordData& word) {
  // The cells move across the direction of the word, neighbours in opposite ways.
  const glm::vec2 across = word.IsVerticalOnBoard ? glm::vec2(1, 0) : glm::vec2(0, 1);
  for (int i = 0; i < word.Length(); ++i)
    Shake(*cells_[word.CellOf(i)]->GetObject(), i % 2 ? -across : across);
}

}  // namespace QorvPlugin::WordConnect
