#pragma once
// What the profile says about the levels that were played.
#include <span>
#include <string>

#include "game/foundation/vocabulary.h"

struct PlayedLevels {
  int count = 0;
  float mean = 0;  // of their best scores, 0 to 10

  // A level without a score above 0 was not played.
  static PlayedLevels Of(std::span<const float> bestScores);
  // Of single player or versus, from the saved looks.
  static PlayedLevels In(GameMode mode);

  // Halves go to the even neighbour.
  int Average() const;
};

// "3/7"; a dash before the first win.
std::string WinsText(int wins, int duels);
