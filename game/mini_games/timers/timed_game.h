#pragma once
// The two games that are played once in a while, the wheel and the scratch card: their names, and where the
// player stands with their reward.
#include <string_view>

#include "engine/time/date_time.h"

struct TimedGame {
  enum class State {
    None,        // nothing is won yet
    X_1,         // a reward is shown
    X_2,         // only in older records
    Play_Again,  // collected; a video brings one more round
    Next         // collected; no more rounds until the wait is over
  };

  const char *key, *scene;
  const char *unlockKey, *intervalKey;               // settings
  const char *skipVideo, *againVideo, *doubleVideo;  // placements

  State (*GetState)();
  void (*SetState)(State);
  bool& (*PlayAgainClicked)();  // the extra round of this wait is used

  // The wait between two rounds, in seconds.
  int Interval() const;
  engine::DateTime WaitEnds() const;
  // A wait holds only a player who has had a reward: a video that calls it off leaves the state at None.
  bool IsLocked() const;
  // Lets the wait have begun so many seconds ago.
  void SetUnlockTimeWithOffset(int offset) const;
  // The video for something in this game has paid.
  void ReportVideo(const char* placement, int coins = 0, int diamonds = 0) const;

  static const TimedGame spinWheel, scratchCard;
  // False for a game that is played at any time.
  static bool IsLocked(std::string_view key);
};
