#pragma once
// Copies of a template that are used again and again.
#include <vector>

#include "engine/object/object.h"

namespace QorvPlugin {

class GameObjectPool : public engine::Component {
 public:
  COMPONENT_TYPE(GameObjectPool)
  engine::Ref<engine::Object> prefab;

  // An inactive copy that was given back, still under its old parent, or else a new one under the given
  // parent. The caller activates and places it.
  engine::Object* GetObject(engine::Object* parent = nullptr);
  void ReturnObject(engine::Object* object);

 private:
  std::vector<engine::Ref<engine::Object>> objectsToPool;
};

}  // namespace QorvPlugin
