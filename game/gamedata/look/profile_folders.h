#pragma once
// Where the pictures of submitted looks are kept: one folder for each mode.
#include <string>

#include "engine/files/places.h"
#include "game/foundation/vocabulary.h"

inline std::string ProfileFolder(GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return "MultiPlayer";
    case GameMode::SpecialEvents: return "SpecialEvents";
    case GameMode::SpecialChallenge: return "SpecialChallenge";
    case GameMode::MakeYourDress: return "MakeYourDress";
    default: return "SinglePlayer";
  }
}

// With a slash at its end.
inline std::string ProfilePath(GameMode mode) {
  return engine::Places::Persistent() + "/Profile/" + ProfileFolder(mode) + "/";
}
