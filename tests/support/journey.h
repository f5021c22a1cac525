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

// Taps the tile of the home screen that bears this text.
void TapTile(engine::Playtest& game, const std::string& nameKey);
// From the home screen to a list of levels, past the mentor's welcome. A level's row there is named by its
// position: Tap("0").
void OpenTheDiary(engine::Playtest& game);
void OpenTheEvents(engine::Playtest& game);
// Scrolls a list until a row can be tapped.
void ScrollToLevel(engine::Playtest& game, int position);
// Waits for the card that introduces a level, reads a new player's tips and starts the level.
void PassTheCard(engine::Playtest& game);
// From the home screen through the diary into the styling screen of a level that is open.
void EnterLevel(engine::Playtest& game, int position = 0);

// Plays a run of the game in a process of its own, on this data folder; the process is killed when the steps
// are over. Call it before the test has a Playtest; `Places::Use(folder)` then finds what the run has left.
void InAnEarlierRun(const std::string& folder, const std::function<void(engine::Playtest&)>& steps);

// Sits through the video that was just asked for, and closes it.
void WatchTheVideo(engine::Playtest& game);

}  // namespace journey
