/*
 * Keeps the player's place in the saved player record, and saves after a change.
 */
#include "game/spot_the_difference/levels/progression.h"

#include <algorithm>
#include <utility>

#include "game/persistence/player/qorv_player_state.h"

namespace QorvPlugin::STD {

static Progression& Saved() { return SavedRecords::PlayerState().spotTheDifferenceProgress; }

int CurrentLevel() { return Saved().currentLevel; }

void CompleteLevel(int totalInitialLevels) {
  // Of 20 levels, finishing the last makes 21, so the record starts again at 1 with maxLevel 20.
  if (++Saved().currentLevel > totalInitialLevels)
    Saved() = {.currentLevel = 1, .maxLevel = totalInitialLevels, .allLevelPlayed = true};
  QorvPlayerState::Save(false);
}

void ResetLevel(int level) {
  level = std::max(level, 1);
  if (std::exchange(Saved().currentLevel, level) != level) QorvPlayerState::Save(false);
}

void UpdateTotalLevels(int levelCount) {
  // maxLevel is the level count when the last full round ended.
  if (!Saved().allLevelPlayed || Saved().maxLevel >= levelCount) return;
  Saved().allLevelPlayed = false;
  QorvPlayerState::Save(false);
}

}  // namespace QorvPlugin::STD
