#pragma once
// What objects tell the main loop. For engine/object and engine/scene only.
#include "engine/scene/scenes.h"

namespace engine::world {

Scene& SceneForNewObjects();
void QueueStart(Component& component);
void AddToFrame(Component& component, unsigned char hooks);
void RemoveFromFrame(Component& component, unsigned char hooks);
void DestroyLater(Object* object);
void RemoveLater(Component& component);
// Keeps the memory of a destroyed object until the frame is over.
void Bury(Object* object);

// Delayed calls that are due.
void StepCalls();

}  // namespace engine::world
