#pragma once
namespace engine {
class SoundClip;
}

// A short sound of a mini-game, which may be missing. It obeys the player's switch.
void PlayGameSound(engine::SoundClip* clip);
