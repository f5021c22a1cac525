#pragma once
// What a submitted look changes: the scores of a duel, the player's progress, and the counters behind the
// achievements. No scene is needed for any of it.
#include <string>

class EventInfo;

struct DuelScores {
  float player = 0, opponent = 0;  // 0 to 100
  bool operator==(const DuelScores&) const = default;
};

struct HandOver {
  // Whole numbers, and never the same number of stars: the opponent gives way as far as she can.
  static DuelScores Settle(DuelScores drawn);
  // Counts the running level as played, and completes its record with so many stars.
  static void CountPlayed(EventInfo& record, int stars);
  // The same with the scores that it has. The stars of its chapter and its reward are saved in the same step,
  // although only the result shows them: the reward waits in the records until then.
  static void Complete(EventInfo& record);
  // Counts the look, and reports the achievements that are reached with it.
  static void CheckForAchievement(const std::string& eventType, const std::string& eventName);
};
