/*
 * Builds delayed and repeating calls from tweens without an owner, so an id is the means of ending
 * them later. One-shot calls share one id, which SceneLoaded kills while the component is enabled.
 */
#include "game/foundation/timing/yielder.h"

#include <algorithm>

#include "engine/scene/scenes.h"

using engine::Scenes;
using engine::Tweens;

COMPONENT(Yielder, (), ())

engine::Tween Yielder::InvokeAfterYield(Action action, float delay) {
  return engine::tween::After(nullptr, delay, std::move(action)).RealTime().Id(kUntilNextScene);
}

void Yielder::CreateRepeatingCall(Action action, float repeatRate, const std::string& id) {
  engine::tween::Every(nullptr, repeatRate, std::move(action)).Id(id);
}

void Yielder::InvokeRepeatingAfterYield(Action action, float initialDelay, float repeatRate,
                                        const std::string& id) {
  auto begin = [action = std::move(action), repeatRate, id] { CreateRepeatingCall(action, repeatRate, id); };
  auto delayed = engine::tween::After(nullptr, initialDelay, std::move(begin)).RealTime();
  // Under the shared id, a scene load would end the wait before the repetition had begun.
  if (id != kUntilNextScene) delayed.Id(id);
}

void Yielder::CancelRepeatingCall(const std::string& id) { Tweens::KillId(id); }

void Yielder::MultiExecuteAfterYield(const std::vector<float>& delays,
                                     const std::vector<bool>& isDelayAbsolute,
                                     const std::vector<Action>& actions) {
  float before = 0;
  // isDelayAbsolute is not measured, so it needs an entry for each call made.
  for (std::size_t i = 0; i < std::min(delays.size(), actions.size()); ++i) {
    InvokeAfterYield(actions[i], isDelayAbsolute[i] ? delays[i] : before + delays[i]);
    // Absolute delays add up too: 1, then 5 absolute, then 2 gives calls after 1, 5 and 8 seconds.
    before += delays[i];
  }
}

void Yielder::OnEnable() { Scenes::loaded.Add(this, &Yielder::SceneLoaded); }
void Yielder::OnDisable() { Scenes::loaded.Remove(this, &Yielder::SceneLoaded); }
