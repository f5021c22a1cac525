#pragma once
// The codes that the player can redeem for coins.
#include <string>
#include <vector>

#include "engine/core/describe.h"

namespace MiniGames::RedeemInstaCode {

struct Reward {
  int type = 0;
  int Amount = 0;  // coins
};
DESCRIBE(Reward, type, Amount)

struct RewardSet {
  std::string Key;  // what the player types
  std::vector<Reward> Rewards;
  std::string Date;  // from when on the code counts
};
DESCRIBE(RewardSet, Key, Rewards, Date)

class RedeemCodeConfig {
 public:
  std::vector<RewardSet> rewardSets;
  // From now on the codes of the remote configuration replace those that ship.
  void Init();
  // Codes that cannot be read are logged, and the old ones stay.
  void UpdateRewardDataFromRemote(const std::string& value);
};
DESCRIBE(RedeemCodeConfig, rewardSets)

}  // namespace MiniGames::RedeemInstaCode
