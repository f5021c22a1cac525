#pragma once
// Delayed and repeating calls that belong to no object.
#include <functional>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "engine/scene/scenes.h"
#include "engine/tween/tween.h"

// Its component lives for the whole run, and ends all one-shot calls whenever a
// scene has been loaded, popups included. Nothing that must happen may wait here.
class Yielder : public engine::Component {
 public:
  COMPONENT_TYPE(Yielder)
  using Action = std::function<void()>;
  // The id of one-shot calls. Ids are shared with all tweens.
  static constexpr const char* kUntilNextScene = "Yielder";

  // Once, after so many real seconds.
  static engine::Tween InvokeAfterYield(Action action, float delay);
  // Again and again in game time, for the first time after one full repeatRate.
  static void CreateRepeatingCall(Action action, float repeatRate, const std::string& id);
  // The same, begun after so many real seconds.
  // The beginning has the id too, unless it is that of one-shot calls.
  static void InvokeRepeatingAfterYield(Action action, float initialDelay, float repeatRate,
                                        const std::string& id);
  // Ends every call and tween with the id, without a last call.
  static void CancelRepeatingCall(const std::string& id);

  // Several one-shot calls. A delay counts from now where it is absolute,
  // else on top of all delays before it.
  static void MultiExecuteAfterYield(const std::vector<float>& delays,
                                     const std::vector<bool>& isDelayAbsolute,
                                     const std::vector<Action>& actions);

  void OnCreate() override { GetObject()->SurviveSceneLoads(); }
  void OnEnable() override;
  void OnDisable() override;
  void OnQuit() override { CancelRepeatingCall(kUntilNextScene); }

 private:
  void SceneLoaded(const std::string&, engine::LoadMode) { CancelRepeatingCall(kUntilNextScene); }
};
