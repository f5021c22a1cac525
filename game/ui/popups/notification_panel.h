#pragma once
#include "engine/object/component.h"

// Asks whether the game may send notifications, and shows the way to its social page. The result screen below
// goes on with any answer.
class PNSAllowPopupHandler : public engine::Component {
 public:
  COMPONENT_TYPE(PNSAllowPopupHandler)
  void OnClickPNS_Allow();
  void OnClicPNSMayBeLater();
  // Offline it says so, and the popup stays.
  void OnClickInstagram();

 private:
  void Leave();
};
