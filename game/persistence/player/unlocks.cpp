/*
 * Unlocks items and counts the videos watched for them. An unlock can touch two places: the table
 * row, kept by the inventory, and the player's record with itemsUnlocked and tableProgression. The
 * video functions change both and save them, while UnlockItem leaves itemsUnlocked to its caller.
 * Rows are looked up by score map for unlocks and by label for counting, so the two kinds of ID
 * must not be mixed up.
 */
#include <algorithm>

#include "engine/core/log.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/library/lists.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;

namespace {

// Null when no price list is loaded or the item is not in it; callers must check.
const LockedItemCategory* PriceOf(Category category, const std::string& item) {
  const ItemPriceConfig* prices = Qorv::GameManager::itemPriceConfig;
  return prices ? prices->GetItemCost(category, item) : nullptr;
}

// Unlocks find a row by its score map, everything else by its label.
Table* RowByScoreMap(Category category, const std::string& item) {
  std::vector<Table>* rows = QorvPlayerState::GetSourceTable(category, true);
  if (!rows) return nullptr;
  auto row = std::ranges::find(*rows, item, &Table::scoreMap);
  return row == rows->end() ? nullptr : &*row;
}

void UnlockRow(Category category, const std::string& item) {
  if (Table* row = RowByScoreMap(category, item)) row->UpdateStatus(true);
}

// Notes a watched video in the row, and what the row knows then in the player's record.
void CountVideo(Table& row, Category category, bool isRewarded, bool isInterstitial) {
  // With false the 1 is added to the count. The record below gets the new totals, not the step, so
  // it matches the row.
  row.UpdateVideoCount(1, false);
  if (isRewarded) row.UpdateVideoCountReward(1, false);
  if (isInterstitial) row.UpdateVideoCountInterstitial(1, false);
  Saved::tableProgression.AddOrUpdateVideoCount(category, row.Index(), row.VideoCount(),
                                                row.VideoCount_Rewarded(), row.VideoCount_Interstitial());
}

// The item does not enter itemsUnlocked, so GetTotalValueSpent does not count it as paid.
void UnlockByVideo(Table& row, Category category) {
  row.UpdateStatus(true);
  Saved::tableProgression.ItemUnlocked(category, row.Index(), true);
}

// The record goes first, in the same order as in QorvPlayerState::Save.
void SaveVideos() {
  GameDataManager::SavePlayerData(true);
  QorvPlayerState::SaveItemJsons();
}

constexpr std::string_view kInterstitial = "rv_to_Interstitial_video";

}  // namespace

bool QorvPlayerState::IsItemUnlockedByCoin(const std::string& itemID) {
  return Contains(itemsUnlocked, itemID);
}
void QorvPlayerState::SetItemUnlockedByCoin(const std::string& itemID) { AddOnce(itemsUnlocked, itemID); }
bool QorvPlayerState::IsItemUnlockedByVideo(const std::string& itemID) {
  return Contains(relevantFreeVideoUnlocked, itemID);
}
void QorvPlayerState::SetRelevantFreeunlockedByVideo(const std::string& itemID) {
  AddOnce(relevantFreeVideoUnlocked, itemID);
}

void QorvPlayerState::UnlockItem(Category category, const std::string& itemId, bool saveData) {
  // A missing price is only logged: the item is still counted and unlocked, but adds nothing to
  // the closet. A price of 300 takes a closet of 1000 to 1300.
  if (const LockedItemCategory* price = PriceOf(category, itemId)) TotalClosetValue += price->currencyValue;
  else
    engine::LogError("[QorvPlayerState:]  QORV_ERROR: Cannot find LockedItemCategory Value for {}", itemId);
  ++OutfitUnlockCount;
  GAHelper::UserProperty("total_closet_value", TotalClosetValue);
  GAHelper::UserProperty("unlock_asset", OutfitUnlockCount);
  UnlockRow(category, itemId);
  // Writes the inventories only; the totals above are part of the record and wait for its next
  // save.
  if (saveData) SaveItemJsons();
}

void QorvPlayerState::UnlockItemPerCanvas(Category category, const std::vector<std::string>& itemList,
                                          const std::string&) {
  engine::Guard("[QorvPlayerState:] itemList missing Exception", [&] {
    for (const std::string& item : itemList) {
      // Noted before the row is looked up, so an item without a row still counts as owned.
      // Repeated items are added once.
      SetItemUnlockedByCoin(item);
      UnlockRow(category, item);
    }
    GameDataManager::SavePlayerData(true);
  });
}

void QorvPlayerState::UpdateVideoCountInTable(Category category, const std::string& itemId, int totalCount) {
  Table* row = GetTable(category, itemId);
  if (!row) return;
  std::string type = persistence::Ask().lastVideoType();
  // A type that is neither of the two raises only the overall count.
  CountVideo(*row, category, type == "video", type == kInterstitial);
  // With totalCount 3, a row at 2 reaches 3 through this video and is unlocked.
  if (row->VideoCount() >= totalCount) UnlockByVideo(*row, category);
  if (auto* styling = OpenScreen<StylingScreen>()) styling->ShowVideoCount(row->VideoCount());
  SaveVideos();
}

void QorvPlayerState::UpdateRelayVideoCountInTable(Category category, const std::string& itemId,
                                                   int totalCount, int itemCost) {
  Table* row = GetTable(category, itemId);
  if (!row) return;
  // Looks for the name anywhere in the type, and everything else counts as rewarded, unlike in
  // UpdateVideoCountInTable.
  bool isInterstitial = persistence::Ask().lastVideoType().find(kInterstitial) != std::string::npos;
  CountVideo(*row, category, !isInterstitial, isInterstitial);
  // Both conditions must hold: after the third of 3 videos an item that still costs 40 stays
  // locked.
  if (row->VideoCount() >= totalCount && itemCost < 1) UnlockByVideo(*row, category);
  if (auto* styling = OpenScreen<StylingScreen>()) styling->ShowVideoCount(row->VideoCount());
  SaveVideos();
}

int QorvPlayerState::GetVideoCountFromTable(Category category, const std::string& itemId) {
  const Table* row = RowByScoreMap(category, itemId);
  return row ? row->VideoCount() : 0;
}

int QorvPlayerState::GetTotalValueSpent(MyGame::CurrencyType currencyType) {
  int spent = 0;
  for (const std::string& item : itemsUnlocked) {
    // The list holds bare names, so the category comes from the name. Items without a price or in
    // another currency are left out: 100 and 250 coins and 5 diamonds make 350 for coins.
    const LockedItemCategory* price = PriceOf(MyGame::GameVariables::GetCategoryFromItemName(item), item);
    if (price && price->currencyType == currencyType) spent += price->currencyValue;
  }
  return spent;
}
