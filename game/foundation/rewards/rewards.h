#pragma once
// Rewards that are drawn by chance, and their pictures.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/describe.h"

namespace Qorv::Reward {

struct RewardData {
  int itemId = 0;
  int iconId = 0;  // among the item's pictures
  int count = 0;
  float probability = 0;  // all together should make 1
};
DESCRIBE(RewardData, itemId, iconId, count, probability)

struct RewardCollectionSO {
  std::vector<RewardData> rewards;
  // Takes the rewards from JSON. Throws JsonError for anything else and keeps what was there.
  void Init(const std::string& json);
};
DESCRIBE(RewardCollectionSO, rewards)

// A reward by itself.
struct RewardSO {
  RewardData reward;
  // The same; an empty text leaves no reward.
  void Init(const std::string& json);
};
DESCRIBE(RewardSO, reward)

// What picks a reward: answers its place in the list.
using RewardBrain = std::function<int(const std::vector<RewardData>& rewards)>;

// Each reward by its probability. The chance is from 0 to 1; one that no reward covers takes the first.
int ChooseWeighted(const std::vector<RewardData>& rewards, float chance);
int ChooseWeighted(const std::vector<RewardData>& rewards);

}  // namespace Qorv::Reward

namespace Qorv::Item {

struct ItemData {
  int itemId = 0;
  std::vector<std::string> icons;  // resources of pictures
};
DESCRIBE(ItemData, itemId, icons)

struct ItemConfigSO {
  std::vector<ItemData> items;
  // Throws std::out_of_range for an item or a picture that is not there.
  const std::string& GetIcon(int itemId, int iconId) const;
};
DESCRIBE(ItemConfigSO, items)

}  // namespace Qorv::Item
