#pragma once
// What a level pays, and what is seen behind it.
#include <string>
#include <vector>

#include "engine/core/describe.h"

namespace engine {
class Sprite;
}

namespace QorvPlugin::WordConnect {

struct LevelRange {
  int x = 0, y = 0;  // the first and the last
};
DESCRIBE(LevelRange, x, y)

struct RewardMap {
  LevelRange levelRange;
  int rewardAmount = 0;
};
DESCRIBE(RewardMap, levelRange, rewardAmount)

struct RewardConfig {
  static constexpr const char* ASSET_PATH = "WordConnect/RewardConfig";
  std::vector<RewardMap> list;

  // Of the first row that holds the level; 0 when none does.
  int GetReward(int levelNumber) const;
  // Takes a table from the server. One that cannot be read, or is empty, changes nothing.
  void JsonToSO(const std::string& json);
};
DESCRIBE(RewardConfig, list)

struct BackgroundConfig {
  static constexpr const char* ASSET_PATH = "WordConnect/BackgroundConfig";
  int backgroundChangeFrequencyPerLevel = 3;
  std::vector<std::string> backgroundSprites;

  engine::Sprite* GetBackgroundSprite(int levelNumber) const;
};
DESCRIBE(BackgroundConfig, backgroundChangeFrequencyPerLevel, backgroundSprites)

}  // namespace QorvPlugin::WordConnect
