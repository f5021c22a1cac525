#include "game/foundation/constants/reward_rules.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/redeem_code_config.h"
#include "game/persistence/saved.h"

using engine::Settings;

void RewardRules::InitRewardDiamondsPerScores(std::string_view data) {
  Tunables::RewardDiamondsPerScores = Formats::IntList(data);
}

const std::vector<int>& RewardRules::GetRewardDoubleSequence() {
  static const std::vector<int> sequence = Formats::IntList(Saved::RewardDoubleSequence);
  return sequence;
}
const std::vector<int>& RewardRules::BridalPerksRandomCoinValuesArr() {
  static const std::vector<int> coins = Formats::IntList(Saved::BridalPerksCoinsRandomValues);
  return coins;
}
const std::vector<int>& RewardRules::BridalPerksRandomDiamondValuesArr() {
  static const std::vector<int> diamonds = Formats::IntList(Saved::BridalPerksDiamondsRandomValues);
  return diamonds;
}

// 200 coins on the first day and 50 more on each of the next ones, up to 500.
std::string RewardRules::GetDailyReward(int day) {
  return "coins:" + std::to_string(std::min(200 + 50 * std::max(day, 0), 500));
}

const std::vector<MiniGames::RedeemInstaCode::RewardSet>& RewardRules::GetRedeemData() {
  static const std::vector<MiniGames::RedeemInstaCode::RewardSet> none;
  const auto* config = Qorv::GameManager::redeemCodeConfig;
  return config ? config->rewardSets : none;
}

int RewardRules::SkipCounter() { return Tunables::DefaultFreeSkipCounter - Saved::SkipLevelCounterWC; }

std::string RewardRules::GetWRVariant() {
  constexpr const char* key = "WR_VARIANT";
  if (Settings::Has(key)) return Settings::GetText(key);
  constexpr const char* variants[] = {"wr_base", "wr_a", "wr_b"};
  std::string variant = variants[Formats::TimeHelper::GetCurrentEpochTime() % 3];
  Settings::SetText(key, variant);
  Settings::Save();
  GAHelper::UserProperty("custom_experiment", variant);
  return variant;
}

void RewardRules::ManageWelcomeRewards() {
  if (!Saved::IsFirstRun) return;
  GetWRVariant();
  // All variants give the same at present.
  Saved::InGameCoin = Saved::InGameCoin_Base;
  Saved::InGameDiamond = Saved::InGameDiamond_Base;
  Saved::CoinBalance = Saved::InGameCoin;
  Saved::DiamondBalance = Saved::InGameDiamond;
  QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards();
}
