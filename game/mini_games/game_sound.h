#pragma once
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

// A short sound of a mini-game, which may be missing. It obeys the player's switch.
inline void PlayGameSound(engine::SoundClip* clip) {
  if (clip && Saved::IsSoundOn) SoundManager::Instance().PlayOneShot(clip);
}
