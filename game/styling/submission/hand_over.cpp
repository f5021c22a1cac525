/*
 * Turns a submitted look into final scores and saved progress. Settle only computes, and its
 * result has to be in GameDatas before Complete runs, which takes the outcome from there, counts
 * the level and stores stars and reward. CheckForAchievement is a separate step that its caller
 * makes.
 */
#include "game/styling/submission/hand_over.h"

#include <algorithm>
#include <cmath>

#include "engine/core/text.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/persistence/saved.h"
#include "game/persistence/saved_step.h"
#include "game/results/chapters.h"
#include "game/results/rewards/level_records.h"
#include "game/results/stars.h"
#include "game/services/achievements/achievements.h"
#include "game/timed_modes/mode_handler.h"

DuelScores HandOver::Settle(DuelScores drawn) {
  // A tie costs the opponent 10 points. From 85 each she drops to 75, which is still 8 stars, so
  // the loop below takes her on to 65. At 0 it stops, even if the stars are still equal.
  float opponent = drawn.opponent == drawn.player ? drawn.opponent - 10 : drawn.opponent;
  if (opponent >= 110) opponent = 100;
  opponent = std::max(std::ceil(opponent), 0.f);
  const float player = std::ceil(std::min(drawn.player, 100.f));
  // Halves go to the even neighbour, so 85 and 75 are both 8: one step may not be enough.
  while (opponent > 0 && LevelStars(opponent) == LevelStars(player)) opponent = std::max(opponent - 10, 0.f);
  return {player, opponent};
}

void HandOver::CountPlayed(EventInfo& record, int stars) {
  // Read before levelComplete is called on the record, like the score of 0 below.
  const bool isFirstTime = !record.isCracked;
  const int lastLevel = LevelRules::GetMaxLevel(CurrentLevel::mode);
  if (CurrentLevel::mode == GameMode::SinglePlayer) {
    // With a pool of 20, the 20th level gives page 20 / 20 + 1 = 2. Once the last level is counted
    // the page stays as it is.
    if (isFirstTime && ++Saved::LevelsPlayed < lastLevel)
      Saved::CurrentPageNum = Saved::LevelsPlayed / Tunables::SinglePlayerLevelPool + 1;
    if (record.score == 0) ++Saved::DefaultUnlockledLevelsPlayed;
  } else if (CurrentLevel::mode == GameMode::Multiplayer) {
    // The flag adds one on the first play and nothing on a replay.
    Saved::MultiPlayerLevelsPlayed = std::min(Saved::MultiPlayerLevelsPlayed + isFirstTime, lastLevel);
    // What was lost can be won at another try. The profile shows "3/5", so there are never more wins than levels.
    const bool hasWon = GameDatas::myCurrentScore >= GameDatas::botScore;
    Saved::TotalMultiplayerWin += hasWon && Saved::TotalMultiplayerWin < Saved::MultiPlayerLevelsPlayed;
  }
  if (auto* chapter = TimedModes::ModeHandler::Current(); chapter && isFirstTime) chapter->CountFirstPlay();
  record.levelComplete(static_cast<float>(stars));
  ++RunState::LevelsPlayedPerSession;
}

void HandOver::Complete(EventInfo& record) {
  // It lives until the function returns, so that count, stars and reward fall into one step.
  const SavedStep step;
  const LevelOutcome outcome = CurrentOutcome();
  const int stars = LevelStars(outcome.score);
  CountPlayed(record, stars);
  if (Chapter::IsMode(outcome.mode))
    Chapter::StoreStars(stars, outcome.isVersus && outcome.score > GameDatas::botScore);
  PromiseReward(outcome);
}

void HandOver::CheckForAchievement(const std::string& eventType, const std::string& eventName) {
  ++Saved::SubmitImageCounter;
  auto& preweddings = Saved::PreweddingAchievemntList;
  const EventAchievement level{eventType, eventName};
  // The type is compared in lower case, and a pair of type and name is listed once however often
  // it is submitted.
  if (engine::Lower(eventType).find("prewedding") != std::string::npos &&
      !std::ranges::count(preweddings, level))
    preweddings.push_back(level);
  Achievements::OnLookSubmitted(LevelFacts::IsPlayedAlone());
}
