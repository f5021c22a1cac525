/*
 * Takes the listed objects from their parents before it activates them, so a hidden parent cannot
 * keep them hidden.
 */
#include "game/ui/helpers/object_handler.h"

using namespace engine;

COMPONENT(ObjectHandler, (objects), ())

void ObjectHandler::OnCreate() {
  for (const auto& object : objects) {
    object->SetParent(nullptr);
    object->SetActive(true);
  }
}
