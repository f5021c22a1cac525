#pragma once
// How many levels the modes have, how many the player has played, and of which kind the running one is.
#include "game/foundation/vocabulary.h"

struct LevelRules {
  static int GetMaxLevel(GameMode mode);
  // The same for lists: the design mode's levels do not end.
  static int GetMaxLevelForHiding(GameMode mode);
  static bool IsLevelVisibleInMode(GameMode mode, int levelIndex);

  // Levels played in a mode, with or without those that were played again.
  static int GetTotalPlayedLevelInMode(GameMode mode);
  static int GetUniqueLevelsPlayedInMode(GameMode mode);
  // Whether the running level is played against an opponent, or alone.
  static bool isMultiPlayerGameplay();
  static bool isSinglePlayerGameplay();
};
