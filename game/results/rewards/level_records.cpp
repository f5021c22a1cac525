/*
 * Turns the level that has just ended into an outcome, and from that into a reward, saved counters
 * and reports. CurrentOutcome takes the snapshot that the other functions work on. PromiseReward
 * adds the reward to the pending amounts and remembers it; PromisedReward hands it over for the
 * result, promising it first if that has not happened. RecordLevel chooses the counters by mode,
 * and ReportLevel sends the reports. They still read the current level and run state, so they must
 * be called before the next level replaces these.
 */
#include "game/results/rewards/level_records.h"

#include <fmt/format.h>

#include <optional>
#include <utility>

#include "game/analytics/context.h"
#include "game/analytics/events/accessories.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_submission.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/results/chapters.h"
#include "game/results/stars.h"
#include "game/services/achievements/achievements.h"

using MyGame::Category;

namespace {

void RecordSinglePlayer(int stars) {
  // Positions count from 0, the numbers in records from 1: position 4 is saved as "SD - Level5".
  const int number = CurrentLevel::position + 1;
  // The increment comes after the read, so the report carries the count before this level: 0 for
  // the first one.
  GAHelper::UserProperty("style_diary_played", Saved::FBOfflinePlayedLevelCount++);
  Saved::LastPlayedLevel = fmt::format("SD - Level{}", number);
  Saved::LastPlayedLevelSinglePlayer = number;
  Saved::TotalScore += stars;
  // The flag is saved, so this event goes out for the first finished level and not again after a
  // restart.
  if (std::exchange(Saved::FTUEEndLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_end_level", number, GameDatas::eventName);
  if (std::exchange(RunState::canShowFtueEndLevel1_sp, false))
    GAHelper::LogFireBaseEvent("get_ftue_end_level_1_sp", "content_name",
                               QorvFireBaseEvents::SINGLEPLAYER_MODE, true);
}

void RecordVersus(int stars, int number) {
  GAHelper::UserProperty("events_played", Saved::FBOnlinePlayedLevelCount++);
  Saved::LastPlayedLevel = fmt::format("SE - Level{}", number);
  Saved::LastPlayedLevelMultiPlayer = number;
  Saved::MultiplayerTotalScore += stars;
  // A win is measured by stars, with the same limit as the winning bonus: 8 stars count, 7 do not.
  if (stars >= LevelReward::kBonusStars) ++Saved::MultiplayerWinCounter;
  // Armed by the report of a first multiplayer start in search_opponent.cpp. The exchange clears
  // it, so one start brings at most one of these events.
  if (std::exchange(RunState::canShowFtueEndLevel1_mp, false))
    GAHelper::LogFireBaseEvent("get_ftue_end_level_1_mp", "content_name",
                               QorvFireBaseEvents::MULTIPLAYER_MODE, true);
}

void RecordChapterLevel(const LevelOutcome& outcome, int stars) {
  GAHelper::UserProperty("events_played", 0);
  // Comes before the return, so that the chapter also hears of a level lost by the clock. Such a
  // loss leaves the last played level and the totals as they were.
  Chapter::CountLevel(!outcome.isTimeUp);
  if (outcome.isTimeUp) return;
  Saved::LastPlayedLevel = fmt::format(
      "{} - Level{}", outcome.mode == GameMode::SpecialEvents ? "SPECIALEVENT" : "SPECIALCHALLENGE",
      CurrentLevel::position + 1);
  if (outcome.isVersus) {
    Saved::MultiplayerTotalScore += stars;
    Saved::TotalScore += Saved::MultiplayerTotalScore;
  } else {
    // Rounds up a tenth of the score: 73 gives 7.3 and adds 8.
    Saved::TotalScore += static_cast<int>(std::ceil(outcome.score / 10));
  }
}

// The one reward that is promised and not yet handed over, with the outcome it was worked out for.
// It lives in memory, while the pending amounts lie in the saved records.
std::optional<std::pair<LevelOutcome, LevelReward>> promised;

// Rates and multiplier are read at this moment. The result shows the remembered reward, so a later
// change of them cannot make it differ from what was added to the pending amounts.
LevelReward CurrentReward(const LevelOutcome& outcome) {
  return LevelReward::For(outcome,
                          {GameDataManager::GetCoinMultiplierForLevel(CurrentLevel::position, outcome.mode),
                           Tunables::RewardDiamondsPerScores, Saved::BonusMultiplier});
}

void ReportItems() {
  QorvFireBaseEvents::AssetSubmitLevelNone();
  if (RunState::isAiLevel) {
    QorvFireBaseEvents::AssetSubmitLevel_AI();
    QorvFireBaseEvents::AssetSubmitLevel_AI_Modify();
  }
  QorvFireBaseEvents::AssetSubmitLevel();
  QorvFireBaseEvents::FreeAssetSubmit();
}

// In an AI level accessories and jewellery each send two reports, and Rudedizaface sends none.
void ReportPieces(Category category) {
  if (!RunState::isAiLevel) {
    if (category == Category::Accessory) QorvFireBaseEvents::ApplyAssetsAccessories();
    if (category == Category::Jewellery) QorvFireBaseEvents::ApplyAssetsJewelleries();
    if (category == Category::Rudedizaface) QorvFireBaseEvents::ApplyAssetsRudedizaface();
  } else if (category == Category::Accessory) {
    QorvFireBaseEvents::ApplyAssetsAccessories_AI();
    QorvFireBaseEvents::ApplyAssetsAccessoriesModify();
  } else if (category == Category::Jewellery) {
    QorvFireBaseEvents::ApplyAssetsJewelleries_AI();
    QorvFireBaseEvents::ApplyAssetsJewelleriesModify();
  }
}

}  // namespace

LevelOutcome CurrentOutcome() {
  const bool isVersus = LevelRules::isMultiPlayerGameplay();
  // The time-up flag counts only in a versus level; elsewhere it is ignored, even if it is still
  // set.
  return {CurrentLevel::mode, GameDatas::myCurrentScore, isVersus,
          isVersus && RunState::showTimeUpLoseScreen};
}

// Call it once for a submitted look. Each call adds to the pending amounts, also when it replaces
// an earlier promise.
void PromiseReward(const LevelOutcome& outcome) {
  promised = {outcome, CurrentReward(outcome)};
  Saved::PendingReward += promised->second.Total().coins;
  Saved::PendingDiamonds += promised->second.Total().diamonds;
}

LevelReward PromisedReward(const LevelOutcome& outcome) {
  // The outcomes must be equal in all fields, the score included. A promise left from another
  // level is therefore not paid out for this one.
  if (!promised || promised->first != outcome) PromiseReward(outcome);
  // Handing it over empties the promise. Asking again for the same outcome would add its reward to
  // the pending amounts once more, so ask once for each result.
  return std::exchange(promised, {})->second;
}

void RecordLevel(const LevelOutcome& outcome) {
  const int stars = LevelStars(outcome.score);
  Saved::SetLastPlayedData(CurrentLevel::position + 1, outcome.mode);
  if (outcome.mode == GameMode::SinglePlayer) RecordSinglePlayer(stars);
  if (outcome.mode == GameMode::Multiplayer) RecordVersus(stars, CurrentLevel::position + 1);
  if (Chapter::IsMode(outcome.mode)) RecordChapterLevel(outcome, stars);
  // Runs for each mode, also for one that has no counters above.
  Achievements::OnLevelScored(stars, outcome.mode == GameMode::Multiplayer);
}

void ReportLevel(const LevelOutcome& outcome, const LevelReward& reward) {
  // The conversion to a float duration makes the count seconds, fractions included.
  const std::chrono::duration<float> played = engine::DateTime::Now() - RunState::levelStartTime;
  QorvFireBaseEvents::SubmitLevel(reward.base.coins, reward.base.diamonds, played.count(), reward.bonus.coins,
                                  reward.bonus.diamonds);
  QorvFireBaseEvents::TotalCoinsEarned("levels", reward.base.coins);
  QorvFireBaseEvents::Screen("end_screen");
  GAHelper::UserProperty("total_coins_earned", reward.base.coins);
  if (!outcome.isTimeUp) ReportItems();
  for (Category category : Qorv::GameManager::ItemCategory) ReportPieces(category);
}
