#pragma once
// How many versus levels are open after so many single-player levels. The rule ships with the game; remote
// configuration may replace it, and the last one that was received is kept.
#include <climits>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct MilestoneData {
  int MilestoneLevel = 0;     // single-player levels played ...
  int LevelsUnlocked = kAll;  // ... open so many versus levels

  static constexpr int kAll = INT_MAX;  // for the last one, which needs no number
};
DESCRIBE(MilestoneData, MilestoneLevel, LevelsUnlocked)

struct MultiplayerUnlockConfiguration {
  MyGame::MultiplayerUnlockMode UnlockMode{};
  // What it costs to open all of them at once.
  MyGame::CurrencyType UnlockCurrencyType{};
  int UnlockCurrencyAmount = 0;
  bool ShouldShowFTUE = false;
  bool ShouldPlayEarnedSequentially = false;
  std::vector<MilestoneData> MultiplayerMilestones;  // with rising levels

  // Takes the kept rule, if there is one.
  bool Init();
  // Takes a rule as JSON; what it does not name stays.
  // One that is no JSON throws JsonError and changes nothing.
  void Load(const std::string& jsonData, bool updateCache);

  // The level count of the last milestone; 0 without milestones.
  int Threshold() const;
  bool IsFirstMilestone(int SPLevel) const;
  bool IsMilestone(int playedLevel) const;
  // The next milestone after a level count; 0 when there is none.
  int GetNextMilestoneLevel(int level) const;
  // The number of open versus levels.
  int GetUnlockedMilestoneLevels(int singlePlayerLevelsPlayed) const;

  // What the player knows already, in the settings store.
  static int UnlockedMPLevels();
  static void SetUnlockedMPLevels(int levels);
  static bool HasShownLevelEndFTUE();
  static void SetHasShownLevelEndFTUE(bool shown);
  static bool HasShownLevelSelectFTUE();
  static void SetHasShownLevelSelectFTUE(bool shown);
};
DESCRIBE(MultiplayerUnlockConfiguration, UnlockMode, UnlockCurrencyType, UnlockCurrencyAmount, ShouldShowFTUE,
         ShouldPlayEarnedSequentially, MultiplayerMilestones)
