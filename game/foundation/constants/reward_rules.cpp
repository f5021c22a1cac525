/*
 * Turns comma lists into reward tables and works out smaller grants. InitRewardDiamondsPerScores
 * fills its table in Tunables anew at each call, while the three saved lists are parsed at their
 * first request and then kept. That request must come after the saved records are loaded, or the
 * lists keep what the fields held before.
 */
#include "game/foundation/constants/reward_rules.h"

#include <algorithm>

#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/redeem_code_config.h"
#include "game/persistence/saved.h"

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
  // Day 6 reaches the cap: 200 + 50 * 6 = 500. A negative day counts as day 0 and gives 200.
  return "coins:" + std::to_string(std::min(200 + 50 * std::max(day, 0), 500));
}

const std::vector<MiniGames::RedeemInstaCode::RewardSet>& RewardRules::GetRedeemData() {
  // Outlives the call, so that a reference can be returned while the configuration is null.
  static const std::vector<MiniGames::RedeemInstaCode::RewardSet> none;
  const auto* config = Qorv::GameManager::redeemCodeConfig;
  return config ? config->rewardSets : none;
}

int RewardRules::SkipCounter() { return Tunables::DefaultFreeSkipCounter - Saved::SkipLevelCounterWC; }
