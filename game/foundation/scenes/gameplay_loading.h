#pragma once
// The screen between screens, shown on the way into a level and out of it: a tip with its picture, and a tape
// that fills.
#include <functional>
#include <string>

#include "engine/object/component.h"
#include "engine/ui/image.h"
#include "engine/ui/slider.h"

class GameplayLoading : public engine::Component {
 public:
  COMPONENT_TYPE(GameplayLoading)

  // Replaces everything with this screen, and that with the scene when it is ready. A scene that is opened
  // this way sets GameDatas::isLoadingDone when it has set itself up, also when something went wrong.
  static void LoadScene(const std::string& currentScene, const std::string& prevScene,
                        std::function<void()> OnFinishedLoading = {});
  // For the next transition. Out of a level: the scene is not waited for.
  static inline bool ComingOutOFGameplay = false;
  // The content must be ready before the scene is loaded, not after.
  static inline bool WaitForPrecacheBeforeIngameLoad = false;
  // A level is being opened: whoever reports its start listens here.
  static inline engine::Event<> levelOpening;

  engine::Ref<engine::Slider> progress;

  void OnStart() override;

 private:
  engine::Routine Run();
  static inline std::string destination_;
  static inline std::function<void()> OnLoadingDone;
};

// A sign that something is on its way: a ring that fills and empties, or a picture that turns.
class LoadingAnim : public engine::Component {
 public:
  COMPONENT_TYPE(LoadingAnim)
  engine::Ref<engine::Image> ring;
  engine::Ref<engine::Object> turning;
  float speed = 0.8f;      // fillings a second
  float turnSpeed = 0.5f;  // degrees a second

  void OnUpdate() override;

 private:
  bool isFilling = true;
};
