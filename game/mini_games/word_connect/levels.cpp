/*
 * Loads the catalogue and dictionary, starts levels and works out what a finished one has earned.
 * Every start goes through StartLevel, which replaces the active level, sets up the board and the
 * wheel and then tells the host. Initialise has to come first, since it sets the host and connects
 * the wheel and board to the controller.
 */
#include <algorithm>

#include "engine/audio/sound_clip.h"
#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/mini_games/word_connect/game_controller.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(GameController,
          (wordBoard, letterWheel, selectedLetters, extraWords, catalogueFile, wordFile, soundInfos,
           coinsMultiplier, coinCostPerHint, coinCostPerTargetHint, coinCostPerMultiHint,
           numToShowForMultiHint),
          (ShowHint, ShowMultiHint, TogglePlayerSelectingHint, ShuffleLetters, SkipLevel))

void GameController::Initialise(IMiniGameHandler& miniGameHandler) {
  host_ = &miniGameHandler;
  LastCompletedLevelNumber = std::max(host_->LastCompletedLevel(), 0);
  if (const auto* shipped = Resources::Get<Catalogue>(catalogueFile)) catalogue_ = *shipped;
  // Works on the catalogue just copied, so it has to follow the assignment.
  catalogue_.CreateCategoryLevelDatas();
  dictionary_.Load(Resources::Text(wordFile).value_or(""));

  wordBoard->OnWordBoardCellClicked.Add(this, &GameController::OnWordGridCellClicked);
  letterWheel->OnWordSelected.Add(this, &GameController::OnWordSelected);
  letterWheel->OnSelectedLettersUpdated.Add(this, [this](const std::string& letters) {
    // Also protects the line below, which reads the active level.
    if (!IsPlaying()) return;
    selectedLetters->SetSelectedLetters(letters, active_->place.packInfo->Colour());
    // Steps count from 0, so the third letter plays step 2.
    Play("letter-selected", letters.size() - 1);
  });
}

void GameController::StartCurrentLevel() {
  // After the last level progress returns to 0, so the levels count as not completed again.
  if (LastCompletedLevelNumber >= catalogue_.levelCount) LastCompletedLevelNumber = 0;
  StartLevel(LastCompletedLevelNumber + 1, "");
}

void GameController::SkipLevel() {
  if (!IsPlaying()) return;
  // Skipping a level that is being replayed must not lower the progress: with 12 completed,
  // skipping level 5 leaves 12.
  LastCompletedLevelNumber = std::max(LastCompletedLevelNumber, LevelNumber());
  StartLevel(LevelNumber() + 1, "skip_level");
}

void GameController::StartLevel(int gameLevelNumber, const std::string& reason) {
  for (int passed = 0; passed < catalogue_.levelCount; ++passed) {
    // Numbers start at 1 and wrap round: of 50 levels, 51 gives 50 % 50 + 1 = 1. Each level is
    // tried at most once, and if none loads, the active one stays as it was.
    const LevelPlace place = *catalogue_.Find((gameLevelNumber - 1 + passed) % catalogue_.levelCount + 1);
    std::optional<LevelData> level = place.Load();
    if (!level) continue;

    // Drops a result still waiting from CompleteLevel, which would otherwise appear over the new
    // level.
    CancelCalls();
    active_.emplace(place, Puzzle(std::move(*level)));
    // Remembered now, because CompleteLevel raises the progress and the level would then look
    // completed in any case.
    isReplayingLevel_ = IsLevelCompleted(place.GameLevelNumber);
    const LevelData& data = active_->puzzle.Level();
    // A list shows its coins on every play, any other level only until it has been completed.
    wordBoard->Setup(data, place.packInfo->Colour(),
                     data.LevelType == LevelData::Type::List || !isReplayingLevel_);
    letterWheel->Setup(data.Letters, place.packInfo->Colour());
    selectedLetters->container->SetAlpha(0);
    extraWords->SetNumExtraWordsFound(0);
    SetSelectingHint(false);
    host_->OnGameStart(reason);
    return levelStarted();
  }
}

void GameController::CompleteLevel() {
  const int level = LevelNumber();
  LogInfo("[GameController] Level {} complete", level);
  // Raised before the data is built, so that the category's progress already includes this level.
  LastCompletedLevelNumber = std::max(LastCompletedLevelNumber, level);
  const LevelCompleteData data{
      .level = *active_,
      .wasCompletedBefore = isReplayingLevel_,
      .isLastLevel = level == catalogue_.levelCount,
      .currentGamePoints = GamePoints,
      .awardedGamePoints = CalculateGamePointsAwardedForLevel(active_->puzzle.Level(), level),
      .categoryCoinsAwarded = host_->GetRewardConfig().GetReward(level),
      .extraWordsCoins = active_->puzzle.Progress().extraWords * coinsMultiplier,
      .categoryProgress = active_->place.categoryInfo->Progress(LastCompletedLevelNumber)};
  // Added after the data is built, which therefore holds the points before the award and the award
  // separately.
  GamePoints += data.awardedGamePoints;
  // The data is captured by value because it has to outlive this method. Until the call comes, the
  // level stays active but IsPlaying() is false.
  CallLater("OnGameEnd", 1, [this, data] { host_->OnGameEnd(data); });
}

}  // namespace QorvPlugin::WordConnect
