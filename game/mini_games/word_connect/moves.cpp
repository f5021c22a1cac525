/*
 * Carries out what the player does during a level: spelled words, shuffles and hints. The puzzle
 * decides what a move means, and the board, the wheel's letters, the sounds and the host follow
 * its answer. Spelled words and revealed letters both end in ShowWords, which completes the level
 * once no letter is hidden. Paid hints check the balance first, then report the purchase, then
 * reveal.
 */
#include <algorithm>

#include "engine/audio/sound_clip.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "game/mini_games/game_sound.h"
#include "game/mini_games/word_connect/board/shake.h"
#include "game/mini_games/word_connect/game_controller.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

// --- Words ---

void GameController::OnWordSelected(const std::string& word) {
  if (!IsPlaying()) return;
  Puzzle& puzzle = active_->puzzle;
  // The dictionary is asked before the verdict is known, so even a word of the board can wait here
  // until the list is read.
  const Puzzle::Outcome outcome = puzzle.Spell(word, dictionary_.IsValidWord(word));
  switch (outcome.verdict) {
    case Puzzle::Verdict::AlreadyFound:
      selectedLetters->SetAlreadyFound();
      // A found word without a place on the board was an extra word, so the extra words object
      // shakes instead.
      if (const WordData* onBoard = puzzle.Level().GetLevelWordData(word)) wordBoard->ShakeWord(*onBoard);
      else Shake(*extraWords->GetObject());
      return Play("word-already-found");
    case Puzzle::Verdict::Correct:
      ShowWords(outcome.words);
      selectedLetters->SetCorrect();
      Play("word-correct");
      break;
    case Puzzle::Verdict::Extra:
      extraWords->SetNumExtraWordsFound(puzzle.Progress().extraWords);
      host_->OnExtraWordFound();
      selectedLetters->SetExtraWord(*extraWords->GetObject());
      Play("word-extra");
      break;
    case Puzzle::Verdict::Wrong:
      selectedLetters->SetWrong();
      Play("word-invalid");
      break;
  }
  // Reached after correct, extra and wrong words; a repeated word has returned above. With the
  // last word, CompleteLevel has already been called by ShowWords.
  host_->OnGameProgress(*active_, isReplayingLevel_);
}

// The coins passed in are those under a letter that a hint has just shown. Those of each completed
// word are added, so the host hears of them all in one call, and before the level completes.
void GameController::ShowWords(const std::vector<const WordData*>& words, WordBoard::Coins coins) {
  for (const WordData* word : words)
    std::ranges::copy(wordBoard->ShowWord(*word, selectedLetters->GetObject()->WorldPosition()),
                      std::back_inserter(coins));
  if (!coins.empty()) host_->OnCoinedWordFoundCallback(coins, coinsMultiplier);
  if (active_->puzzle.IsComplete()) CompleteLevel();
}

void GameController::ShuffleLetters() {
  if (!IsPlaying()) return;
  letterWheel->Scramble();
  active_->puzzle.CountShuffle();
  Play("shuffle");
}

// --- Hints ---

bool GameController::CanAfford(int price) {
  if (host_->Coins() < price) host_->OnNotEnoughCoins(price);
  // The balance is read again, so a host that adds coins inside OnNotEnoughCoins lets the purchase
  // go on.
  return host_->Coins() >= price;
}

void GameController::ShowLetterForHint(Cell cell) {
  WordBoard::Coins coins = wordBoard->ShowLetterForHint(cell);
  ShowWords(active_->puzzle.Reveal(cell), std::move(coins));
}

void GameController::ShowHint(bool freeHint) {
  if (!IsPlaying() || (!freeHint && !CanAfford(coinCostPerHint))) return;
  if (!freeHint) host_->OnHintBought(coinCostPerHint);
  // NextHint is empty once nothing is hidden, so this relies on IsPlaying being false by then.
  ShowLetterForHint(*active_->puzzle.NextHint());
  Play("hint-used");
}

void GameController::ShowMultiHint() {
  if (!IsPlaying() || !CanAfford(coinCostPerMultiHint)) return;
  host_->OnHintBought(coinCostPerMultiHint);
  std::vector<Cell> cells = active_->puzzle.HiddenCells();
  // Shuffling and then cutting the list picks random cells without repeats. With four to show and
  // two hidden, both are shown, at the same price.
  Random::Shuffle(cells);
  cells.resize(std::min(cells.size(), static_cast<std::size_t>(numToShowForMultiHint)));
  for (Cell cell : cells) ShowLetterForHint(cell);
  Play("hint-used");
}

void GameController::TogglePlayerSelectingHint() {
  // Switching off needs no coins. Switching on only checks the balance; the price is taken when a
  // cell is tapped.
  SetSelectingHint(!isSelectingHint_ && IsPlaying() && CanAfford(coinCostPerTargetHint));
}

void GameController::SetSelectingHint(bool isSelecting) {
  if (std::exchange(isSelectingHint_, isSelecting) != isSelecting) selectingHintChanged();
}

void GameController::OnWordGridCellClicked(Cell cell) {
  // A tap on a cell that is already shown leaves the selection on, and costs nothing.
  if (!isSelectingHint_ || std::ranges::count(active_->puzzle.HiddenCells(), cell) == 0) return;
  SetSelectingHint(false);
  // Checked again, because the balance may have changed since the selection began. The selection
  // is off by now either way.
  if (!CanAfford(coinCostPerTargetHint)) return;
  host_->OnHintBought(coinCostPerTargetHint);
  ShowLetterForHint(cell);
  Play("hint-used");
}

void GameController::Play(std::string_view sound, std::size_t step) const {
  auto info = std::ranges::find(soundInfos, sound, &SoundInfo::id);
  if (info == soundInfos.end() || info->audioClips.empty())
    return LogError("[SoundManager] There is no Sound Info with the given id: {}", sound);
  // A step past the last clip stays on the last: with three clips, step 5 plays the third.
  PlayGameSound(info->audioClips[std::min(step, info->audioClips.size() - 1)].Get());
}

}  // namespace QorvPlugin::WordConnect
