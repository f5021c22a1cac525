#pragma once
// The common row of rewards: daily rewards, the result screen, ad breaks and the streak all list these.
#include <string>
#include <vector>

#include "engine/core/describe.h"

namespace Qorv::DailyRewards {

struct RewardType {
  enum class Type { NONE, COIN, DIAMOND };
  Type SelectedType = Type::NONE;
  int Amount = 0;
};
DESCRIBE_ENUM(RewardType::Type, NONE, COIN, DIAMOND)
DESCRIBE(RewardType, SelectedType, Amount)

struct StoreReward {
  std::string Key;  // name of the group
  std::vector<RewardType> Rewards;
};
DESCRIBE(StoreReward, Key, Rewards)

}  // namespace Qorv::DailyRewards
