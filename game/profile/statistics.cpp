/*
 * Counts the played levels and averages their best scores for the profile; In() gathers the scores
 * of a mode and leaves the arithmetic to Of().
 */
#include "game/profile/statistics.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <vector>

#include "game/foundation/constants/level_rules.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::EventCategory;

// `mean` holds the sum until the division: 8, 0 and 6 give a count of 2, a sum of 14 and a mean of
// 7. With nothing played both stay 0, and the check avoids dividing by zero.
PlayedLevels PlayedLevels::Of(std::span<const float> bestScores) {
  PlayedLevels played;
  for (float score : bestScores) {
    if (score <= 0) continue;
    ++played.count;
    played.mean += score;
  }
  if (played.count > 0) played.mean = std::min(played.mean / static_cast<float>(played.count), 10.0f);
  return played;
}

PlayedLevels PlayedLevels::In(GameMode mode) {
  // Any mode but versus reads the diary's looks.
  const EventCategory looks =
      mode == GameMode::Multiplayer ? EventCategory::OnlineContest : EventCategory::StyleDiary;
  std::vector<float> scores;
  for (int position = 0; position < LevelRules::GetMaxLevel(mode); ++position)
    if (const auto look =
            QorvPlayerState::GetEventInfo(looks, GameDataManager::GetLevelOrder(mode, position), true))
      scores.push_back(look->score);
  return Of(scores);
}

int PlayedLevels::Average() const { return static_cast<int>(std::lrint(mean)); }

// Wins are capped at the duels: 9 wins in 7 duels read "7/7".
std::string WinsText(int wins, int duels) {
  // Older records also counted what was won by playing again.
  return wins < 1 ? "-" : fmt::format("{}/{}", std::min(wins, duels), duels);
}
