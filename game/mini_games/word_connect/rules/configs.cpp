/*
 * Looks up the reward and the background of a level in tables, and lets a table from the server
 * replace the rewards.
 */
#include "game/mini_games/word_connect/rules/configs.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"

namespace QorvPlugin::WordConnect {

int RewardConfig::GetReward(int levelNumber) const {
  // Both ends of a range belong to it, and where ranges overlap the earlier row wins. A negative
  // amount pays 0.
  for (const auto& [range, amount] : list)
    if (levelNumber >= range.x && levelNumber <= range.y) return std::max(amount, 0);
  return 0;
}

void RewardConfig::JsonToSO(const std::string& json) {
  try {
    // Read into a separate object first, so a failure halfway leaves the present table whole.
    if (auto remote = engine::FromJson<RewardConfig>(json); !remote.list.empty()) *this = remote;
    else engine::LogError("wordconnect_rewards has no list");
  } catch (const std::exception& fault) {
    engine::LogError("wordconnect_rewards cannot be read: {}", fault.what());
  }
}

engine::Sprite* BackgroundConfig::GetBackgroundSprite(int levelNumber) const {
  if (backgroundSprites.empty()) {
    engine::LogError("BackgroundConfig: No background sprites assigned.");
    return nullptr;
  }
  // At a frequency of 3, levels 1 to 3 take the first sprite and 4 to 6 the second, starting over
  // after the last. A frequency of 0 or less keeps the first.
  const int turn =
      backgroundChangeFrequencyPerLevel > 0 ? (levelNumber - 1) / backgroundChangeFrequencyPerLevel : 0;
  return engine::Resources::Get<engine::Sprite>(backgroundSprites[turn % backgroundSprites.size()]);
}

}  // namespace QorvPlugin::WordConnect
