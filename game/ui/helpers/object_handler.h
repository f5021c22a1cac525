#pragma once
#include <vector>

#include "engine/object/object.h"

// Objects that are hidden below it until the screen opens, and then stand on their own.
class ObjectHandler : public engine::Component {
 public:
  COMPONENT_TYPE(ObjectHandler)
  std::vector<engine::Ref<engine::Object>> objects;

  void OnCreate() override;
};
