/*
 * Reads unlock conditions from JSON or a resource, finds the count for a key, and builds a
 * setting's name from the feature on the same object.
 */
#include "game/foundation/rewards/reward_unlocker.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/resources/resources.h"

namespace Qorv::Reward {

COMPONENT(RewardUnlocker, (rewardUnlockConfig), ())

void RewardUnlockConfigSO::Init(const std::string& json) { engine::ReadJson(*this, json); }

int RewardUnlockConfigSO::CountForKey(const std::string& key) const {
  // If a key is listed twice, the first entry counts.
  auto found = std::ranges::find(data, key, &RewardUnlockData::key);
  return found == data.end() ? 0 : found->count;
}

const RewardUnlockConfigSO* RewardUnlocker::RewardUnlockConfig() const {
  return engine::Resources::Get<RewardUnlockConfigSO>(rewardUnlockConfig);
}

// Beside a SpinWheelController this gives "SpinWheel_last_unlock".
std::string RewardUnlocker::LastUnlockKey() const {
  const auto* feature = Get<IRewardFeature>();
  return feature ? feature->FeatureName() + "_last_unlock" : "";
}

}  // namespace Qorv::Reward
