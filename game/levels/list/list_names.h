#pragma once
#include "game/foundation/strings.h"
#include "game/foundation/vocabulary.h"

// What the list of a mode is called.
struct ListNames {
  const char* scene;
  const char *screen, *profileSource;  // in the reports

  static constexpr ListNames Of(GameMode mode) {
    using enum GameMode;
    switch (mode) {
      case SinglePlayer: return {Strings::SCENE_OFFLINE_EVENTS_LISTS, "style_diary", "sd_levelselect_screen"};
      case Multiplayer: return {Strings::SCENE_ONLINE_EVENTS_LISTS, "style_events", "se_levelselect_screen"};
      case SpecialEvents:
        return {Strings::SCENE_SPECIAL_EVENTS_LISTS, "special_events", "spl_events_levelselect_screen"};
      case SpecialChallenge:
        return {Strings::SCENE_SPECIAL_CHALLENGE_LISTS, "special_challenge", "sc_levelselect_screen"};
      default: return {Strings::SCENE_OFFLINE_EVENTS_LISTS, "", ""};
    }
  }
};
