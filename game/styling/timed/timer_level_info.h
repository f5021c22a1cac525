#pragma once
#include "engine/ui/label.h"

// The line on a level's card that tells the time limit. Levels without one do not show it.
class RudeDizaTimerLevelInfoManager : public engine::Component {
 public:
  COMPONENT_TYPE(RudeDizaTimerLevelInfoManager)
  engine::Ref<engine::Object> timerInfo;
  engine::Ref<engine::Label> text;
  void OnEnable() override;
};
