#pragma once
// The player's way through the levels. Each change is saved.
#include "game/spot_the_difference/levels/levels_config.h"

namespace QorvPlugin::STD {

// That is played next, counted from 1.
int CurrentLevel();
// After the last level comes the first.
void CompleteLevel(int totalInitialLevels);
void ResetLevel(int level);
// With new levels, a player who had played them all has not any more.
void UpdateTotalLevels(int levelCount);

}  // namespace QorvPlugin::STD
