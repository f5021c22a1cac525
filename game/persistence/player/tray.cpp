// Brings together what the tray's filter needs to know.
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/tray/tray_filter.h"

using MyGame::Category;

namespace {

// Outlives the single call: Choose gets it each time, until ClearIrrelevantItemCache empties it
// for a new level.
TrayFilter::LeftOut leftOut;

// Gathers what the filter asks about one item. An item without a known price, or with no price
// list loaded, counts as costing 0.
TrayFilter::Row RowOf(const Table& item) {
  const ItemPriceConfig* prices = Qorv::GameManager::itemPriceConfig;
  const LockedItemCategory* price = prices ? prices->GetItemCost(item.Category, item.label()) : nullptr;
  return {.label = item.label(),
          .theme = item.eventName(),
          .character = item.character(),
          .bundleTag = item.assetBundleTag(),
          .catalogueBundle = persistence::Ask().catalogueBundle(item.label()),
          .price = price ? price->currencyValue : 0,
          .isUnlocked = item.IsUnlocked(),
          .hasLayout = GameDataManager::GetOutfitInfo(item.Category, item.label()) != nullptr};
}

// While an item is offered for videos, one that was paid for may still count as locked.
void RepairLocks(std::vector<Table>& items) {
  // Takes itemsUnlocked as the truth and only ever unlocks; nothing is saved here.
  for (Table& item : items)
    if (!item.IsUnlocked() && QorvPlayerState::IsItemUnlockedByCoin(item.label())) item.UpdateStatus(true);
}

}  // namespace

// Describes the level and every row to TrayFilter, then turns its choice back into rows. The
// pointers lead into the source table itself, so they hold only while that vector keeps its
// elements in place. A category without items gives an empty list.
std::vector<Table*> QorvPlayerState::GetTablesV2(Category category,
                                                 const std::vector<std::string>& bundleIdList, bool isShop,
                                                 GameMode gameMode) {
  std::vector<Table>* items = GetSourceTable(category, true);
  if (!items) return {};
  // Has to come before RowOf, which copies the lock state into the filter's rows.
  if (isShop && persistence::Ask().isVideoDiscountOffered()) RepairLocks(*items);

  // The running mode decides on the level lists and the reduction; the parameter gameMode only
  // decides on the outfit filter of special events.
  const GameMode mode = CurrentLevel::mode;
  const auto hot = GameDataManager::GetHotItemsForLevel(CurrentLevel::id, mode);
  const auto perfect = GameDataManager::GetPefectItemsForLevel(CurrentLevel::id, mode);
  const auto relevant = GameDataManager::getRelevantItemsForLevel(CurrentLevel::id, mode);
  const std::string model = GetModelId();
  const EventInfo* look = Qorv::GameManager::currentPlayerEvent.get();
  // A dress index of 0 or less means that nothing of this category is worn, and worn stays empty.
  const std::string worn = look && look->getDressIndex(category) > 0 ? look->GetOutfitID(category) : "";

  TrayFilter::Request request{
      .category = category,
      .isShop = isShop,
      .showsOwned = OwnTagOn == 1,
      .model = model,
      .bundles = {bundleIdList.begin(), bundleIdList.end()},
      .hot = {hot.begin(), hot.end()},
      .perfect = {perfect.begin(), perfect.end()},
      .relevant = {relevant.begin(), relevant.end()},
      .isFreeTrimmed = TrayRules::IsMandatoryFreeItemTrimActive() && TrayRules::IsMandatoryItem(category),
      .worn = worn};
  if (const LevelSource* events = LevelSource::Of(GameMode::SpecialEvents);
      events && gameMode == GameMode::SpecialEvents)
    request.only = events->GetOutfitFilter(GameDatas::SpecialEventID, category);
  // The design mode is exempt from the reduction.
  if (Qorv::GameManager::itemReduction && mode != GameMode::MakeYourDress)
    request.reduction = Qorv::GameManager::itemReduction->relvantIrrelevantItemData;

  std::vector<TrayFilter::Row> rows;
  rows.reserve(items->size());
  // The rows keep the order of items, because Choose answers with positions: 2 and 0 would give
  // the third and the first item.
  for (const Table& item : *items) rows.push_back(RowOf(item));
  std::vector<Table*> shown;
  for (std::size_t place : TrayFilter::Choose(rows, request, leftOut)) shown.push_back(&(*items)[place]);
  return shown;
}

void QorvPlayerState::ClearIrrelevantItemCache() { leftOut.clear(); }
