// What the styling screen answers to the floors below.
#include "game/analytics/state.h"
#include "game/gamedata/manager/owners.h"
#include "game/styling/in_game_script.h"
#include "game/styling/level/pre_game.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  static const auto& level = InGameScript::instance;
  Qorv::Ask().prepareLevel = [] { return PreGameScript::DoPrecaching(); };
  analytics::AddSource([](analytics::State& now) {
    if (!level) return;
    now.styling.category = level->currentCategory;
    now.styling.companion = level->m_isCompanionLoaded && level->IsCompanionMode;
    now.styling.filter = level->m_isFilterLoaded;
    now.styling.noneCards = {level->NoneSelectedAssetIds.begin(), level->NoneSelectedAssetIds.end()};
  });
  return true;
}();

}  // namespace
