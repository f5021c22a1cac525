#pragma once
// What the way to the home screen needs of modes and rewards that belong to others. Each owner sets its
// answer when it starts; until then the answers here hold.
#include <functional>
#include <string>

#include "game/foundation/vocabulary.h"

namespace home {

struct Owners {
  // --- Modes. An empty one is not there yet ---
  std::function<void()> openCatalogue;  // open: catalog_system
};
Owners& Ask();

}  // namespace home
