#pragma once
// What the stars of a chapter bring.
#include <vector>

#include "engine/core/describe.h"
#include "game/persistence/payout.h"

namespace TimedModes {

DEFINE_ENUM(EventRewardType, Coins, Dimonds, Coins_Dimonds)

struct EventReward {
  EventRewardType rewardType = EventRewardType::Coins;
  int reward = 0;
};
DESCRIBE(EventReward, rewardType, reward)

struct EventMilestoneRewards {
  int starsRequired = 0;
  bool isMegaReward = false;
  std::vector<EventReward> milestoneRewards;

  // The amount of the first reward of a kind; 0 when there is none.
  int GetRewarValue(EventRewardType type) const;
  // What all its rewards pay together. One of the kind Coins_Dimonds pays nothing.
  Payout::Amounts Amounts() const;
};
DESCRIBE(EventMilestoneRewards, starsRequired, isMegaReward, milestoneRewards)

}  // namespace TimedModes
