#pragma once
// The games service as the screens use it, and the profile that it gives the player.
#include <memory>
#include <string>

#include "engine/object/component.h"
#include "engine/render/texture.h"

struct GooglePlus {
  // The setting is 1 when no sign-in is to start by itself.
  static constexpr const char* kNoAutomaticSignIn = "GoogleAuthentication_SignedIn";
  // The setting is 1 once the player has signed in on this device.
  static constexpr const char* kHasSignedIn = "googlesingout";

  static bool IsSignedIn();
  // With the service's dialog; the cloud follows, and the player is told what came of it.
  static void SignIn();
  // Unless she has closed the service's dialog herself.
  static void TellThatSignInFailed();
  // The service itself keeps the player signed in.
  static void SignOut() {}
  // 0 is success.
  static void OnLoginProgress(int code);

  // Unlocks one for a player who is signed in.
  static void Achievement(const std::string& id);
  // The service's list, over any screen. A player who is not signed in is signed in instead.
  static void AchievementDashboard();

 private:
  static void authenticationSuccess();
  static void authenticationFail();

  static inline engine::RoutineHandle signIn_;  // one at a time
};

// Keeps id, name and picture of whoever signs in, by whichever way.
class GameSave : public engine::Component {
 public:
  COMPONENT_TYPE(GameSave)
  static inline engine::Ref<GameSave> instance;

  // Without a dialog, and only for a player who has signed in here before.
  void SignInSilently();
  void GPGManager_authenticationSucceededEvent();
  void GPGManager_userSignedOutEvent();
  // Makes it the profile picture. One from the web is fetched once and then kept on the device.
  void LoadPlayerImage(const std::string& address);

 private:
  void OnCreate() override;
  engine::Routine Authenticate();
  engine::Routine DownloadImage(std::string address);
  void ShowAvatar(engine::Pixels picture);

  engine::RoutineHandle download_;
  std::unique_ptr<engine::Texture> texture_;
  std::unique_ptr<engine::Sprite> avatar_;
};
