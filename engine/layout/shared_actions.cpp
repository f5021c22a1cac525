/*
 * Keeps one check and at most one living component for each added type, made when a call first
 * names it.
 */
#include "engine/layout/shared_actions.h"

#include <map>

namespace engine {

namespace {

struct Shared {
  SharedActions::Check check;
  Ref<Component> component;
};
std::map<std::string_view, Shared>& All() {
  static std::map<std::string_view, Shared> all;
  return all;
}

}  // namespace

bool SharedActions::Add(std::string_view type, Check check) {
  // A second Add for a type changes nothing and answers false. The map keeps only a view of the
  // name, whose letters must outlive it.
  return All().emplace(type, Shared{std::move(check), nullptr}).second;
}

Component* SharedActions::Find(std::string_view type, std::string_view argument) {
  const auto found = All().find(type);
  if (found == All().end()) return nullptr;
  auto& [check, component] = found->second;
  // Before the component is made, so a wrong argument that throws leaves no object behind.
  check(argument);
  if (!component) {
    Object* object = Object::Make(type);
    object->SurviveSceneLoads();
    component = ComponentType::Find(type)->make(*object);
  }
  return component.Get();
}

}  // namespace engine
