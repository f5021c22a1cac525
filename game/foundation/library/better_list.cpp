/*
 * Walks the object trees of the open scenes in turn, then of the persistent world, and gathers
 * matches depth first, a parent before its children.
 */
#include "game/foundation/library/better_list.h"

#include "engine/scene/scenes.h"

using engine::Object;

static void Collect(std::span<Object* const> objects, std::string_view name, std::vector<Object*>& found) {
  for (Object* object : objects) {
    // Skips the whole branch, so an active object below an inactive parent is not found.
    if (!object->IsActive()) continue;
    if (object->name == name) found.push_back(object);
    Collect(object->Children(), name, found);
  }
}

std::vector<Object*> BetterList::FindGameObjectOfName(std::string_view name) {
  std::vector<Object*> found;
  for (const engine::Scene* scene : engine::Scenes::Open()) Collect(scene->Roots(), name, found);
  Collect(engine::World::Persistent().Roots(), name, found);
  return found;
}
