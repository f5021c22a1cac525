#pragma once
#include "engine/object/object.h"

// Shows an object some seconds after the start of the game, when there is room for what it will fetch.
class ScheduleEnabler : public engine::Component {
 public:
  COMPONENT_TYPE(ScheduleEnabler)
  engine::Ref<engine::Object> object;
  float delay = 0;
  void OnCreate() override;
};
