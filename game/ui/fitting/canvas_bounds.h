#pragma once
#include "engine/ui/rect.h"

// Keeps a panel's anchors on the whole screen while it is shown, whatever they were drawn for. When it is
// hidden its distances to the upper and the lower edge are what they were before.
class SetCanvasBounds : public engine::Component {
 public:
  COMPONENT_TYPE(SetCanvasBounds)
  engine::Ref<engine::Rect> uiElement;

  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  glm::vec2 fittedTo_{0};  // the screen for which the anchors were set, in pixels
  glm::vec2 offsetsY_{0};  // lower and upper
};
