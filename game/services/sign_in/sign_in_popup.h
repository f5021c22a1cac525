#pragma once
// Invites the player to sign in to the games service, so that their progress is kept in the cloud: the
// template "SignInPopup".
#include "engine/object/component.h"

class SignInPopupUI : public engine::Component {
 public:
  COMPONENT_TYPE(SignInPopupUI)

  // Shows the invitation on a screen.
  static void Open(engine::Object* screen);

  void ClosePopup() { Dismiss("close"); }
  void LaterHandler() { Dismiss("not_now"); }
  void SignInHandler();

 private:
  void OnCreate() override;
  void Dismiss(const char* button);
  void OnCloudDataLoaded(bool isProgressFound);
  void SignInFailed();
  // The sign-in is over, whatever came of it.
  void Finish();
};
