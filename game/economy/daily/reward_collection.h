#pragma once
// The chain of daily rewards, and its rules. One set is open; a claim opens the next, which can be had one
// interval later. Staying away loses nothing. Times are milliseconds since 1970.
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/foundation/rewards/store_reward.h"

namespace Qorv::DailyRewards {

// One day.
struct RewardSet {
  enum class StatusType { LOCKED, UNLOCKED, CLAIMED };
  std::string Key, NextKey;
  StatusType Status = StatusType::LOCKED;
  std::vector<StoreReward> Rewards;
  std::vector<StoreReward> BonusRewards;  // in their place, for a video

  // What is paid: the first group.
  std::vector<RewardType> Entries(bool bonus) const;
};
DESCRIBE_ENUM(RewardSet::StatusType, LOCKED, UNLOCKED, CLAIMED)
DESCRIBE(RewardSet, Key, NextKey, Status, Rewards, BonusRewards)

struct RewardCollection {
  std::string StartSetKey, LoopSetKey;
  float RewardIntervalTime = 0;          // hours
  std::int64_t ClaimTimeStamp = 0;       // below 1: never
  std::int64_t PopupShownTimeStamp = 0;  // of the first check of a chain that was never claimed
  std::int64_t UnlocksAfter = 0;
  std::vector<RewardSet> RewardSets;

  std::int64_t RewardIntervalTimeInMilliseconds() const;
  // These answer null for none.
  RewardSet* GetRewardSet(const std::string& key);
  RewardSet* GetNextRewardSet(const std::string& key);
  RewardSet* GetCurrentRewardSet();

  // Takes over the rewards and the interval, and keeps how far the player has come.
  void Merge(const RewardCollection& remote);
  // Opens the first day of a chain in which none is open.
  void Repair();
  // Lets a chain that was never claimed begin with a whole wait. Answers whether it did.
  bool InitClaimTimeStamp(std::int64_t now);
  // Claiming a set again only moves the time, and never back.
  void Claim(const std::string& key, std::int64_t now);

  struct Verdict {
    bool isAvailable = false;
    // In so long a popup that was shown and not answered may open by itself again; 0 or less: now.
    std::int64_t untilReminder = 0;
  };
  // It notes the first check of a chain that was never claimed. A claim that lies more than an interval ahead
  // was made by a wrong clock, and counts as made now.
  Verdict Check(std::int64_t now);
};
DESCRIBE(RewardCollection, StartSetKey, LoopSetKey, RewardIntervalTime, ClaimTimeStamp, PopupShownTimeStamp,
         UnlocksAfter, RewardSets)

}  // namespace Qorv::DailyRewards
