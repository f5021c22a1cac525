/*
 * Keeps one shared table for each kind of reward and lays the remote text over it in place. Each
 * manager hands out its table by reference, so a later remote change is seen by everyone who asks
 * through it.
 */
#include "game/gamedata/tables/reward_tables.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/foundation/services/remote_config_manager.h"

namespace {

// Empty when the resource is missing.
template <class Table>
Table& BuiltIn(const char* resource) {
  // Both statics exist once for each Table type, not for each name: the resource of the first call
  // stays, so two resources of one type cannot be told apart.
  static Table* shipped = engine::Resources::Get<Table>(resource);
  static Table none;
  return shipped ? *shipped : none;
}

// Takes the function and not the table, so the table is looked up only when there is text to lay
// over it. An empty text leaves it as it shipped.
template <class Table>
void FollowRemote(const char* key, Table& (*table)()) {
  auto layOver = [key, table] {
    const std::string text = RemoteConfigManager::FetchString(key, "");
    if (text.empty()) return;
    try {
      engine::ReadJson(table(), std::string_view(text));
    } catch (const engine::JsonError& error) {
      engine::LogError("QORV_ERROR: {} is no table of rewards: {}", key, error.what());
    }
  };
  if (RemoteConfigManager::HasFetchCompleted) layOver();
  else RemoteConfigManager::OnRemoteConfigLoadedAction.Add(layOver);
}

}  // namespace

namespace Qorv {

EndScreenSurpriseRewardCollection& EndScreenSurpriseRewardManager::EndScreenSurpriseRewardCollectionData() {
  return BuiltIn<EndScreenSurpriseRewardCollection>("EndScreenSurpriseRewardCollection");
}

void EndScreenSurpriseRewardManager::InitilizeRemote() {
  FollowRemote("endscreen_surprise_reward_data", EndScreenSurpriseRewardCollectionData);
}

// Looks only at the list of modes; GlobalToggleSurpriseReward is not part of the answer.
int EndScreenSurpriseRewardManager::GetFlagForMode(GameMode mode) {
  const auto& modes = EndScreenSurpriseRewardCollectionData().ModeWiseSurpriseRewardList;
  auto entry = std::ranges::find(modes, mode, &ModeWiseSurpriseReward::m_mode);
  return entry == modes.end() ? 0 : entry->m_Flag;
}

IngameInterstitialRewardCollection& IngameInterstitialRewardManager::rewardCollectionData() {
  return BuiltIn<IngameInterstitialRewardCollection>("IngameInterstitialRewardCollection");
}

void IngameInterstitialRewardManager::InitilizeRemote() {
  FollowRemote("ingame_interstitial_reward_data", rewardCollectionData);
}

RewardStreakCollection& RewardStreakManager::rewardCollectionData() {
  return BuiltIn<RewardStreakCollection>("RewardStreakCollection");
}

void RewardStreakManager::InitilizeRemote() {
  FollowRemote("reward_streak_collection", rewardCollectionData);
}

}  // namespace Qorv
