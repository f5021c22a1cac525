#pragma once
// Asks for a rating when the player goes on from a result: the template "popups/rate-prompt". Whatever the
// answer, the result screen then takes up its Next again.
#include "engine/object/component.h"

class InternalAppRater : public engine::Component {
 public:
  COMPONENT_TYPE(InternalAppRater)

  // Each decides for this result, by one of the RatingRules.
  void InitAppRaterForEverySession();
  void InitInternalAppRaterForGamePlays();
  void InitInternalAppRater();
  bool CanShowPopup() const { return canShowPopup; }

  void ShowInternalAppRater();
  void HideInternalAppRater();
  bool IsShown() const { return GetObject()->IsActive(); }

  // Opens the store's page. Offline it says so, and the question stays.
  void OnClickRateNowButton();
  void OnClickLaterButton() { Decline("later"); }
  void OnClickCloseButton() { Decline("close"); }

 private:
  void Decline(const char* button);
  bool canShowPopup = false;  // ends with the answer, so a panel that closes takes no second one
};

// The buttons of an older prompt, which only lead back.
class AppRaterHelper : public engine::Component {
 public:
  COMPONENT_TYPE(AppRaterHelper)
  void removeAppRator();
  void onRemindLaterClick() { removeAppRator(); }
  void onRateClick();
};
