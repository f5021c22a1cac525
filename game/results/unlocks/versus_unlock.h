#pragma once
// The versus levels that a single-player level has opened.
#include <optional>
#include <string>

#include "game/foundation/levels/multiplayer_unlock.h"

struct VersusUnlock {
  enum class Kind { First, More, All };
  Kind kind = Kind::First;
  int before = 0, after = 0;  // open levels

  // None unless so many played levels are a milestone that opens more than there are.
  static std::optional<VersusUnlock> At(const MultiplayerUnlockConfiguration& rule, int played, int open,
                                        int allLevels);

  // For the reports: the first new level and how many, "4_2".
  std::string SplitUp() const;
  // What the player reads.
  std::string Text() const;
};
