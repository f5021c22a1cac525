#pragma once
// The word puzzle: it starts levels, judges words, gives hints and says what a level has earned. It pays
// nothing and stores nothing; that is its host's work.
//   levels.cpp  which level runs, and its end        moves.cpp  words, hints, shuffling
#include "game/mini_games/word_connect/board/letter_wheel.h"
#include "game/mini_games/word_connect/board/selected_letters.h"
#include "game/mini_games/word_connect/board/word_board.h"
#include "game/mini_games/word_connect/mini_game_handler_interface.h"
#include "game/mini_games/word_connect/rules/dictionary.h"

namespace engine {
class SoundClip;
}

namespace QorvPlugin::WordConnect {

struct SoundInfo {
  std::string id;
  std::vector<engine::Ref<engine::SoundClip>> audioClips;  // several: a scale that rises with each letter
};
DESCRIBE(SoundInfo, id, audioClips)

class GameController : public engine::Component {
 public:
  COMPONENT_TYPE(GameController)

  // --- Set by the scene ---
  engine::Ref<WordBoard> wordBoard;
  engine::Ref<LetterWheel> letterWheel;
  engine::Ref<SelectedLetters> selectedLetters;
  engine::Ref<ExtraWords> extraWords;
  std::string catalogueFile, wordFile;  // resources
  std::vector<SoundInfo> soundInfos;
  int coinsMultiplier = 1;  // for each coin letter and each extra word
  int coinCostPerHint = 10, coinCostPerTargetHint = 25, coinCostPerMultiHint = 50, numToShowForMultiHint = 5;

  // Once, before any level. The host outlives the controller's work.
  void Initialise(IMiniGameHandler& miniGameHandler);
  // A level has started, or the player has begun or ceased to pick a cell for a hint.
  engine::Event<> levelStarted, selectingHintChanged;

  // --- Levels. One that cannot be read is passed over ---
  // The one after the last completed; after the last of all, the first again.
  void StartCurrentLevel();
  void StartSelectedLevel(int gameLevelNumber) { StartLevel(gameLevelNumber, "word_connect_categories"); }
  // After that of a result: the player may have come back to it from another level.
  void StartNextLevel(int completed) { StartLevel(completed + 1, "next_level"); }
  // It counts as completed, and pays nothing.
  void SkipLevel();

  const Catalogue& Levels() const { return catalogue_; }
  // A completed level stays until the next one starts.
  const std::optional<ActiveLevel>& CurrentActiveLevel() const { return active_; }
  int LevelNumber() const { return active_ ? active_->place.GameLevelNumber : 0; }
  // A level runs and is not completed. Otherwise words, hints and skipping do nothing.
  bool IsPlaying() const { return active_ && !active_->puzzle.IsComplete(); }
  bool IsLevelLocked(int level) const { return !DebugDisableLocking && level - 1 > LastCompletedLevelNumber; }
  bool IsLevelCompleted(int level) const { return level <= LastCompletedLevelNumber; }

  int LastCompletedLevelNumber = 0, GamePoints = 0;
  bool DebugDisableLocking = false;

  // --- Moves ---
  void OnWordSelected(const std::string& word);
  void ShuffleLetters();
  void ShowHint(bool freeHint);
  void ShowMultiHint();
  // The next cell that is tapped is shown, for a price.
  void TogglePlayerSelectingHint();
  bool PlayerSelectingHint() const { return isSelectingHint_; }

 private:
  void StartLevel(int gameLevelNumber, const std::string& reason);
  void CompleteLevel();
  void OnWordGridCellClicked(Cell cell);
  void SetSelectingHint(bool isSelecting);
  bool CanAfford(int price);
  void ShowLetterForHint(Cell cell);
  void ShowWords(const std::vector<const WordData*>& words, WordBoard::Coins coins = {});
  void Play(std::string_view sound, std::size_t step = 0) const;

  IMiniGameHandler* host_ = nullptr;
  Catalogue catalogue_;
  Dictionary dictionary_;
  std::optional<ActiveLevel> active_;
  bool isReplayingLevel_ = false, isSelectingHint_ = false;
};

}  // namespace QorvPlugin::WordConnect
