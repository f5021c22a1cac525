#pragma once
#include "engine/object/component.h"

// Offers to move the panel of canvases to the other side of the styling screen.
class CanvasShiftPopup : public engine::Component {
 public:
  COMPONENT_TYPE(CanvasShiftPopup)
  void OnClickShiftBtn();
  void OnClickLaterBtn() { Leave("later"); }
  void OnClickCloseBtn() { Leave("close"); }

  engine::Ref<engine::Object> handClick;  // points at the button, the first time

 private:
  void OnEnable() override;
  void OnDisable() override { isActive_ = false; }
  void Leave(const char* button);
  bool isActive_ = false;  // one button counts
};
