/*
 * Turns requests for screens into calls to Scenes and records the latest request in static fields.
 * LoadLevelAdditive first decides whether a load is needed at all, then goes through LoadLevel
 * like the rest. While enabled, the component listens to Scenes, keeps ActiveScene up to date and
 * passes the news on through its own events.
 */
#include "game/foundation/scenes/level_loader.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/scenes/scene_fade.h"
#include "game/foundation/strings.h"

using namespace engine;

COMPONENT(LevelLoader, (), ())

void LevelLoader::LoadLevel(const std::string& currentScene, const std::string& prevScene, LoadMode mode,
                            std::source_location by) {
  const std::string_view file = by.file_name();
  // Without a slash rfind gives npos, and npos + 1 wraps round to 0, which keeps the whole name.
  LogInfo("[LevelLoader:] {} is asked for by {}:{}", currentScene, file.substr(file.rfind('/') + 1),
          by.line());
  CurrentScene = currentScene;
  PreviousScene = prevScene;
  if (mode == LoadMode::Single) SceneFade::Begin();
  // In an additive load prevScene carries the panel, which goes along as the scene's argument; a
  // single load passes an empty one.
  Scenes::Load(currentScene, mode, mode == LoadMode::Additive ? prevScene : "");
}

void LevelLoader::LoadLevelAdditive(const std::string& scene, const std::string& panel,
                                    std::source_location by) {
  LogInfo("[LevelLoader:] LoadLevelAdditive: {} prevScene: {}", scene, panel);
  const bool isPopup = scene == Strings::SCENE_POPUP;
  if (!isPopup && Scenes::WillBeOpen(scene)) {
    // A request without a panel is content with the scene as it is. For a different panel the
    // scene is unloaded first, so that the load below does not make a second one.
    if (panel.empty() || panel == Scenes::ArgumentOf(scene)) return;
    Scenes::Unload(scene);
  }
  (scene == Strings::SCENE_NO_INTERNET ? activePanel2 : activePanel) = panel;
  // A popup that is on its way shows the newest panel. An open one gives way by itself, also while it closes.
  if (!isPopup || !Scenes::Redirect(scene, panel)) LoadLevel(scene, panel, LoadMode::Additive, by);
}

void LevelLoader::UnloadAdditive(const std::string& scene) {
  if (scene == Strings::SCENE_POPUP) activePanel.clear();
  Scenes::Unload(scene);
}

std::string LevelLoader::GetActiveSceneName() {
  const Scene* active = Scenes::Active();
  return active ? active->name : "";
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
  // The event comes first, so its listeners still find the scene in ActiveScene. Just one entry of
  // that name is removed, the earliest.
  auto closed = std::ranges::find(ActiveScene, scene);
  if (closed != ActiveScene.end()) ActiveScene.erase(closed);
}
