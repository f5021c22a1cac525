#include "game/spot_the_difference/opening.h"

#include <ranges>

#include "game/analytics/events/home.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/spot_the_difference/bundles/level_bundle_loader.h"
#include "game/spot_the_difference/levels/progression.h"

namespace QorvPlugin::STD {

// The loader's own notices do not count.
static std::string TopScreen() {
  for (const std::string& scene : LevelLoader::ActiveScene | std::views::reverse)
    if (scene != Strings::SCENE_POPUP && scene != Strings::SCENE_NO_INTERNET) return scene;
  return {};
}

void OpenGame(engine::Referable* opener) {
  // A record from a version with more levels would ask for pictures that there are not.
  if (CurrentLevel() < 1 || CurrentLevel() > LevelsConfig::Get().levelInfo.Count()) ResetLevel(1);
  STDLevelBundleLoader& loader = *STDLevelBundleLoader::instance;
  loader.Request(opener, CurrentLevel(), [&loader, below = TopScreen()](int fetched) {
    if (TopScreen() != below) return;  // she has opened something else meanwhile
    ResetLevel(fetched);
    GoStraightTo(Place::spot_the_difference, {.isOnward = true});
    if (RunState::OpenMiniGameFromHomeBanner)
      QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD("tap", "start", "no", CurrentLevel(),
                                                         "spot_the_difference_home");
    else QorvFireBaseEvents::LogMiniGameStartLevel(GAME_NAME, 1);
    loader.StartDownloadNextLevel(CurrentLevel() + 1);
  });
}

}  // namespace QorvPlugin::STD
