// What the lower floors ask about new items.
#include "game/analytics/state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/manager/start_assets.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"

namespace {

// Both analytics lambdas hold the config by reference, so it has to outlive them. isSeasonal gets
// a static function instead, which looks at GameManager::freshArrivalConfig on every call and
// answers false while that is null.
void Answer(const FreshArrivalConfig& config) {
  Qorv::Ask().isSeasonal = FreshArrivalConfig::IsSeasonal;
  analytics::Ask().seasonal = [&config](int index) -> std::optional<bool> {
    return config.LevelContainSeasonalItems(index, CurrentLevel::mode);
  };
  analytics::Ask().arrival = [&config](const std::string& item) -> std::optional<analytics::Owners::Arrival> {
    const MyGame::Category category = MyGame::GameVariables::GetCategoryFromItemName(item);
    const FreshArrivalItemInfo* entry = config.GetFreshArrivalItem(item, category);
    if (!entry) return std::nullopt;
    // The two fields are independent: seen comes from the player's saved lists, seasonal from the
    // config entry.
    return {{.seen = FreshArrivalProgress::IsAlreadyChecked(item, category), .seasonal = entry->isSeasonal}};
  };
}

// Each version brings its own news.
[[maybe_unused]] const bool isConnected = [] {
  // Clears the shown mark of the existing players only, so an update makes their popup due again
  // while the mark of the others stays.
  GameDatas::appUpdated.Add([] { FreshArrivalProgress::UpdateFreshArrvialPopup(false, true); });
  return true;
}();

}  // namespace

START_ASSET(FreshArrivalConfig::ASSET_PATH, FreshArrivalConfig, [](FreshArrivalConfig* config) {
  Qorv::GameManager::freshArrivalConfig = config;
  // Fills the flags per level that the seasonal answer reads. Until it has run they are empty, and
  // every level answers false.
  config->InitConfig();
  Answer(*config);
  // To a new player nothing is news.
  if (Saved::IsFirstRun) FreshArrivalProgress::InitUpdateFreshArrvialPopup(true);
})
