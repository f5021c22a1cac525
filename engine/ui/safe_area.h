#pragma once
#include "engine/ui/rect.h"

namespace engine {

// Keeps its element inside the part of the screen that no notch and no gesture bar covers.
class SafeArea final : public Component {
 public:
  COMPONENT_TYPE(SafeArea)
  // The edges that give way.
  bool left = true, right = true, top = true, bottom = true;
  void OnEnable() override { Fit(); }
  void Fit();
};

}  // namespace engine
