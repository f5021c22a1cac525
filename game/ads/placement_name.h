#pragma once
// The names under which interstitials are reported.
#include <string>

#include "game/foundation/vocabulary.h"

// Where the player is when an interstitial is due.
struct AdBreak {
  std::string buttonName;  // what the player pressed
  bool isMiniGame = false;
  std::string miniGame;                        // the one that asked last
  std::string spotTheDifference, wordConnect;  // the placements that the screens of these two chose
  GameMode mode = GameMode::NONE;
  bool isTreatEvent = false;  // the special event is of the treat kind
  bool isStyling = false;     // the styling screen is open
};
std::string InterstitialPlacement(const AdBreak& now);
