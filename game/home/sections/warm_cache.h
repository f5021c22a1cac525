#pragma once
// Loads what the home page and the largest screens behind it are made of, while the player still looks at the screen
// before it.
#include "engine/object/component.h"

namespace Qorv {

struct HomeScreenWarmCache {
  // Once in a run. The host's routine does the work: when its screen goes, the rest is left to the home page.
  static void BeginWarm(engine::Component* host);
  static bool IsWarmed();
};

}  // namespace Qorv
