#pragma once
// What the settings and the sign-in ask of the screens below them. Each owner sets its answer when it starts; until then the
// answers here hold.
#include <functional>

namespace services {

struct Owners {
  // The player leaves the settings for the home screen. Over that one: it goes on with what it had to show.
  std::function<void()> returnHome = [] {};
  // Over the styling screen: it asks whether the player wants to leave the level.
  std::function<void()> askToLeaveLevel = [] {};
  // Over the result screen: pays what the level has brought.
  std::function<void()> payResult = [] {};

  // The home screen, which shows one popup after another.
  std::function<void()> showNextPopup = [] {};
  std::function<void()> requestAdConsent = [] {};
  // Covers the screen while the cloud is asked.
  std::function<void(bool isShown)> showProgressCheck = [](bool) {};
};
Owners& Ask();

}  // namespace services
