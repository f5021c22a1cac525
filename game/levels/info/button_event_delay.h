#pragma once
#include "engine/object/component.h"

// Makes the button of its object deaf for two seconds after each tap.
class ButtonEventDelay : public engine::Component {
 public:
  COMPONENT_TYPE(ButtonEventDelay)
  void OnStart() override;
};
