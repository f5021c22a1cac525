/*
 * Looks an action up by name at the moment of the call, from the component's own type towards its
 * bases, so an action of a derived type hides one of the same name in a base.
 */
#include "engine/ui/action.h"

#include <algorithm>

#include "engine/core/log.h"

namespace engine {

void Action::Run() const {
  Component* component = target.Get();
  if (!component) return LogError("The target of the action {} is missing", method);
  // A type has the actions of its bases too.
  for (const TypeInfo* type = &component->Fields(); type; type = type->base ? &type->base() : nullptr) {
    const ComponentType* known = ComponentType::Find(type->name);
    // A type without a registration does not end the search; its base is tried next.
    if (!known) continue;
    auto action = std::ranges::find(known->actions, method, &ActionInfo::name);
    if (action == known->actions.end()) continue;
    Guard(component->TypeName(), [&] { action->call(component, argument); });
    return;
  }
  LogError("{} has no action {}", component->TypeName(), method);
}

}  // namespace engine
