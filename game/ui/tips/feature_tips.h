#pragma once
// Panels of the scene "PopUp" that explain a feature when the player first meets it.
#include "engine/object/component.h"

// The levels against the clock.
class RudeDizaFtuePopup : public engine::Component {
 public:
  COMPONENT_TYPE(RudeDizaFtuePopup)
  void OnClickOkayButton() { Leave("start_styling"); }
  void OnClickCloseButton() { Leave("close"); }

 private:
  void OnEnable() override;
  void Leave(const char* button);
};

// The close-up camera of the styling screen.
class CamFtuePopup : public engine::Component {
 public:
  COMPONENT_TYPE(CamFtuePopup)
  void OnClickOkayButton();
  void OnClickCloseButton() { OnClickOkayButton(); }

 private:
  void OnDisable() override;
};
