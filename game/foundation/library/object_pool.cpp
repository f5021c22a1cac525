/*
 * Keeps returned copies of the prefab as a stack and hands out the one returned last, or a fresh
 * copy when that one is in use or none is left.
 */
#include "game/foundation/library/object_pool.h"

#include <algorithm>

using engine::Object;

namespace QorvPlugin {

COMPONENT(GameObjectPool, (prefab), ())

Object* GameObjectPool::GetObject(Object* parent) {
  // Objects destroyed while they lay here leave empty references, which must go before back() is
  // asked.
  std::erase_if(objectsToPool, [](auto& object) { return !object; });
  if (objectsToPool.empty() || objectsToPool.back()->IsActive()) return Object::Copy(prefab.Get(), parent);
  Object* object = objectsToPool.back().Get();
  objectsToPool.pop_back();
  return object;
}

void GameObjectPool::ReturnObject(Object* object) {
  object->SetActive(false);
  // An object returned twice is kept once, or two callers could get the same one.
  if (std::ranges::find(objectsToPool, object, &engine::Ref<Object>::Get) == objectsToPool.end())
    objectsToPool.emplace_back(object);
}

}  // namespace QorvPlugin
