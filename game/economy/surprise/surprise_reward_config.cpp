/*
 * Decides when a surprise gift is due and what it holds. The loaded asset becomes the shared
 * configuration and takes its values from the remote text once that has arrived. CanShowPopup
 * compares the levels played with a mark in the player's record, and UpdatePopupShown moves that
 * mark on after a gift. GetRewards picks the basic or the bonus set, and Amounts turns it into a
 * payout.
 */
#include "game/economy/surprise/surprise_reward_config.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/data/one_string.h"
#include "engine/files/places.h"
#include "game/ads/discount/handler.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/start_assets.h"
#include "game/persistence/saved.h"

using Qorv::DiscountBonusReward::Handler;

namespace Qorv::SupriseReward {

START_ASSET("SurpriseRewardConfig", SurpriseRewardConfig, [](SurpriseRewardConfig* config) {
  // Shared before Init runs; the popup reads its rewards through this pointer.
  GameManager::surpriseRewardConfig = config;
  config->Init();
})

struct SurpriseRewardRemoteData {
  int LevelCountForPopup = 4;
  std::vector<SurpriseRewardData> rewards;
};
DESCRIBE(SurpriseRewardRemoteData, LevelCountForPopup, rewards)

void SurpriseRewardConfig::Init() {
  RemoteConfigManager::WhenLoaded(nullptr, [this] {
    UpdateRewardDataFromRemote(RemoteConfigManager::FetchString("surprise_rewards_json", ""));
  });
}

void SurpriseRewardConfig::UpdateRewardDataFromRemote(const std::string& value) {
  if (value.empty()) return;
  engine::Guard("surprise_rewards_json", [&] {
    // Starts from the present rewards, so a text that leaves them out keeps them. The level count
    // starts from its own default of 4.
    SurpriseRewardRemoteData remote{.rewards = rewardDatas};
    // The text is read into a separate copy, and the members change after that has worked, so a
    // failed read leaves both as they were.
    engine::ReadJson(remote, std::string_view(value));
    levelCountForPopup = remote.LevelCountForPopup;
    rewardDatas = std::move(remote.rewards);
    SaveData();
  });
}

void SurpriseRewardConfig::SaveData() const {
  engine::SaveOneString(engine::Places::Persistent() + "/DiscountBonusRewardConfig.bin",
                        engine::ToJson(*this));
}

bool SurpriseRewardConfig::CanShowPopup(GameMode gameMode) const {
  return Handler::CanShowDiscountVideo(gameMode) &&
         Handler::GetTotalLevelPlayedOfAllMode() >= Saved::GetSurpriseRewardProgress.showPopAt;
}

void SurpriseRewardConfig::UpdatePopupShown() const {
  auto& progress = Saved::GetSurpriseRewardProgress;
  // The first gap is one level shorter. With a count of 5, a first gift at level 1 sets the mark
  // to 5, and the next one at 5 sets it to 10.
  const int levels = levelCountForPopup - (std::exchange(progress.firstPopupShown, true) ? 0 : 1);
  // At least one more level, or leaving and entering the same one would pay again and again.
  progress.showPopAt = Handler::GetTotalLevelPlayedOfAllMode() + std::clamp(levels, 1, 1'000'000);
}

std::vector<SurpriseRewardData> SurpriseRewardConfig::GetRewards(bool bonus) const {
  auto set = rewardDatas;
  // Entries below 1 are dropped from both sets. A type other than BONUS counts as basic.
  std::erase_if(set, [&](const SurpriseRewardData& entry) {
    return (entry.RewardType == RewardType::BONUS) != bonus || entry.Amount < 1;
  });
  return set;
}

Payout::Amounts SurpriseRewardConfig::Amounts(bool bonus) const {
  Payout::Amounts amounts;
  for (const SurpriseRewardData& entry : GetRewards(bonus)) {
    // Amounts are set and not added up: of two coin entries in a set, the later one counts.
    if (entry.CurrencyType == MyGame::CurrencyType::Coin) amounts.coins = entry.Amount;
    if (entry.CurrencyType == MyGame::CurrencyType::Diamond) amounts.diamonds = entry.Amount;
  }
  return amounts;
}

}  // namespace Qorv::SupriseReward
