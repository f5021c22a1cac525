/*
 * Finds the player's entry for an item, first by category and then by item number, and makes what
 * is missing unless the caller asks for null. The methods that write go through GetData with
 * returnNull false, so they use the result without a check.
 */
#include "game/gamedata/items/progression.h"

#include "game/gamedata/items/table.h"

using MyGame::Category;

ProgressionData* TableData::GetProgressionData(int itemId, bool returnNull) {
  for (ProgressionData& data : itemDatas)
    if (data.itemId == itemId) return &data;
  // A new entry knows only its number; it starts locked, with all counts at 0.
  return returnNull ? nullptr : &itemDatas.emplace_back(ProgressionData{.itemId = itemId});
}

ProgressionData* TableProgression::GetData(Category type, int itemId, bool returnNull) {
  for (TableData& table : tableDatas)
    if (table.itemType == type) return table.GetProgressionData(itemId, returnNull);
  // Only reached with returnNull false, so the new category gets its first entry at once.
  return returnNull ? nullptr
                    : tableDatas.emplace_back(TableData{type, {}}).GetProgressionData(itemId, false);
}

// An id without a number counts as item 0 and shares that entry.
ProgressionData& TableProgression::GetData(Category type, const std::string& itemId) {
  return *GetData(type, Table::GetIntId(itemId), false);
}

// Replaces counts instead of adding to them: 5, 0, 2 sets the total to 5 and the interstitials to
// 2 and keeps the rewarded count. The entry is made even when no count is above 0.
void TableProgression::AddOrUpdateVideoCount(Category type, int itemId, int videoCount, int rvCount,
                                             int irvCount) {
  ProgressionData& data = *GetData(type, itemId, false);
  if (videoCount > 0) data.totalVideo = videoCount;
  if (rvCount > 0) data.totalVideo_RV = rvCount;
  if (irvCount > 0) data.totalVideo_IRV = irvCount;
}
void TableProgression::AddOrUpdateVideoCount(Category type, const std::string& itemId, int videoCount,
                                             int rvCount, int irvCount) {
  AddOrUpdateVideoCount(type, Table::GetIntId(itemId), videoCount, rvCount, irvCount);
}

void TableProgression::AddOrUpdateFreeItemsCount(Category type, int itemId, int freeItemCount) {
  ProgressionData& data = *GetData(type, itemId, false);
  if (freeItemCount > 0) data.mydFreeItemCount = freeItemCount;
}

void TableProgression::ItemUnlocked(Category type, int itemId, bool value) {
  GetData(type, itemId, false)->isUnlocked = value;
}
void TableProgression::ItemUnlocked(Category type, const std::string& itemId, bool value) {
  GetData(type, itemId).isUnlocked = value;
}
