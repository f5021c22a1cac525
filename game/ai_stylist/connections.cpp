// What the stylist answers to the floors below.
#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/analytics/state.h"
#include "game/content/owners.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/owners.h"
#include "game/persistence/owners.h"

using namespace Qorv::AIStylist;

namespace {

// Puts the table of the chosen mode in force before asking, since the one in force may still be
// that of another mode. The switch outlasts the call. A level without the stylist misses nothing
// and gives 0.
int MissingBundles() {
  AIStylistConfigManager& configs = AIStylistConfigManager::Instance();
  configs.LoadConfig(CurrentLevel::mode);
  if (!configs.HasAIContentForCurrentLevel()) return 0;
  const std::string theme = configs.CurrentConfig().GetThemeForLevel(configs.GetCurrentLevelNumber());
  return AIAssetLoader::CountMissingBundles(theme);
}

// Initialising this constant is what registers the answers; its value is not read. Only functions
// are handed over here, so the tables are not touched until one of them is called.
[[maybe_unused]] const bool isConnected = [] {
  content::Ask().missingLooks = MissingBundles;
  // A lambda, because a plain pointer to the function would lose its default argument.
  content::Ask().fetchLooks = [] { return AIStylistManager::EnsureThemeBundlesDownloaded(); };
  Qorv::Ask().aiLookOf = [](const std::string& item) {
    return AIStylistManager::CurrentConfig().LookWith(item);
  };
  persistence::Ask().aiLooks = [] { return AIStylistManager::CurrentConfig().aiVideoInfos; };
  persistence::Ask().aiLevel = AIStylistManager::GetCurrentLevelNumber;
  persistence::Ask().aiLookOnModel = []() -> const LookOnModel* {
    return AIStylist2DLookHandler::Instance.Get();
  };
  analytics::AddSource([](analytics::State& now) {
    now.styling.aiPanel = AIStylistUIManager::IsOpen();
    now.styling.aiLook = AIStylistManager::CurrentLook();
  });
  return true;
}();

}  // namespace
