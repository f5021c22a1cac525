#pragma once
// Event 70 had 28 levels in version 12.8, and its looks were saved under their places there.
#include <vector>

#include "game/persistence/records/progress/special_events.h"
#include "game/timed_modes/content/levels_data.h"

// Moves its finished looks to the levels that are made of the same regular ones now, and drops the others.
// Once for a record, and once for a device.
void RemapVuvudorEdade70InfosFromLive12_8Slots(SpecialEventProgression& record,
                                               const std::vector<TimedModes::ChapterLevel>& levels);
