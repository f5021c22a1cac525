#pragma once
// What counters, notices and rewards need of other parts of the game. Each owner sets its answer when it
// starts; until then the answers here hold.
#include <functional>
#include <optional>

#include "game/foundation/vocabulary.h"

namespace economy {

struct Owners {
  // The styling screen: closes its panels about a locked item.
  std::function<void()> closeLockedItems = [] {};  // open: styling

  // Whether the store can be opened. Whoever says no tells the player.
  std::function<bool()> canOpenStore = [] { return true; };

  // Gifts of the store that are ready after some time. The player goes to collect the one that was announced
  // last.
  // open: economy
  std::function<std::optional<MyGame::CurrencyType>()> claimGift = [] { return std::nullopt; };
  struct Gift {
    int amount = 0;
    double seconds = 0;  // until it is ready; below 0 since it was
  };
  // The next gift of a currency. None while the store is closed.
  // open: economy
  std::function<std::optional<Gift>(MyGame::CurrencyType)> nextGift = [](auto) { return std::nullopt; };
};
Owners& Ask();

}  // namespace economy
