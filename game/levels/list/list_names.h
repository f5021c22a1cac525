#pragma once
#include "game/foundation/vocabulary.h"

// What the list of a mode is called in the reports.
struct ListNames {
  const char *screen, *profileSource;

  static constexpr ListNames Of(GameMode mode) {
    using enum GameMode;
    switch (mode) {
      case SinglePlayer: return {"style_diary", "sd_levelselect_screen"};
      case Multiplayer: return {"style_events", "se_levelselect_screen"};
      case SpecialEvents: return {"special_events", "spl_events_levelselect_screen"};
      case SpecialChallenge: return {"special_challenge", "sc_levelselect_screen"};
      default: return {"", ""};
    }
  }
};
