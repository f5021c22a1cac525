/*
 * Ties the stylist to a level's lifetime: it puts the right table in force on creation, loads
 * thumbnails ahead from the start, and unloads them at the end.
 */
#include "game/ai_stylist/level/ai_stylist_manager.h"

#include "game/ai_stylist/content/ai_asset_loader.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"

using namespace engine;

namespace Qorv::AIStylist {

COMPONENT(AIStylistManager, (), ())

void AIStylistManager::OnCreate() {
  Instance = this;
  AIStylistConfigManager::Instance().LoadConfig(CurrentLevel::mode);
}

void AIStylistManager::OnStart() {
  // The check is required, as the routine dereferences CurrentEntry without one.
  if (CurrentEntry()) StartRoutine(PreloadAllThumbnailsAtLevelStart());
}

void AIStylistManager::OnDestroy() { AIAssetLoader::Instance().UnloadAll(); }

bool AIStylistManager::IsLookUsed() { return RunState::hasUsedAILook && !CurrentLook().empty(); }

const AIVideoInfos* AIStylistManager::CurrentEntry() {
  // An entry in the table is not enough: the mode and, in a chapter, the trays must fit too.
  if (!AIStylistConfigManager::Instance().HasAIContentForCurrentLevel()) return nullptr;
  return CurrentConfig().GetVideoInfoForLevel(GetCurrentLevelNumber());
}

Routine AIStylistManager::PreloadAllThumbnailsAtLevelStart() {
  co_await AIAssetLoader::Instance().PreloadThumbnails(*CurrentEntry());
  for (const AIVideoInfos* other : CurrentConfig().GetSameThemeLevels(GetCurrentLevelNumber())) {
    co_await Seconds(0.05);
    co_await AIAssetLoader::Instance().PreloadThumbnails(*other);
  }
}

Routine AIStylistManager::EnsureThemeBundlesDownloaded(std::function<void(bool)> onComplete) {
  AIAssetLoader& loader = AIAssetLoader::Instance();
  const std::string theme = CurrentConfig().GetThemeForLevel(GetCurrentLevelNumber());
  // Asked twice: first to skip a needless download, then to report what is really there. A level
  // without a theme counts as ready.
  auto isReady = [&] { return theme.empty() || loader.AreAllThemeBundlesDownloadedAndCached(theme); };
  if (!isReady()) co_await loader.DownloadAllBundlesForTheme(theme);
  if (onComplete) onComplete(isReady());
}

}  // namespace Qorv::AIStylist
