#pragma once
// Who knows the levels of a play mode. The level tables answer for single player and versus; special events,
// special challenges and the design mode each register their handler while it exists.
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;
class EventsContestScriptableObject;
class OutfitDatas;
class Table;
struct AssetBundleLevelInfoData;
struct LockedItemCategory;
namespace engine {
class Sprite;
}

class LevelSource {
 public:
  virtual ~LevelSource() = default;

  // The theme, and its name as the level's table writes it.
  virtual MyGame::SubCategory GetSubCategory(int) const { return MyGame::SubCategory::Modern; }
  virtual std::string EventType(int) const { return {}; }
  virtual MyGame::LevelType GetLevelType(int) const { return MyGame::LevelType::None; }
  virtual bool IsMultiplayerGame(int) const { return false; }
  virtual bool IsLevelSinglePlayer(int) const { return false; }
  // The regular level that a level of this mode is made of; the level itself when it has content of its own.
  virtual int GetActualLevelNumber(int level) const { return level; }
  // The price of an item that only this mode has; null when it has none.
  virtual const LockedItemCategory* GetItemCost(MyGame::Category, const std::string&) const {
    return nullptr;
  }
  // The mode's own levels and layouts; null where it has none.
  virtual EventsContestScriptableObject* Levels() const { return nullptr; }
  virtual OutfitDatas* GetOutfitData(MyGame::Category) const { return nullptr; }
  virtual std::vector<int> GetLevelOrder() const { return {}; }
  // The items that a level favours, by "Hot", "Perfect" or "Relevant".
  virtual std::vector<std::string> GetTaggedItemsForLevel(int, const std::string& /*tag*/) const {
    return {};
  }
  virtual float GetCoinMultiplier(int) const { return 1; }
  // By the number of the level, its id + 1; null when the level needs no content.
  virtual const AssetBundleLevelInfoData* GetAssetBundleLevelInfo(int) const { return nullptr; }
  // The looks of the opponents, and the make-over look, as item ids.
  virtual std::vector<std::vector<std::string>> GetBotScoresList(int) const { return {}; }
  virtual std::vector<std::string> GetMakeOverLook(int) const { return {}; }
  // The code of the customer, and the seconds of a level against the clock.
  virtual std::string ModelId(int) const { return {}; }
  virtual int GetRudeDizaTimer(int) const { return 45; }
  // The player's look of a level. When there is none, null or a new one.
  virtual std::shared_ptr<EventInfo> GetEventInfo(int, bool /*returnNull*/) { return nullptr; }
  // Items that only this mode has; null for none.
  virtual std::vector<Table>* GetSourceTable(MyGame::Category) { return nullptr; }
  // The ids of the items that a level lets the player choose from; null when all are allowed.
  virtual const std::vector<std::string>* GetOutfitFilter(int, MyGame::Category) const { return nullptr; }
  // What can be dressed, where no table of levels says so.
  virtual std::vector<MyGame::Category> GetItemCategory() const { return {}; }
  // Fits the player's progress to the events that are on: it may come from another version or device.
  virtual void CheckAndReset() {}
  // A header picture of its own; null when the level has that of its regular level.
  virtual engine::Sprite* GetEventHeader(int) const { return nullptr; }
  // The poster of a level without wishes; null when it has none of its own.
  virtual engine::Sprite* GetEventHeaderInfo(int) const { return nullptr; }
  // The keys of its name and description, where they go by its chapter.
  virtual std::string LevelNameKey(int) const { return {}; }
  virtual std::string LevelDescriptionKey(int) const { return {}; }
  // What the customer says, in order.
  virtual std::vector<std::string> GetCustomerRequests(int) const { return {}; }

  // Levels played over all events of the mode, with and without those played again.
  virtual int TotalLevelsPlayed() const { return 0; }
  virtual int TotalUniqueLevelsPlayed() const { return 0; }
  // The variant of the selected event; None when none is selected.
  virtual SE_EVENT_TYPE GetSelectedEventType() const { return SE_EVENT_TYPE::None; }

  // Null while nobody answers for the mode.
  static LevelSource* Of(GameMode mode);
  static void Set(GameMode mode, LevelSource* source);
};

// The level that is running or was chosen last. The game state keeps it up to date.
struct CurrentLevel {
  static inline GameMode mode = GameMode::NONE;
  static inline int id = 0;        // in its mode
  static inline int position = 0;  // 0-based, in the order of its mode

  // On the way to a mode: of another one, no level is chosen yet.
  static void Enter(GameMode next) {
    if (std::exchange(mode, next) != next) position = 0;
  }
  static MyGame::LevelType Type();
  static MyGame::SubCategory Theme();
};
