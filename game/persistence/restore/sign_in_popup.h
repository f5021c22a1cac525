#pragma once
// Invites the player to sign in to the games service, so that their progress is kept in the cloud. The home
// screen opens it from the template "SignInPopup".
#include "engine/object/component.h"

class SignInPopupUI : public engine::Component {
 public:
  COMPONENT_TYPE(SignInPopupUI)

  void InitSignInPopup();

  void ClosePopup() { Dismiss("close"); }
  void LaterHandler() { Dismiss("not_now"); }
  void SignInHandler();

 private:
  void Dismiss(const char* button);
  void OnCloudDataLoaded(bool isProgressFound);
  void SignInFailed();
  // The sign-in is over, whatever came of it.
  void Finish();
};
