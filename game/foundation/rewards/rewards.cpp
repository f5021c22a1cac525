/*
 * Fills rewards from JSON, draws one by weight and looks up its picture by item and place.
 */
#include "game/foundation/rewards/rewards.h"

#include <fmt/format.h>

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "engine/core/json.h"
#include "engine/core/random.h"

namespace Qorv::Reward {

void RewardCollectionSO::Init(const std::string& json) { engine::ReadJson(*this, json); }

void RewardSO::Init(const std::string& json) {
  reward = json.empty() ? RewardData() : engine::FromJson<RewardData>(json);
}

// Adds up the probabilities from the smallest to the largest and takes the first reward whose sum
// exceeds the chance. For 0.5, 0.2 and 0.3 the sums are 0.2, 0.5 and 1 at places 1, 2 and 0, so a
// chance of 0.4 gives place 2.
int ChooseWeighted(const std::vector<RewardData>& rewards, float chance) {
  std::vector<int> rising(rewards.size());
  std::iota(rising.begin(), rising.end(), 0);
  auto probability = [&](int place) { return rewards[static_cast<std::size_t>(place)].probability; };
  // Stable, so equal probabilities keep the order of the list.
  std::ranges::stable_sort(rising, {}, probability);
  float sum = 0;
  for (int place : rising)
    if (chance < (sum += probability(place))) return place;
  // An empty list ends here too, though it has no place 0.
  return 0;
}

int ChooseWeighted(const std::vector<RewardData>& rewards) {
  return ChooseWeighted(rewards, engine::Random::Range(0.f, 1.f));
}

}  // namespace Qorv::Reward

const std::string& Qorv::Item::ItemConfigSO::GetIcon(int itemId, int iconId) const {
  auto item = std::ranges::find(items, itemId, &ItemData::itemId);
  if (item == items.end() || iconId < 0 || iconId >= static_cast<int>(item->icons.size()))
    throw std::out_of_range(fmt::format("there is no picture {} of item {}", iconId, itemId));
  return item->icons[static_cast<std::size_t>(iconId)];
}
