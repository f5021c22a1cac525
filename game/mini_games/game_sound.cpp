/*
 * Plays a clip once, unless it is null or sound is off.
 */
#include "game/mini_games/game_sound.h"

#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

void PlayGameSound(engine::SoundClip* clip) {
  if (clip && Saved::IsSoundOn) SoundManager::Instance().PlayOneShot(clip);
}
