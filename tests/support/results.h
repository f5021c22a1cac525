#pragma once
// Around a level, by touch: the search for an opponent before it, and the result after it.
#include "engine/testing/playtest.h"

namespace results {

// Waits until a rival is found, starts the level and reads the tip about its clock.
void PassTheSearch(engine::Playtest& game);
// Until the loading screen has gone.
void WaitForTheLevel(engine::Playtest& game);

// Sits through the reveal, claims, and waits for the end page. Answers the coins that the button promised.
int Claim(engine::Playtest& game);
// The same after the diary's first level, whose styling is cut short.
void FinishALevel(engine::Playtest& game);
// Declines what the button asks on its way.
void TapNext(engine::Playtest& game);

}  // namespace results
