#pragma once
// Every few levels, one begins with a surprise gift: when that is, and what it holds.
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/persistence/payout.h"

namespace Qorv::SupriseReward {

enum class RewardType { NONE = -1, BASIC, BONUS };
DESCRIBE_ENUM(RewardType, NONE, BASIC, BONUS)

struct SurpriseRewardData {
  SupriseReward::RewardType RewardType = SupriseReward::RewardType::BASIC;
  MyGame::CurrencyType CurrencyType = MyGame::CurrencyType::Coin;
  int Amount = 0;
};
DESCRIBE(SurpriseRewardData, RewardType, CurrencyType, Amount)

class SurpriseRewardConfig {
 public:
  int levelCountForPopup = 5;  // different levels from one gift to the next
  std::vector<SurpriseRewardData> rewardDatas;
  static inline int surprisePopupCount = 1;  // which of its three looks the popup has next

  // Follows the remote configuration.
  void Init();
  // A damaged text changes nothing; one without rewards keeps those that are there.
  void UpdateRewardDataFromRemote(const std::string& value);

  // Only in modes whose prices videos can lower.
  bool CanShowPopup(GameMode gameMode) const;
  // Notes in the player's record, without saving it, when the next one is due.
  void UpdatePopupShown() const;
  // The basic set, or the one that a video gives in its place.
  std::vector<SurpriseRewardData> GetRewards(bool bonus) const;
  Payout::Amounts Amounts(bool bonus) const;

 private:
  void SaveData() const;
};
DESCRIBE(SurpriseRewardConfig, levelCountForPopup, rewardDatas)

}  // namespace Qorv::SupriseReward
