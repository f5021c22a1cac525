#pragma once
// The ways that tests share, all by touch and from the real first scene.
//
//   Playtest game;
//   journey::PlayFirstRun(game);
#include <functional>
#include <string>

#include "engine/testing/playtest.h"

namespace journey {

// The scene below all others.
bool IsAt(const std::string& scene);

// From the intro of a first run to the home screen.
void AcceptTheTerms(engine::Playtest& game);
// From an empty folder to a home screen on which nothing waits any more.
void PlayFirstRun(engine::Playtest& game);
// The first run, and then the saved state of a player who has come so far that every mode is open.
void BecomeAdvanced(engine::Playtest& game);
// Any later start, up to the home screen.
void StartAgain(engine::Playtest& game);

// Plays a run of the game in a process of its own, on this data folder; the process is killed when the steps
// are over. Call it before the test has a Playtest; `Places::Use(folder)` then finds what the run has left.
void InAnEarlierRun(const std::string& folder, const std::function<void(engine::Playtest&)>& steps);

// Sits through the video that was just asked for, and closes it.
void WatchTheVideo(engine::Playtest& game);

}  // namespace journey
