#pragma once
// Which new items the player has seen, as the saved game data keeps it.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct FreshArrivalProgressionData {
  struct NewTagItems {
    MyGame::Category category = MyGame::Category::Dress;
    std::vector<std::string> items;  // ids whose "new" mark was seen
  };
  bool newPopupShown = false;           // from the styling screen
  bool existingUserPopupShown = false;  // from the home screen
  std::vector<NewTagItems> newTagsItemsList;
};
using NewTagItems = FreshArrivalProgressionData::NewTagItems;
DESCRIBE(NewTagItems, category, items)
DESCRIBE(FreshArrivalProgressionData, newPopupShown, existingUserPopupShown, newTagsItemsList)
