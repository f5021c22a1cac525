#pragma once
// The player's progress with each item: videos watched toward it, and whether it is unlocked.
#include <deque>
#include <string>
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

    // Each adds to its count, or replaces it.
    void UpdateVideoCount(int count, bool overrideValue) { Update(totalVideo, count, overrideValue); }
    void UpdateVideoCountRV(int count, bool overrideValue) { Update(totalVideo_RV, count, overrideValue); }
    void UpdateVideoCountIRV(int count, bool overrideValue) { Update(totalVideo_IRV, count, overrideValue); }
    void UpdateMYDFreeItemCount(int count, bool overrideValue) {
      Update(mydFreeItemCount, count, overrideValue);
    }

   private:
    static void Update(int& value, int count, bool overrideValue) {
      value = overrideValue ? count : value + count;
    }
  };

  // The progress of one category. Its entries keep their places in memory when others are added.
  struct TableData {
    MyGame::Category itemType = MyGame::Category::Dress;
    std::deque<ProgressionData> itemDatas;

    // The item's entry; when it has none, null or a new one.
    ProgressionData* GetProgressionData(int itemId, bool returnNull);
    int DataCount() const { return static_cast<int>(itemDatas.size()); }
  };
  std::deque<TableData> tableDatas;

  ProgressionData* GetData(MyGame::Category type, int itemId, bool returnNull);
  // By the item's id, such as "dress_12"; made when it is missing.
  ProgressionData& GetData(MyGame::Category type, const std::string& itemId);
  // Counts of 0 or less leave what is there.
  void AddOrUpdateVideoCount(MyGame::Category type, int itemId, int videoCount, int rvCount, int irvCount);
  void AddOrUpdateVideoCount(MyGame::Category type, const std::string& itemId, int videoCount, int rvCount,
                             int irvCount);
  void AddOrUpdateFreeItemsCount(MyGame::Category type, int itemId, int freeItemCount);
  void ItemUnlocked(MyGame::Category type, int itemId, bool value);
  void ItemUnlocked(MyGame::Category type, const std::string& itemId, bool value);
};
using ProgressionData = TableProgression::ProgressionData;
using TableData = TableProgression::TableData;
DESCRIBE(ProgressionData, itemId, totalVideo, totalVideo_RV, totalVideo_IRV, isUnlocked, isDiscountApplied,
         mydFreeItemCount)
DESCRIBE(TableData, itemType, itemDatas)
DESCRIBE(TableProgression, tableDatas)
