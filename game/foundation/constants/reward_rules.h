#pragma once
// What the player is given: tables of rewards from comma lists.
#include <string>
#include <string_view>
#include <vector>

namespace MiniGames::RedeemInstaCode {
struct RewardSet;
}

struct RewardRules {
  // Makes RewardDiamondsPerScores from a comma list.
  static void InitRewardDiamondsPerScores(std::string_view data);
  // The factors of successive rewards that a video multiplies. It keeps its first value for the whole run, so
  // that a sequence the player is in does not change.
  static const std::vector<int>& GetRewardDoubleSequence();
  // What the timed perks pick their coins and diamonds from; it keeps its first value too.
  static const std::vector<int>& BridalPerksRandomCoinValuesArr();
  static const std::vector<int>& BridalPerksRandomDiamondValuesArr();
  // "coins:200": the reward of a day, counted from 0.
  static std::string GetDailyReward(int day);
  // The codes that can be redeemed; none before they are loaded.
  static const std::vector<MiniGames::RedeemInstaCode::RewardSet>& GetRedeemData();
  // Free level skips that are left in the word puzzle; may be below 0.
  static int SkipCounter();
};
