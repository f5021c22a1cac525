#pragma once
// Which levels have ready-made looks, and what those are made of.
#include <string>
#include <vector>

#include "game/gamedata/look/ai_looks.h"

namespace Qorv::AIStylist {

// The looks of a play mode: the table "AIStylist_Config_<mode>". Of two entries for a level the first counts.
struct AIStylistConfig {
  GameMode gameMode = GameMode::SinglePlayer;
  std::vector<AIVideoInfos> aiVideoInfos;

  // A table that is missing or damaged is an error in the log, and changes nothing.
  void LoadConfigFromJson();

  // Null, empty or false for a level without an entry.
  const AIVideoInfos* GetVideoInfoForLevel(int levelNumber) const;
  std::string GetThemeForLevel(int levelNumber) const;
  std::string GetModelForLevel(int levelNumber) const;
  std::string GetBundleNameForLevel(int levelNumber) const;
  std::vector<AILevelInfos> GetLevelInfosForLevel(int levelNumber) const;
  bool HasContentForLevel(int levelNumber) const { return !GetLevelInfosForLevel(levelNumber).empty(); }
  const AILevelInfos* GetLookInfoByName(int levelNumber, const std::string& lookName) const;
  std::vector<std::string> GetItemsForLook(int levelNumber, const std::string& lookName) const;
  std::vector<std::vector<std::string>> GetAllLookItemsForLevel(int levelNumber) const;

  // The other levels of a level's theme that have looks: upwards from it, and round to the lowest.
  std::vector<const AIVideoInfos*> GetSameThemeLevels(int currentLevel) const;
  // The first look of any level that holds an item, in whatever letter case; empty for none.
  std::string LookWith(const std::string& item) const;
};
DESCRIBE(AIStylistConfig, gameMode, aiVideoInfos)

// Holds both tables for the whole run, and knows which is in force: at first that of the duels.
class AIStylistConfigManager {
 public:
  static AIStylistConfigManager& Instance();

  // Every mode but single player has the table of the duels.
  void LoadConfig(GameMode gameMode);
  const AIStylistConfig& CurrentConfig() const { return *currentConfig; }
  // Levels of one theme and model share their bundle and videos: those of the last of them. Null for none.
  const AIVideoInfos* GetVideoInfo(const std::string& theme, const std::string& model) const;

  // Only against an opponent. In an event or a challenge the answer is that for the chosen level, whatever is asked.
  bool HasAIContentForLevel(int levelNumber) const;
  bool HasAIContentForCurrentLevel() const { return HasAIContentForLevel(GetCurrentLevelNumber()); }
  // The number under which the chosen level's looks are listed: that of the regular level that it is made of.
  static int GetCurrentLevelNumber();

  AIStylistConfig singlePlayerConfig{GameMode::SinglePlayer}, multiPlayerConfig{GameMode::Multiplayer};

 private:
  AIStylistConfigManager();
  const AIStylistConfig* currentConfig = &multiPlayerConfig;
};

}  // namespace Qorv::AIStylist
