#include "game/results/rewards/level_records.h"

#include <fmt/format.h>

#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/game_constants.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/results/chapters.h"
#include "game/results/stars.h"
#include "game/services/achievements/achievements.h"

using Constants = QorvGameConstants;
using Events = QorvFireBaseEvents;
using MyGame::Category;

namespace {

// Levels against an opponent count their place by themselves.
int PositionOf(const LevelOutcome& outcome) {
  return outcome.isVersus ? Constants::TryParseToInt(GameDatas::EventCount) : CurrentLevel::position;
}

void RecordSinglePlayer(int stars) {
  const int number = CurrentLevel::position + 1;
  GAHelper::UserProperty("style_diary_played", Constants::FBOfflinePlayedLevelCount++);
  Constants::LastPlayedLevel = fmt::format("SD - Level{}", number);
  Constants::LastPlayedLevelSinglePlayer = number;
  Constants::TotalScore += stars;
  if (std::exchange(Constants::FTUEEndLevel, 1) != 1)
    Events::FTUE_Level("ftue_end_level", number, GameDatas::eventName);
  if (std::exchange(Constants::canShowFtueEndLevel1_sp, false))
    GAHelper::LogFireBaseEvent("get_ftue_end_level_1_sp", "content_name", Events::SINGLEPLAYER_MODE, true);
}

void RecordVersus(int stars, int number) {
  GAHelper::UserProperty("events_played", Constants::FBOnlinePlayedLevelCount++);
  Constants::LastPlayedLevel = fmt::format("SE - Level{}", number);
  Constants::LastPlayedLevelMultiPlayer = number;
  Constants::SetLastPlayedData(CurrentLevel::position + 1, GameMode::Multiplayer);
  Constants::MultiplayerTotalScore += stars;
  if (stars >= LevelReward::kBonusStars) ++Constants::MultiplayerWinCounter;
  if (std::exchange(Constants::canShowFtueEndLevel1_mp, false))
    GAHelper::LogFireBaseEvent("get_ftue_end_level_1_mp", "content_name", Events::MULTIPLAYER_MODE, true);
}

void RecordChapterLevel(const LevelOutcome& outcome, int stars) {
  GAHelper::UserProperty("events_played", 0);
  Chapter::CountLevel(!outcome.isTimeUp);
  if (outcome.isTimeUp) return;
  Constants::LastPlayedLevel = fmt::format(
      "{} - Level{}", outcome.mode == GameMode::SpecialEvents ? "SPECIALEVENT" : "SPECIALCHALLENGE",
      CurrentLevel::position + 1);
  if (outcome.isVersus) {
    // The comparison has stored the stars.
    Constants::MultiplayerTotalScore += stars;
    Constants::TotalScore += Constants::MultiplayerTotalScore;
  } else {
    Constants::TotalScore += static_cast<int>(std::ceil(outcome.score / 10));
    Chapter::StoreStars(stars, false);
  }
}

void ReportItems() {
  Events::AssetSubmitLevelNone();
  if (Constants::isAiLevel) {
    Events::AssetSubmitLevel_AI();
    Events::AssetSubmitLevel_AI_Modify();
  }
  Events::AssetSubmitLevel();
  Events::FreeAssetSubmit();
}

void ReportPieces(Category category) {
  if (!Constants::isAiLevel) {
    if (category == Category::Accessory) Events::ApplyAssetsAccessories();
    if (category == Category::Jewellery) Events::ApplyAssetsJewelleries();
    if (category == Category::Rudedizaface) Events::ApplyAssetsRudedizaface();
  } else if (category == Category::Accessory) {
    Events::ApplyAssetsAccessories_AI();
    Events::ApplyAssetsAccessoriesModify();
  } else if (category == Category::Jewellery) {
    Events::ApplyAssetsJewelleries_AI();
    Events::ApplyAssetsJewelleriesModify();
  }
}

}  // namespace

LevelOutcome CurrentOutcome() {
  const bool isVersus = Constants::isMultiPlayerGameplay();
  return {CurrentLevel::mode, GameDatas::myCurrentScore, isVersus,
          isVersus && Constants::showTimeUpLoseScreen};
}

LevelReward CurrentReward(const LevelOutcome& outcome) {
  return LevelReward::For(outcome,
                          {GameDataManager::GetCoinMultiplierForLevel(PositionOf(outcome), outcome.mode),
                           Constants::RewardDiamondsPerScores, Constants::BonusMultiplier});
}

void RecordLevel(const LevelOutcome& outcome) {
  const int stars = LevelStars(outcome.score);
  if (outcome.mode == GameMode::SinglePlayer) RecordSinglePlayer(stars);
  if (outcome.mode == GameMode::Multiplayer) RecordVersus(stars, PositionOf(outcome) + 1);
  if (Chapter::IsMode(outcome.mode)) RecordChapterLevel(outcome, stars);
  Achievements::OnLevelScored(stars, outcome.mode == GameMode::Multiplayer);
}

void ReportLevel(const LevelOutcome& outcome, const LevelReward& reward) {
  const std::chrono::duration<float> played = engine::DateTime::Now() - Constants::levelStartTime;
  Events::SubmitLevel(reward.base.coins, reward.base.diamonds, played.count(), reward.bonus.coins,
                      reward.bonus.diamonds);
  Events::TotalCoinsEarned("levels", reward.base.coins);
  Events::Screen("end_screen");
  GAHelper::UserProperty("total_coins_earned", reward.base.coins);
  GAHelper::UserProperty("total_coins_balance", Constants::CoinBalance);
  if (!outcome.isTimeUp) ReportItems();
  for (Category category : Qorv::GameManager::ItemCategory) ReportPieces(category);
}
