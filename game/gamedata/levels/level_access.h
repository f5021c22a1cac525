#pragma once
// Which levels of the style diary and of the style events can be played. Every list of them asks here.
#include "game/foundation/vocabulary.h"

struct LevelAccess {
  // By the place in the mode's order. All modes but the style events go by the diary.
  static bool IsOpen(GameMode mode, int position);
  // Of the levels that are open from the start, only the last has to be played: the others count as played. Events
  // and challenges have none.
  static void PassOver(GameMode mode, int position);
};
