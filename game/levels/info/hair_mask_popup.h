#pragma once
#include "engine/object/component.h"

// The panel of the scene "PopUp" that tells a new player that several accessories can be worn at once.
class HairMaskPopup : public engine::Component {
 public:
  COMPONENT_TYPE(HairMaskPopup)
  void OnClickOkayButton() { Leave("okay"); }
  void OnClickCloseButton() { Leave("close"); }

 private:
  static void Leave(const char* button);
};
