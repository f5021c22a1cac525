#pragma once
// The resource "GameSounds": which clips the game plays for what.
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/services/sound/sound_manager.h"

struct GameSound {
  std::vector<std::string> soundClips;  // resources; at least one
  GameSoundType soundType{};
};
DESCRIBE(GameSound, soundClips, soundType)

struct GameSounds {
  static constexpr const char* ASSET_PATH = "GameSounds";
  std::vector<GameSound> sounds;
  std::string coinCollection, coinCollectCompletion, beep;
};
DESCRIBE(GameSounds, sounds, coinCollection, coinCollectCompletion, beep)
