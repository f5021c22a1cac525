// What the styling screen answers to the floors below.
#include <algorithm>

#include "game/analytics/state.h"
#include "game/gamedata/manager/owners.h"
#include "game/persistence/owners.h"
#include "game/styling/in_game_script.h"
#include "game/styling/level/pre_game.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  static const auto& level = InGameScript::instance;
  Qorv::Ask().prepareLevel = [] { return PreGameScript::DoPrecaching(); };
  Qorv::Ask().isRelevant = [](const std::string& item) {
    return level && std::ranges::count(level->GetRelevant(), item) > 0;
  };
  persistence::Ask().isPreviewShown = [] { return level && level->previewPanel->IsActive(); };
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
