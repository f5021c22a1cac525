#pragma once
// Named events between features that do not know each other.
// In use: "SpinWheel_Unlocked", "SpinWheel_Rewarded".
#include <map>
#include <string>

#include "engine/core/event.h"

namespace Qorv::Events {

struct EventBroker {
  // A method of the same listener is called once, however often it is added.
  template <class T, class Base>
  static void AddListener(const std::string& eventName, T* listener, void (Base::*method)()) {
    RemoveListener(eventName, listener, method);
    listeners[eventName].Add(listener, method);
  }
  template <class T, class Base>
  static void RemoveListener(const std::string& eventName, T* listener, void (Base::*method)()) {
    listeners[eventName].Remove(listener, method);
  }
  static void RaiseEvent(const std::string& eventName) { listeners[eventName].Raise(); }

 private:
  static inline std::map<std::string, engine::Event<>> listeners;
};

}  // namespace Qorv::Events
