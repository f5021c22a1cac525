#pragma once
// The player's progress with each item: videos watched toward it, and whether it is unlocked.
#include <vector>

#include "game/foundation/vocabulary.h"

struct TableProgression {
  struct ProgressionData {
    int itemId = 0;          // item number within its category
    int totalVideo = 0;      // videos watched toward unlocking it
    int totalVideo_RV = 0;   // of these, rewarded videos
    int totalVideo_IRV = 0;  // of these, interstitials
    bool isUnlocked = false;
    bool isDiscountApplied = false;
    int mydFreeItemCount = 0;  // free uses in design mode
  };
  struct TableData {
    MyGame::Category itemType = MyGame::Category::Dress;
    std::vector<ProgressionData> itemDatas;
  };
  std::vector<TableData> tableDatas;
};
using ProgressionData = TableProgression::ProgressionData;
using TableData = TableProgression::TableData;
DESCRIBE(ProgressionData, itemId, totalVideo, totalVideo_RV, totalVideo_IRV, isUnlocked, isDiscountApplied,
         mydFreeItemCount)
DESCRIBE(TableData, itemType, itemDatas)
DESCRIBE(TableProgression, tableDatas)
