/*
 * Takes the player from one scene to another by way of a loader scene. LoadScene is static and
 * runs before the loader exists, so it leaves the destination and the callback in static fields,
 * where Run finds them once the loader has started. Run then loads the destination beside the
 * loader, waits for GameDatas::isLoadingDone where needed, and removes the loader under a fade.
 */
#include "game/foundation/scenes/gameplay_loading.h"

#include <utility>

#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/tween/tween.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/scene_fade.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"

using namespace engine;

COMPONENT(GameplayLoading, (progress), ())
COMPONENT(LoadingAnim, (ring, turning, speed, turnSpeed), ())

void GameplayLoading::LoadScene(const std::string& currentScene, const std::string& prevScene,
                                std::function<void()> OnFinishedLoading) {
  if (!ComingOutOFGameplay) {
    std::string source = RunState::isFirstLevelFtue ? "ftue" : analytics::Now().level.startSource;
    QorvFireBaseEvents::DisplayLevelInfoPopup("tap", "cool", source);
    levelOpening.Raise();
  }
  LevelLoader::activePanel.clear();
  LevelLoader::LoadLevel(Strings::SCENE_GAMEPLAY_LOADER, prevScene);
  // Has to follow LoadLevel, which writes the loader's own name into CurrentScene.
  LevelLoader::CurrentScene = destination_ = currentScene;
  OnLoadingDone = std::move(OnFinishedLoading);
}

void GameplayLoading::OnStart() { StartRoutine(Run()); }

Routine GameplayLoading::Run() {
  auto isDone = [] { return GameDatas::isLoadingDone; };
  if (WaitForPrecacheBeforeIngameLoad) co_await Until(isDone);
  // What an earlier scene left there would end this transition too early.
  else GameDatas::isLoadingDone = false;
  co_await Scenes::Load(destination_, LoadMode::Additive);
  // The bar stops at 0.9 after 0.3 seconds; the rest is filled only when the waiting is over.
  Tween::To(progress.Get(), 0.f, 0.9f, 0.3f, [this](float value) { progress->SetValue(value); });
  // With the precache mark set, the wait took place before the load, so there is no second one
  // here.
  if (!ComingOutOFGameplay && !WaitForPrecacheBeforeIngameLoad) co_await Until(isDone);
  ComingOutOFGameplay = WaitForPrecacheBeforeIngameLoad = false;

  co_await Seconds(CurrentLevel::mode == GameMode::MakeYourDress ? 3 : 2);
  progress->SetValue(1);
  SceneFade::Begin();
  LevelLoader::UnloadAdditive(Strings::SCENE_GAMEPLAY_LOADER);
  GameDatas::isLoadingDone = false;
  // The static field is emptied before the call, so a callback that starts another transition can
  // store its own there without losing it.
  if (auto done = std::exchange(OnLoadingDone, {})) done();
}

void LoadingAnim::OnUpdate() {
  if (turning)
    turning->SetLocalRotation(turning->LocalRotation() - glm::vec3(0, 0, turnSpeed * Time::Delta()));
  if (!ring) return;
  float fill = ring->Fill() + (isFilling ? speed : -speed) * Time::Delta();
  if (fill >= 1) isFilling = false;
  if (fill <= 0) isFilling = true;
  ring->SetFill(fill);
}
