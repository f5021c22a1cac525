#pragma once
// Through the chapters of a timed mode, by touch.
#include <string>

#include "engine/testing/playtest.h"

namespace chapters {

// Waits for a scene, and until its panels have come to rest.
void Reach(engine::Playtest& game, const std::string& scene);
// Scrolls the open list until something in it can be tapped, and taps it.
void TapInList(engine::Playtest& game, const std::string& name);
// From the tap on a level to the end page of its result, alone or against a rival.
void PlayLevel(engine::Playtest& game);
// The same with the styling cut short: the look gets this score, of 100.
void FinishLevel(engine::Playtest& game, float score);

// The remote configuration will hold this value beside those that ship. Call it before the game starts.
void Configure(const std::string& key, const std::string& value);

}  // namespace chapters
