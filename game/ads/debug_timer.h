#pragma once
// Shows developers how long ago the last ad was, and whether an interstitial is ready. The setting "ads.timer": 1
// brings it into a development build.
#include "engine/object/component.h"

namespace engine {
class Label;
}

class DebugTimer : public engine::Component {
 public:
  COMPONENT_TYPE(DebugTimer)
  engine::Ref<engine::Label> DebugTimerText;
  void OnUpdate() override;
};
