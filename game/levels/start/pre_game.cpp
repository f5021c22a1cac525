/*
 * Prepares the chosen level and then leads into it. DoPrecaching unloads old bundles, loads those
 * for the canvases and mode of CurrentLevel, and hands over to Route, which picks the next screen
 * by mode. The flag isPreaching lets one run through at a time, and a local guard object clears it
 * however the run ends. PrecacheForMYDSubmitReload uses the same loading without the routing.
 */
#include "game/levels/start/pre_game.h"

#include "engine/core/log.h"
#include "engine/time/clock.h"
#include "engine/ui/pointer.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/promotions/promo_caching.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/start/level_facts.h"

using namespace engine;

namespace {

// Set during static initialisation, so other code can start the preparation through Qorv::Ask()
// without knowing PreGameScript. It runs with the default arguments: unload first, route
// afterwards.
[[maybe_unused]] const bool isConnected = [] {
  Qorv::Ask().prepareLevel = [] { return PreGameScript::DoPrecaching(); };
  return true;
}();

ItemCanvas CanvasesToLoad() {
  const GameMode mode = CurrentLevel::mode;
  const bool needsSkin = mode == GameMode::MakeYourDress || mode == GameMode::SpecialChallenge;
  ItemCanvas canvases = needsSkin ? ItemCanvas::Skintone : ItemCanvas::None;
  // The canvases are flags joined with |, so two categories on the same canvas ask for it once.
  for (MyGame::Category category : LevelFacts::Canvases())
    canvases = canvases | MyGame::GameVariables::GetCanvasByCategory(category);
  return canvases;
}

void EnterTheLevel() {
  GameplayLoading::LoadScene(Strings::SCENE_IN_GAME, LevelLoader::GetActiveSceneName());
}

}  // namespace

Routine PreGameScript::DoPrecaching(bool loadSceneAfter, bool skipInitialUnload) {
  // Reads and sets the flag in one step. A second call leaves here, before Release exists, and so
  // cannot clear the flag or give back the input that the first run holds.
  if (std::exchange(isPreaching, true)) co_return;
  // The screen stays for some frames yet. A tap on it would choose another mode under this level's feet.
  Pointer::SetEnabled(false);
  // Also when a step throws, or the caller ends first: otherwise no level would ever start again.
  struct Release {
    ~Release() {
      isPreaching = RunState::isLoading = false;
      Pointer::SetEnabled(true);
    }
  } release;

  if (PromoCaching::promoCaching) PromoCaching::promoCaching->StopPromotionDataCoroutine();
  const double began = Time::Now();
  auto& content = AssetBundleAPIBehaviour::Instance();
  if (!skipInitialUnload) co_await content.DelayedUnloadBundles();
  // The callback drops the picture and nothing waits for it; only the request itself matters here.
  Qorv::GameManager::GetBGSprite(CurrentLevel::mode, CurrentLevel::id, [](Sprite*) {});
  co_await content.PreCacheBundlesForLevel(CanvasesToLoad(), CurrentLevel::mode);
  LogInfo("[PreGameScript:] PreGameScript --> Time DELTA Loading {:.2f}", Time::Now() - began);
  // The caller goes on by itself in this case, but Release still gives back the flag and the
  // input.
  if (!loadSceneAfter) co_return;
  Guard("[PreGameScript:] post-download route", Route);
  DismissAssetDownloaderAndHomeLoadingPatch();
}

Routine PreGameScript::PrecacheForMYDSubmitReload() {
  // Lowered before the first wait and raised only after the loading, so that whoever watches it
  // does not go on with the old bundles.
  GameDatas::isLoadingDone = false;
  co_await DoPrecaching(false, false);
  GameDatas::isLoadingDone = true;
}

void PreGameScript::Route() {
  const GameMode mode = CurrentLevel::mode;
  if (mode == GameMode::NONE) return;
  if (mode == GameMode::MakeYourDress) return EnterTheLevel();
  if (LevelRules::isMultiPlayerGameplay())
    return LevelLoader::LoadLevelAdditive(mode == GameMode::SpecialChallenge
                                              ? Strings::SCENE_OPPONENT_SEARCH_MPC
                                              : Strings::SCENE_OPPONENT_SEARCH);
  // The card is given EnterTheLevel to call, so the level's scene is not loaded from here.
  LevelInfoPopup::CreateInfoPopup(EnterTheLevel);
}

void PreGameScript::DismissAssetDownloaderAndHomeLoadingPatch() {
  LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  if (auto* home = OpenScreen<HomeScreen>()) home->ShowLevelLoading(false);
  RunState::isLoading = false;
}
