#pragma once
// What items are worth, and how much a level asks for. Single player, versus and special events each have one
// such configuration.
#include <array>
#include <map>
#include <string>
#include <unordered_map>
#include <utility>

#include "engine/core/describe.h"

namespace QorvPlugin {

// Both ends belong to it.
struct RangeClass {
  int min = 0, max = 0;
};
DESCRIBE(RangeClass, min, max)

struct ScoreData {
  RangeClass topScoreTarget;    // points that an item should bring, in the first and the last level of ...
  RangeClass levelNumberRange;  // ... these
  RangeClass freeItemScoreRange, relevantUnlockedItemScoreRange, relevantLockedItemScoreRange;
  RangeClass lockedItemScoreRange, hotItemScoreRange, perfectItemScoreRange;
  int CapForMaxItem = 9;  // more items than these only add points

  // Points that an item should bring in a level; at least 1.
  int Target(int levelNumber) const;
};
DESCRIBE(ScoreData, topScoreTarget, levelNumberRange, freeItemScoreRange, relevantUnlockedItemScoreRange,
         relevantLockedItemScoreRange, lockedItemScoreRange, hotItemScoreRange, perfectItemScoreRange,
         CapForMaxItem)

class Scoring {
 public:
  static constexpr const char* DEBUG_TAG = "[SCORING:]";
  static constexpr const char *AssetPath_SP = "Configs/ScoringSP", *AssetPath_MP = "Configs/ScoringMP",
                              *AssetPath_SE = "Configs/ScoringSE";
  static constexpr const char *REMOTE_SCORE_DATA_SP = "remote_score_data_sp",
                              *REMOTE_SCORE_DATA_MP = "remote_score_data_mp",
                              *REMOTE_SCORE_DATA_SE = "remote_score_data_se";

  enum class ItemType { NONE, FREE, LOCKED, HOT, PERFECT, RELEVANTUNLOCKED, RELEVANTLOCKED };
  // How many items of each type a look has.
  class Counts {
   public:
    int& operator[](ItemType type) { return counts_[static_cast<std::size_t>(type)]; }
    int operator[](ItemType type) const { return counts_[static_cast<std::size_t>(type)]; }

   private:
    std::array<int, 7> counts_{};
  };

  ScoreData scoreData;

  // From 0 to topScoreTarget.max, for a look that should have so many items. The points of each type are drawn
  // once in a level, for the player's look and for the opponent's: so no further item ever takes some away.
  float GetScore(int levelNumber, int levelItems, const Counts& items, bool isOpponent = false);
  // The same out of a hundred, in a level with a multiplier. There is always something.
  static float OutOfHundred(float score, float multiplier);
  int GetRandomRange(ItemType itemType) const;
  // The points that are shown for an item: drawn once in a level, whoever asks.
  int GetScorePerItem(const std::string& itemName, ItemType itemType);
  // A level begins.
  void InitScoring();

  // Replaces the data as a whole. A text that is empty changes nothing; nor does one that cannot score a look,
  // which is an error in the log.
  void OnRemoteConfigFetched(const std::string& text);

 private:
  std::unordered_map<std::string, int> cachedScreList;
  std::map<std::pair<ItemType, bool>, int> pointsOfTypes_;  // true: in the opponent's look
};
DESCRIBE(Scoring, scoreData)
DESCRIBE_ENUM(Scoring::ItemType, NONE, FREE, LOCKED, HOT, PERFECT, RELEVANTUNLOCKED, RELEVANTLOCKED)

}  // namespace QorvPlugin
