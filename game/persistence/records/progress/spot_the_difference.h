#pragma once
#include "engine/core/describe.h"

namespace QorvPlugin::STD {

// How far the player is in spot the difference.
struct Progression {
  int currentLevel = 1;  // played next, counted from 1
  int maxLevel = 0;      // number of levels when the player last came past the end
  bool allLevelPlayed = false;
};
DESCRIBE(Progression, currentLevel, maxLevel, allLevelPlayed)

}  // namespace QorvPlugin::STD
