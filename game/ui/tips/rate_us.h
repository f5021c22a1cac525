#pragma once
#include "engine/object/component.h"

// Asks for a rating on the result screen.
class RateUsPopup : public engine::Component {
 public:
  COMPONENT_TYPE(RateUsPopup)
  bool ActiveSelf() const { return GetObject()->IsActive(); }
  void SetActive(bool active);
  // Opens the store's page. Offline it says so, and the question stays.
  void OnClickRateUsButton();
  void OnClickFeedbackButton();
  void OnClickCloseButton() { SetActive(false); }
};
