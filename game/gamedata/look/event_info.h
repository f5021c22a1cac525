#pragma once
// A look: what a person wears in one level.
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/gamedata/look/pieces.h"

// Item numbers count from 1; 0 means no item, -1 unset. The saved form holds only the fields of the description below:
// after a restart a look is shown by its picture.
class EventInfo {
 public:
  int eventID = 0;             // the level it belongs to
  int multiplayerOfflineID = 0;
  MyGame::EventCategory type = MyGame::EventCategory::StyleDiary;
  MyGame::Category currentCat = MyGame::Category::Dress;  // the canvas that is open
  int Model_No = 0;
  bool isCracked = false;  // the level was completed
  float score = 0;         // the best, 0 to 100
  int MYDDress = 0;        // base dress of design mode
  std::vector<std::string> patternItemsInstanceIdsForMYDDressing;
  // Items of the categories that take several, in the order of putting on.
  std::vector<int> AccessoryToBeCleared, RudeDizafaceToBeCleared, JewelleryToBeCleared;
  std::vector<MYDCategoryItems> mydItemsList;
  std::int64_t crackedTime = 0;  // first completion, in seconds since 1970
};
DESCRIBE(EventInfo, eventID, multiplayerOfflineID, type, currentCat, Model_No, isCracked, score, MYDDress,
         patternItemsInstanceIdsForMYDDressing, AccessoryToBeCleared, RudeDizafaceToBeCleared, JewelleryToBeCleared,
         mydItemsList, crackedTime)
