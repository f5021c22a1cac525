#pragma once
#include "engine/object/component.h"

// Beside the sprite of something that stands next to the figure: a view that would cut it in half hides it.
class WholeOrHidden : public engine::Component {
 public:
  COMPONENT_TYPE(WholeOrHidden)
  void OnLateUpdate() override;
};
