#pragma once
#include "game/persistence/saved_properties.h"
#include "game/services/sound/sound_manager.h"

// A short sound of a mini-game, which may be missing. It obeys the player's switch.
inline void PlayGameSound(engine::SoundClip* clip) {
  if (clip && SavedProperties::IsSoundOn) SoundManager::Instance().PlayOneShot(clip);
}
