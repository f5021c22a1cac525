#pragma once
// What the settings ask of the screens below them. Each owner sets its answer when it starts; until then the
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

  std::function<void()> showAchievements = [] {};
};
Owners& Ask();

}  // namespace services
