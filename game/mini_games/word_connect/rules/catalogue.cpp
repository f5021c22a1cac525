/*
 * Numbers the levels through all packs and categories, finds the place of a number and loads the
 * level there. CreateCategoryLevelDatas must run before Find, since the ranges it compares are set
 * there.
 */
#include "game/mini_games/word_connect/rules/catalogue.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log.h"
#include "engine/resources/resources.h"

namespace QorvPlugin::WordConnect {

float CategoryInfo::Progress(int lastCompleted) const {
  // With levels 11 to 20, a last completed level of 15 gives 5 / 10; 3 is clamped to 10 and gives
  // 0, and 25 gives 1.
  const int done = std::clamp(lastCompleted, firstLevel - 1, LastLevel()) - (firstLevel - 1);
  return static_cast<float>(done) / static_cast<float>(std::max(1, Count()));
}

std::optional<LevelData> LevelPlace::Load() const {
  const std::string& path = categoryInfo->levelFiles[CategoryLevelNumber() - 1];
  // A missing text and a level that Parse refuses both end in an empty result, so no exception
  // leaves for these.
  try {
    if (const auto text = engine::Resources::Text(path)) return LevelData::Parse(*text);
    engine::LogError("Null level file in category: {} ({})", categoryInfo->displayName, path);
  } catch (const std::exception& fault) {
    engine::LogError("Error reading level file {}: {}", path, fault.what());
  }
  return std::nullopt;
}

void Catalogue::CreateCategoryLevelDatas() {
  levelCount = 0;
  for (PackInfo& pack : packInfos)
    for (CategoryInfo& category : pack.categoryInfos) {
      // Ranges follow each other without gaps: categories of 10 and 5 levels begin at 1 and 11. An
      // empty one ends before it begins, so Find passes over it.
      category.firstLevel = levelCount + 1;
      levelCount += category.Count();
    }
}

std::optional<LevelPlace> Catalogue::Find(int gameLevelNumber) const {
  for (const PackInfo& pack : packInfos)
    for (const CategoryInfo& category : pack.categoryInfos)
      if (gameLevelNumber >= category.firstLevel && gameLevelNumber <= category.LastLevel())
        return LevelPlace{&pack, &category, gameLevelNumber};
  return std::nullopt;
}

int CalculateGamePointsAwardedForLevel(const LevelData& level, int gameLevelNumber) {
  // The root is rounded before it is multiplied: 6 letters on level 10 give 6 * 3 = 18.
  return static_cast<int>(level.Letters.size()) *
         static_cast<int>(std::nearbyint(std::sqrt(gameLevelNumber)));
}

}  // namespace QorvPlugin::WordConnect
