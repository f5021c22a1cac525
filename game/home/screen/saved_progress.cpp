// How the home screen and the popups about progress in the cloud know each other.
#include "game/home/owners.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/owners.h"
#include "game/persistence/restore/data_conflict_popup.h"
#include "game/persistence/restore/first_launch.h"
#include "game/persistence/restore/sign_in_popup.h"

namespace {

// Calls the home screen while it is there.
template <class... Args>
auto AtHome(void (*call)(MainMenuScript& home, Args...)) {
  // The instance is looked up at each call and not captured, so one wrapper serves every home
  // screen that comes and goes. While there is none, the call is dropped without a sign.
  return [call](Args... args) {
    if (MainMenuScript::instance) call(*MainMenuScript::instance, args...);
  };
}

// The value has no use of its own; its initializer connects the two sides during static
// initialization, before any home screen exists.
[[maybe_unused]] const bool isConnected = [] {
  home::Owners& home = home::Ask();
  home.hasCloudProgress = CloudInitManager::HasCloudData;
  home.askWhichProgress = [](engine::Object* screen, std::function<void()> settled) {
    DataConflictPopup::Open(screen, std::string(kFirstLaunch), std::move(settled));
  };
  home.isSignedIn = QorvPlugin::Social::IsLoggedIn;
  home.inviteToSignIn = SignInPopupUI::Open;

  persistence::Owners& popups = persistence::Ask();
  // The plus turns the lambda into a plain function pointer. Without it the compiler could not
  // deduce the arguments of AtHome.
  popups.showNextPopup = AtHome(+[](MainMenuScript& home) { home.ShowPromotionPopupExplicitly(); });
  popups.requestAdConsent = AtHome(+[](MainMenuScript& home) { home.CMPFunction(); });
  popups.refreshLocks = AtHome(+[](MainMenuScript& home) { home.checkForUnlock(); });
  popups.showProgressCheck =
      AtHome(+[](MainMenuScript& home, bool isShown) { home.checkingForProgressObject->SetActive(isShown); });
  return true;
}();

}  // namespace
