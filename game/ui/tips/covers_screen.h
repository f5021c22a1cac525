#pragma once
#include "engine/object/component.h"

// Stands on a popup that explains something: as long as one shows, RunState::tutorialVisible is set and the
// screen below leaves its own hints out.
class CoversScreen final : public engine::Component {
 public:
  COMPONENT_TYPE(CoversScreen)

 private:
  void OnEnable() override;
  void OnDisable() override;
  static inline int shown_ = 0;
};
