#pragma once
// Into a level and through it, by touch.
//
//   Playtest game;
//   styling::OpenLevel(game, 0);
//   styling::PlayToTheEnd(game);          // now at "ScoreScene"
#include <initializer_list>
#include <string>

#include "engine/testing/playtest.h"
#include "game/foundation/vocabulary.h"

namespace styling {

// Taps the first of these that can be tapped.
bool TapAny(engine::Playtest& game, std::initializer_list<const char*> names);

// The position of the first level of a mode that has a canvas, or is of a type.
int LevelWith(MyGame::Category canvas, GameMode mode = GameMode::SinglePlayer);
int LevelOf(MyGame::LevelType type, GameMode mode = GameMode::SinglePlayer);

// A player who has come far, on the home screen. The others call it when the game has not begun yet.
void Arrive(engine::Playtest& game);
// Starts a level as its row in the list does, passes what comes before it, and waits until it can be played.
// A level against the clock then still waits for the tap that starts its time.
void OpenLevel(engine::Playtest& game, int position, GameMode mode = GameMode::SinglePlayer);

// Waits for what the mentor has to say about the open canvas, and closes it.
void DismissTips(engine::Playtest& game);
// Brings the side panel back if it is away, and taps a tab.
void OpenCanvas(engine::Playtest& game, MyGame::Category canvas);
// Taps an item of the open tray, counted from 0, and answers its id.
std::string TapCard(engine::Playtest& game, int card = 0);
// An item on every canvas, with "Next" between them, until "Done" shows.
void DressEveryCanvas(engine::Playtest& game);
// From there through the steps of companion and filter to the preview.
void OpenPreview(engine::Playtest& game);
// From the preview to the scene after the level; through the finale, where there is one.
void Submit(engine::Playtest& game);
// All three.
void PlayToTheEnd(engine::Playtest& game);

}  // namespace styling
