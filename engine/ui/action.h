#pragma once
#include <string>
#include <vector>

#include "engine/object/component.h"

namespace engine {

// A call that a layout binds to a control: a method of a component, with a fixed argument or none.
struct Action {
  Ref<Component> target;
  std::string method;
  std::string argument;

  // Calls it. A missing target or method is an error in the log.
  void Run() const;
};
DESCRIBE(Action, target, method, argument)

}  // namespace engine
