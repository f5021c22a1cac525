#pragma once
// All that results have to do with special events and special challenges, whose levels come in chapters.
#include "game/foundation/vocabulary.h"

// The chapter of the running level.
struct Chapter {
  bool isAllPlayed = false;
  bool hasMegaStars = false;  // as many as its largest reward asks for
  bool hasGift = false;       // after its last level, a reward waits among the levels

  static bool IsMode(GameMode mode) {
    return mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  }
  static Chapter Current();

  // The level was played once more; one that was finished is the last played.
  static void CountLevel(bool isFinished);
  // Keeps the level's best stars, and tells its list how many to celebrate.
  static void StoreStars(int stars, bool hasBeatenOpponent);
  // The next level is being entered from a result.
  static void MoveOn();
};

// The special events as a whole, seen from the result of any level.
struct SpecialEventsState {
  bool isAvailable = false;
  bool isEarned = false;  // enough levels were played to open them
  bool isCurrentRunning = false, isFirstRunning = false;
  bool isBetweenEvents = false;  // one has ended, the next has not begun, and no reward waits

  static SpecialEventsState Current();
};
