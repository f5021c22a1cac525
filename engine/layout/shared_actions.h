#pragma once
// Actions that every layout may call, though their component stands in no file.
//
//   SharedActions::Add("Go", [](std::string_view place) { ... });   // on-click="Go.To(store)"
//
// One component serves the whole run. The check throws std::invalid_argument with what is wrong about an argument,
// so that a mistake is found when the file is read.
#include <functional>
#include <string_view>

#include "engine/object/object.h"

namespace engine {

struct SharedActions {
  using Check = std::function<void(std::string_view argument)>;
  static bool Add(std::string_view type, Check check);
  // The component that serves a call; null for a type that was not added.
  static Component* Find(std::string_view type, std::string_view argument);
};

}  // namespace engine
