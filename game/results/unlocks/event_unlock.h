#pragma once
// The special events open by levels played, and the result screen is the first to know.
#include "game/results/routing/routes.h"

// What there is to tell after a level of a mode. It reports an unlock that no popup will announce.
EventNews CheckSpecialEventsUnlockStatus(const SpecialEventsState& events, GameMode mode);

// They are earned and on, and the player has not been told.
bool AreSpecialEventsNew(const SpecialEventsState& events, GameMode mode);

// Once for each player.
void ReportSpecialEventsUnlocked();
