#pragma once
// What counters, notices and rewards need of other parts of the game. Each owner sets its answer when it
// starts; until then the answers here hold.
#include <functional>

namespace economy {

struct Owners {
  // The styling screen: closes its panels about a locked item.
  std::function<void()> closeLockedItems = [] {};
};
Owners& Ask();

}  // namespace economy
