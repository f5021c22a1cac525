// What the styling screen tells the reports.
#include "game/analytics/state.h"
#include "game/styling/in_game_script.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  // Bound to the static pointer itself, not to a copy, so each report sees the screen of that
  // moment; with none there, the styling part stays untouched.
  static const auto& level = InGameScript::instance;
  analytics::AddSource([](analytics::State& now) {
    if (!level) return;
    now.styling.category = level->OpenCategory();
    now.styling.companion = level->m_isCompanionLoaded && level->IsCompanionMode;
    now.styling.filter = level->m_isFilterLoaded;
    now.styling.noneCards = {level->NoneSelectedAssetIds.begin(), level->NoneSelectedAssetIds.end()};
  });
  return true;
}();

}  // namespace
