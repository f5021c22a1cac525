#pragma once
// All levels in their order: packs of categories of levels. Levels are numbered from 1 through the whole game.
#include <optional>

#include "engine/core/describe.h"
#include "engine/core/values.h"
#include "game/mini_games/word_connect/rules/level_data.h"

namespace QorvPlugin::WordConnect {

struct CategoryInfo {
  std::string displayName;              // a text key
  std::vector<std::string> levelFiles;  // resources
  int firstLevel = 1;

  int Count() const { return static_cast<int>(levelFiles.size()); }
  int LastLevel() const { return firstLevel + Count() - 1; }
  // The share of its levels up to this one.
  float Progress(int lastCompleted) const;
};
DESCRIBE(CategoryInfo, displayName, levelFiles)

struct PackInfo {
  std::string packName;  // a text key
  std::string color;
  std::vector<CategoryInfo> categoryInfos;

  engine::Color Colour() const { return engine::Color::Parse(color).value_or(engine::Color{}); }
};
DESCRIBE(PackInfo, packName, color, categoryInfos)

// Where a level stands. It points into its catalogue.
struct LevelPlace {
  const PackInfo* packInfo = nullptr;
  const CategoryInfo* categoryInfo = nullptr;
  int GameLevelNumber = 0;

  int PackLevelNumber() const { return GameLevelNumber - packInfo->categoryInfos.front().firstLevel + 1; }
  int CategoryLevelNumber() const { return GameLevelNumber - categoryInfo->firstLevel + 1; }
  // None, with an error in the log, when its file is missing or cannot be played.
  std::optional<LevelData> Load() const;
};

struct Catalogue {
  std::vector<PackInfo> packInfos;
  int levelCount = 0;

  // Numbers the levels; once, after it was read.
  void CreateCategoryLevelDatas();
  std::optional<LevelPlace> Find(int gameLevelNumber) const;
};
DESCRIBE(Catalogue, packInfos)

// The letters of the wheel, times the root of the level's number.
int CalculateGamePointsAwardedForLevel(const LevelData& level, int gameLevelNumber);

}  // namespace QorvPlugin::WordConnect
