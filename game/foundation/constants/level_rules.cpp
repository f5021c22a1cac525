/*
 * Answers questions about levels by mode, from three places: the counted tables, the saved
 * progress and running level, and the LevelSource of the two special modes. PlayedIn and
 * IsRunningLevel hold the choice by mode, and the public functions pass them a pointer to the
 * LevelSource method to ask.
 */
#include "game/foundation/constants/level_rules.h"

#include "engine/resources/resources.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"

// The rows of the tables of levels, counted by the content build.
struct LevelCounts {
  // singlePlayer is also the limit of each mode that GetMaxLevelForHiding does not name.
  int singlePlayer = 0, versus = 0;
};
DESCRIBE(LevelCounts, singlePlayer, versus)

namespace {

const LevelCounts& Counts() {
  // Looked up on the first call and kept by reference for the rest of the run.
  static const LevelCounts& counts = engine::Resources::Table<LevelCounts>("LevelCounts");
  return counts;
}

// count matters only for the two special modes. The others return one figure, whichever method is
// passed.
int PlayedIn(GameMode mode, int (LevelSource::*count)() const) {
  switch (mode) {
    case GameMode::SinglePlayer: return Saved::LevelsPlayed;
    case GameMode::Multiplayer: return Saved::MultiPlayerLevelsPlayed;
    case GameMode::MakeYourDress: return CurrentLevel::id;
    case GameMode::SpecialEvents:
    case GameMode::SpecialChallenge: {
      const LevelSource* source = LevelSource::Of(mode);
      // Without a source, nothing counts as played.
      return source ? (source->*count)() : 0;
    }
    default: return Saved::OfflineLevelPlayedCount;
  }
}

// Asks the owner of the special modes; the regular ones answer by themselves.
bool IsRunningLevel(GameMode ownMode, bool (LevelSource::*isKind)(int) const) {
  if (CurrentLevel::mode == ownMode) return true;
  bool event = CurrentLevel::mode == GameMode::SpecialEvents;
  if (!event && CurrentLevel::mode != GameMode::SpecialChallenge) return false;
  const LevelSource* source = LevelSource::Of(CurrentLevel::mode);
  // Each special mode keeps its current level's id in its own field, so the id must match the
  // mode.
  return source && (source->*isKind)(event ? GameDatas::SpecialEventID : GameDatas::SpecialChallengeID);
}

}  // namespace

int LevelRules::GetMaxLevel(GameMode mode) {
  // One past the running level, so there is always a next one: id 7 gives 8.
  return mode == GameMode::MakeYourDress ? CurrentLevel::id + 1 : GetMaxLevelForHiding(mode);
}

int LevelRules::GetMaxLevelForHiding(GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return Counts().versus;
    case GameMode::SpecialEvents: return Tunables::SPECIAL_EVENT_MAX_LEVEL;
    case GameMode::SpecialChallenge: return Tunables::SPECIAL_CHALLENGE_MAX_LEVEL;
    default: return Counts().singlePlayer;
  }
}

bool LevelRules::IsLevelVisibleInMode(GameMode mode, int levelIndex) {
  if (levelIndex < 0) return false;
  bool limited = mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer;
  // The index starts at 0: with 50 levels, 49 is visible and 50 is not. Other modes have no upper
  // limit here.
  return !limited || levelIndex < GetMaxLevelForHiding(mode);
}

int LevelRules::GetTotalPlayedLevelInMode(GameMode mode) {
  return PlayedIn(mode, &LevelSource::TotalLevelsPlayed);
}
int LevelRules::GetUniqueLevelsPlayedInMode(GameMode mode) {
  return PlayedIn(mode, &LevelSource::TotalUniqueLevelsPlayed);
}

bool LevelRules::isMultiPlayerGameplay() {
  return IsRunningLevel(GameMode::Multiplayer, &LevelSource::IsMultiplayerGame);
}
bool LevelRules::isSinglePlayerGameplay() {
  return IsRunningLevel(GameMode::SinglePlayer, &LevelSource::IsLevelSinglePlayer);
}
