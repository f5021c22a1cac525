#pragma once
// Into design mode and through it, by touch.
#include <string>

#include "engine/testing/playtest.h"
#include "game/foundation/vocabulary.h"

class ControlledObjectBase;

namespace designing {

// From the home screen, through the first pages where they come, until a design can be worked on.
void Enter(engine::Playtest& game);
// Waits until the level that was just asked for can be worked on.
void AwaitLevel(engine::Playtest& game);

// Opens a canvas and taps one of its cards. Answers the piece that came with it; null for a dress.
ControlledObjectBase* Add(engine::Playtest& game, MyGame::Category canvas, int card = 0);
// The middle of a piece, in pixels of the screen.
glm::vec2 PlaceOf(const ControlledObjectBase& piece);

void OpenPreview(engine::Playtest& game);
// From there to the next, empty design.
void Submit(engine::Playtest& game);
// From a design level through the gallery into a design that was submitted.
void Reopen(engine::Playtest& game, int level);

}  // namespace designing
