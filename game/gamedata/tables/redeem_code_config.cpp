/*
 * Publishes the loaded code list in GameManager and lets remote data replace it, at once if the
 * configuration is there, otherwise when it arrives.
 */
#include "game/gamedata/tables/redeem_code_config.h"

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/start_assets.h"

namespace MiniGames::RedeemInstaCode {

START_ASSET("RedeemCodeConfig", RedeemCodeConfig, [](RedeemCodeConfig* config) {
  Qorv::GameManager::redeemCodeConfig = config;
  config->Init();
})

struct RedeemCodeData {
  std::vector<RewardSet> RewardSets;
};
DESCRIBE(RedeemCodeData, RewardSets)

void RedeemCodeConfig::Init() {
  // Captures this, so the config must still exist when the load action runs.
  auto take = [this] { UpdateRewardDataFromRemote(RemoteConfigManager::FetchString("redeem_data", "")); };
  if (RemoteConfigManager::HasFetchCompleted) take();
  else RemoteConfigManager::OnRemoteConfigLoadedAction.Add(take);
}

void RedeemCodeConfig::UpdateRewardDataFromRemote(const std::string& value) {
  if (value.empty()) return;
  // The list is assigned only after the whole text was parsed; codes are replaced, not merged.
  engine::Guard("redeem_data", [&] { rewardSets = engine::FromJson<RedeemCodeData>(value).RewardSets; });
}

}  // namespace MiniGames::RedeemInstaCode
