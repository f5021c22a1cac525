#pragma once
#include "engine/object/component.h"

// Stands on what covers the screen: as long as one shows, RunState::tutorialVisible is set.
class CoversScreen final : public engine::Component {
 public:
  COMPONENT_TYPE(CoversScreen)

 private:
  void OnEnable() override;
  void OnDisable() override;
  static inline int shown_ = 0;
};
