#pragma once
// What the way to the home screen needs of modes and rewards that belong to others. Each owner sets its
// answer when it starts; until then the answers here hold.
#include <functional>
#include <string>

#include "game/foundation/vocabulary.h"

namespace home {

struct Owners {
  // --- Modes. An empty one is not there yet ---
  // The data of the special events has arrived; asks for it otherwise.
  std::function<bool()> hasSpecialEvents = [] { return false; };
  std::function<void()> loadSpecialEvents = [] {};
  std::function<bool()> areSpecialEventsLocked = [] { return false; };
  // Enters the running event of a kind, if there is one.
  std::function<bool(SE_EVENT_TYPE)> enterTreatEvent = [](SE_EVENT_TYPE) { return false; };
  std::function<void()> openDesignMode;
  std::function<void()> openCatalogue;  // open: catalog_system
};
Owners& Ask();

}  // namespace home
