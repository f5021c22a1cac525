/*
 * Moves the player along the chain and works out when a set can be had. Claim closes a set, opens
 * the next and starts the wait, and Check measures a given time against the stamps left by it. The
 * lookups return pointers into RewardSets, which a resize in Merge can invalidate.
 */
#include "game/economy/daily/reward_collection.h"

#include <algorithm>
#include <utility>

namespace Qorv::DailyRewards {

using enum RewardSet::StatusType;

std::vector<RewardType> RewardSet::Entries(bool bonus) const {
  const auto& groups = bonus ? BonusRewards : Rewards;
  return groups.empty() ? std::vector<RewardType>() : groups.front().Rewards;
}

std::int64_t RewardCollection::RewardIntervalTimeInMilliseconds() const {
  constexpr float kLongest = 1e6;  // hours; a remote value may be anything
  // 24 hours give 86,400,000; a negative interval counts as 0.
  return static_cast<std::int64_t>(std::clamp(RewardIntervalTime, 0.f, kLongest) * 60 * 60 * 1000);
}

RewardSet* RewardCollection::GetRewardSet(const std::string& key) {
  auto set = std::ranges::find(RewardSets, key, &RewardSet::Key);
  return set != RewardSets.end() ? &*set : nullptr;
}

RewardSet* RewardCollection::GetNextRewardSet(const std::string& key) {
  const RewardSet* set = GetRewardSet(key);
  return set ? GetRewardSet(set->NextKey) : nullptr;
}

RewardSet* RewardCollection::GetCurrentRewardSet() {
  auto set = std::ranges::find(RewardSets, UNLOCKED, &RewardSet::Status);
  return set != RewardSets.end() ? &*set : nullptr;
}

void RewardCollection::Merge(const RewardCollection& remote) {
  StartSetKey = remote.StartSetKey;
  LoopSetKey = remote.LoopSetKey;
  RewardIntervalTime = remote.RewardIntervalTime;
  RewardSets.resize(std::max(RewardSets.size(), remote.RewardSets.size()));
  // Sets are matched by position, not by key. The old status outlives the exchange, so a claimed
  // third day stays claimed with new rewards, and an added set starts LOCKED whatever the remote
  // status says.
  for (std::size_t i = 0; i < remote.RewardSets.size(); ++i)
    RewardSets[i].Status = std::exchange(RewardSets[i], remote.RewardSets[i]).Status;
}

void RewardCollection::Repair() {
  if (RewardSets.empty() || GetCurrentRewardSet()) return;
  RewardSet* start = GetRewardSet(StartSetKey);
  (start ? *start : RewardSets.front()).Status = UNLOCKED;
}

bool RewardCollection::InitClaimTimeStamp(std::int64_t now) {
  if (ClaimTimeStamp >= 1 || now < 1) return false;
  ClaimTimeStamp = now;
  UnlocksAfter = now + RewardIntervalTimeInMilliseconds();
  return true;
}

void RewardCollection::Claim(const std::string& key, std::int64_t now) {
  RewardSet* set = GetRewardSet(key);
  if (!set) return;
  ClaimTimeStamp = std::max(ClaimTimeStamp, now);
  UnlocksAfter = ClaimTimeStamp + RewardIntervalTimeInMilliseconds();
  // Set before the next one opens, so a set that names itself as next ends up open. If there is no
  // next, Repair opens the start set again.
  set->Status = CLAIMED;
  if (RewardSet* next = GetNextRewardSet(key)) next->Status = UNLOCKED;
  Repair();
}

RewardCollection::Verdict RewardCollection::Check(std::int64_t now) {
  const std::int64_t interval = RewardIntervalTimeInMilliseconds();
  if (ClaimTimeStamp > now + interval) {
    ClaimTimeStamp = now;
    UnlocksAfter = now + interval;
  }
  // With an interval of 24 hours and a claim 30 hours ago, the reward is due and the reminder is
  // 48 - 30 = 18 hours away.
  if (ClaimTimeStamp >= 1) return {now >= UnlocksAfter, 2 * interval - (now - ClaimTimeStamp)};
  if (PopupShownTimeStamp < 1) PopupShownTimeStamp = now;
  const std::int64_t untilReminder = interval - (now - PopupShownTimeStamp);
  // Clearing the stamp lets the next check begin a new wait.
  if (untilReminder <= 0) PopupShownTimeStamp = 0;
  return {true, untilReminder};
}

}  // namespace Qorv::DailyRewards
