/*
 * Fills two coin tables in the settings from the built-in texts, once at the start and again
 * whenever remote configuration has been taken.
 */
#include "game/gamedata/state/load_dynamic_data.h"

#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/timing/singleton.h"

COMPONENT(LoadDynamicData, (), ())

void LoadDynamicData::OnCreate() {
  // Only the instance that becomes the one listens, so a duplicate adds no second call.
  if (BecomeTheOne(dynamicData, this)) RemoteIntake::remoteConfigTaken.Add(this, updateMethod);
}

void LoadDynamicData::OnStart() {
  RunState::isShowingLocationPermission = true;
  updateMethod();
}

void LoadDynamicData::updateMethod() {
  constexpr std::pair<const char*, const char*> kTables[] = {
      {"json_coin_multiplier", "CoinMultiplier/coinMultiplierDataUrl"},
      {"json_multiplayer_coin_multiplier", "CoinMultiplier/multiplayer_coin_multiplier_url"}};
  // A missing key and an empty text count alike; other texts are never overwritten.
  for (auto [key, path] : kTables)
    if (PlayerPrefsWrapper::GetString(key, "").empty())
      PlayerPrefsWrapper::SetString(key, BuiltInTables::LoadTextAssets(path));
}
