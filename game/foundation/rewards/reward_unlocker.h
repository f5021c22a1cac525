#pragma once
// Features that pay rewards, and what unlocks them.
#include "engine/object/component.h"
#include "game/foundation/rewards/rewards.h"

namespace Qorv::Reward {

// A component that pays rewards, such as a spin wheel.
class IRewardFeature {
 public:
  virtual ~IRewardFeature() = default;
  virtual std::string FeatureName() const = 0;
  virtual void Lock() = 0;
  virtual void Unlock() = 0;
  virtual void Collect() = 0;
};

struct RewardUnlockData {
  std::string key;
  int count = 0;
};
DESCRIBE(RewardUnlockData, key, count)

// How much of something unlocks a reward.
struct RewardUnlockConfigSO {
  std::vector<RewardUnlockData> data;
  // Takes them from JSON. Throws JsonError for anything else and keeps what was there.
  void Init(const std::string& json);
  // 0 for an unknown key.
  int CountForKey(const std::string& key) const;
};
DESCRIBE(RewardUnlockConfigSO, data)

// Stands beside a feature and knows its conditions.
class RewardUnlocker : public engine::Component {
 public:
  COMPONENT_TYPE(RewardUnlocker)
  std::string rewardUnlockConfig;  // resource
  const RewardUnlockConfigSO* RewardUnlockConfig() const;
  // The setting with the time of the feature's last unlock.
  std::string LastUnlockKey() const;
};

}  // namespace Qorv::Reward
