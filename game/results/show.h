#pragma once
// Small moves that the screens of a result share.
#include "engine/audio/sound_clip.h"
#include "engine/object/object.h"
#include "engine/tween/tween.h"
#include "engine/ui/label.h"

namespace show {

// Counts from 0, evenly.
engine::Tween Tally(engine::Label* label, int to, float seconds);
// Shows an object, which grows from nothing with a little overshoot.
engine::Tween PopIn(engine::Object* object, float seconds);
// Lets an effect run from its beginning, also when it still runs.
void Replay(engine::Object* effect);
// The name of the running level, in the language of the player.
void LevelName(engine::Label* label);
// Silent while the player has switched sound off.
void Sound(engine::SoundClip* clip);

}  // namespace show
