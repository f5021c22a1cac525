#include "game/foundation/scenes/level_loader.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/analytics/events.h"
#include "game/foundation/scenes/scene_fade.h"
#include "game/foundation/strings.h"

using namespace engine;

COMPONENT(LevelLoader, (), ())

void LevelLoader::LoadLevel(const std::string& currentScene, const std::string& prevScene, LoadMode mode) {
  CurrentScene = currentScene;
  PreviousScene = prevScene;
  if (mode == LoadMode::Single) SceneFade::Begin();
  Scenes::Load(currentScene, mode);
}

void LevelLoader::LoadLevelAdditive(const std::string& scene, const std::string& panel) {
  LogInfo("[LevelLoader:] LoadLevelAdditive: {} prevScene: {}", scene, panel);
  std::string& shown = scene == Strings::SCENE_NO_INTERNET ? activePanel2 : activePanel;
  const bool isThere = Scenes::WillBeOpen(scene);
  if (scene == Strings::SCENE_POPUP) {
    // One that is on its way shows the newest panel. An open one gives way by itself, also while it closes.
    shown = panel;
    if (std::exchange(isPopupComing, true) && isThere) return;
  } else {
    if (isThere && (panel.empty() || panel == shown)) return;
    if (isThere) Scenes::Unload(scene);
    // A popup that is there, or comes in the same moment, would be left without its panel.
    if (!panel.empty() || !Scenes::WillBeOpen(Strings::SCENE_POPUP)) shown = panel;
  }
  LoadLevel(scene, panel, LoadMode::Additive);
}

void LevelLoader::UnloadAdditive(const std::string& scene) {
  if (scene == Strings::SCENE_POPUP && !isPopupComing) activePanel.clear();
  Scenes::Unload(scene);
}

std::string LevelLoader::GetActiveSceneName() {
  const Scene* active = Scenes::Active();
  return active ? active->name : "";
}

std::string LevelLoader::PopupScene() {
  auto open = Scenes::Open();
  return open.empty() ? "" : open.back()->name;
}

void LevelLoader::OnEnable() {
  Scenes::loaded.Add(this, &LevelLoader::SceneLoaded);
  Scenes::unloaded.Add(this, &LevelLoader::SceneUnloaded);
}
void LevelLoader::OnDisable() {
  Scenes::loaded.Remove(this, &LevelLoader::SceneLoaded);
  Scenes::unloaded.Remove(this, &LevelLoader::SceneUnloaded);
}

void LevelLoader::SceneLoaded(const std::string& scene, LoadMode) {
  LogInfo("[LevelLoader:] Loaded Scene {}", scene);
  ActiveScene.push_back(scene);
  OnSceneLoadedAction.Raise(scene);
  QorvFireBaseEvents::TriggerInternetConnected(scene);
}

void LevelLoader::SceneUnloaded(const std::string& scene) {
  LogInfo("[LevelLoader:] Unloaded Scene {}", scene);
  OnSceneUnloadedAction.Raise(scene);
  auto closed = std::ranges::find(ActiveScene, scene);
  if (closed != ActiveScene.end()) ActiveScene.erase(closed);
}
