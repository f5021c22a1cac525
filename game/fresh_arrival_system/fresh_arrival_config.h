#pragma once
// The items that are new in this version, some of them for the season.
// The game manager loads them at the start, as `GameManager::freshArrivalConfig`.
#include <string>
#include <vector>

#include "game/persistence/records/progress/fresh_arrivals.h"

struct FreshArrivalItemInfo {
  std::string item;
  bool isSeasonal = false;
};
DESCRIBE(FreshArrivalItemInfo, item, isSeasonal)

struct FreshArrivalData {
  MyGame::Category category = MyGame::Category::Dress;
  std::vector<FreshArrivalItemInfo> freshArrivalItemInfos;
  // An item that is there already stays as it is.
  void AddOrUpdateItem(const std::string& item, bool seasonal);
};
DESCRIBE(FreshArrivalData, category, freshArrivalItemInfos)

class FreshArrivalConfig {
 public:
  static constexpr const char* ASSET_PATH = "FreshArrivalConfig";
  std::vector<FreshArrivalData> freshArrivalDatas;

  // Finds the levels that offer something of the season.
  void InitConfig();
  // Null for an item that is not new.
  const FreshArrivalItemInfo* GetFreshArrivalItem(const std::string& item, MyGame::Category category) const;
  bool IsFreshArrival(const std::string& item, MyGame::Category category) const {
    return GetFreshArrivalItem(item, category);
  }
  // The same of the loaded configuration, with the category that the item's name tells.
  static const FreshArrivalItemInfo* EntryOf(const std::string& item);
  static bool IsSeasonal(const std::string& item);
  // Every mode but versus is answered like single player. False for a level that there is not.
  bool LevelContainSeasonalItems(int levelIndex, GameMode mode) const;

 private:
  std::vector<bool> SeasonalLevels(GameMode mode) const;
  std::vector<bool> containSeasonalItems_SP, containSeasonalItems_MP;
};
DESCRIBE(FreshArrivalConfig, freshArrivalDatas)

// What the player has seen of them. It is kept with the next save of the game data.
struct FreshArrivalProgress {
  static FreshArrivalProgressionData& Data();
  static bool IsAlreadyChecked(const std::string& item, MyGame::Category category);
  static void UpdateNewTagItem(const std::string& item, MyGame::Category category);
  // The popup is shown to those who had the game before on the home screen, to the others in a level.
  static void UpdateFreshArrvialPopup(bool value, bool isExistingUser);
  // Marks the one as seen that is not meant for this player.
  static void InitUpdateFreshArrvialPopup(bool isFirstRun) { UpdateFreshArrvialPopup(true, isFirstRun); }
};
