#pragma once
// The way from screen to screen. Scenes replace each other or lie over others; a scene with several panels,
// such as "PopUp", is told here which of them to show.
#include <source_location>
#include <string>
#include <vector>

#include "engine/scene/scenes.h"
#include "game/foundation/services/base_manager.h"

class LevelLoader : public BaseManager {
 public:
  COMPONENT_TYPE(LevelLoader)
  static inline engine::Ref<LevelLoader> instance;

  // Loads a scene by name, in the gap before the next frame. The second name is that of the scene being left.
  // The log tells who asks.
  static void LoadLevel(const std::string& currentScene, const std::string& prevScene,
                        engine::LoadMode mode = engine::LoadMode::Single,
                        std::source_location by = std::source_location::current());
  // Lays a scene over the open ones and has it show a panel. No scene is there twice: one that is open or on
  // its way stays as it is, or is replaced when another of its panels is asked for. The scene finds the panel
  // in its Scene::argument.
  static void LoadLevelAdditive(const std::string& scene, const std::string& panel = {},
                                std::source_location by = std::source_location::current());
  // Takes a scene away; silent when it is not open.
  static void UnloadAdditive(const std::string& scene);

  // What the last requests asked for: the panel, that of "NoInternet", the scene, and the scene it leaves or the
  // panel.
  static inline std::string activePanel, activePanel2;
  static inline std::string CurrentScene, PreviousScene;
  // Names of the open scenes in the order of their loading.
  static inline std::vector<std::string> ActiveScene;

  // The scene below all others.
  static std::string GetActiveSceneName();

  // After every load and unload, with the scene's name.
  static inline engine::Event<const std::string&> OnSceneLoadedAction, OnSceneUnloadedAction;

  void OnCreate() override { instance = this; }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void SceneLoaded(const std::string& scene, engine::LoadMode);
  void SceneUnloaded(const std::string& scene);
};
