/*
 * Looks up one kind of reward and adds up what a milestone pays in coins and diamonds.
 */
#include "game/timed_modes/content/milestones.h"

#include <algorithm>
#include <climits>

namespace TimedModes {

int EventMilestoneRewards::GetRewarValue(EventRewardType type) const {
  auto found = std::ranges::find(milestoneRewards, type, &EventReward::rewardType);
  return found == milestoneRewards.end() ? 0 : found->reward;
}

Payout::Amounts EventMilestoneRewards::Amounts() const {
  constexpr int kMost = INT_MAX / 2;  // a video doubles it
  Payout::Amounts amounts;
  for (const auto& [type, reward] : milestoneRewards) {
    if (type != EventRewardType::Coins && type != EventRewardType::Dimonds) continue;
    int& sum = type == EventRewardType::Coins ? amounts.coins : amounts.diamonds;
    // A negative reward adds 0, and the upper bound shrinks as the sum grows: with 1073741820
    // gathered, a reward of 10 adds only 3.
    sum += std::clamp(reward, 0, kMost - sum);
  }
  return amounts;
}

}  // namespace TimedModes
