/*
 * Chooses which catalogue rows a tray shows and answers what each one is to the level and to the
 * look. Gather first settles whether the tray has a card for wearing nothing, since that decides
 * how blank, unowned and unpriced rows are treated. Describe turns a row into the plain flags of a
 * TrayOrder row, and IsWorn compares the row's index with the look. Nothing is stored here: the
 * answers are read from the player, the screen and the configuration at the time of the call.
 */
#include "game/styling/tray/tray_items.h"

#include <algorithm>

#include "engine/core/text.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/sections.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"

using MyGame::Category;

namespace {

bool HasPrice(const Table& row) {
  const LockedItemCategory* price = Qorv::GameManager::GetItemCost(row.label());
  return price && price->currencyValue >= 1;
}

}  // namespace

bool TrayItems::IsNoneEligibleCategory(const TrayKey& tray) {
  // Companion and music have such a card of their own.
  if (tray.category == Category::Skintone || tray.category == Category::Companion ||
      tray.category == Category::Music)
    return false;
  return tray.isShop && TrayRules::IsNoneInTraysActive() &&
         TrayRules::IsNoneInTraysSubCategoryAllowed(tray.subCategory) &&
         !TrayRules::IsMandatoryItem(tray.category);
}

std::vector<const Table*> TrayItems::Gather(const TrayKey& tray) {
  const auto& bundles = AssetBundleAPIBehaviour::Instance().currentAssetBundleLevelInfoData.assetBundleList;
  const bool hasNoneCard = IsNoneEligibleCategory(tray);
  std::vector<const Table*> rows;
  for (const Table* row :
       QorvPlayerState::GetTablesV2(tray.category, bundles, tray.isShop, CurrentLevel::mode)) {
    // Blank rows never show among the player's own items. In the shop they stay only where no
    // separate card for nothing takes their place.
    if (IsBlank(*row) && (hasNoneCard || !tray.isShop)) continue;
    if (tray.category == Category::Companion && !HasPrice(*row)) continue;
    const bool isOwned = row->IsUnlocked() || QorvPlayerState::IsItemUnlockedByCoin(row->label());
    // Where there is a card for nothing, an item neither owned nor priced at 1 or more is left
    // out. Without that card such rows stay, companions excepted.
    if (hasNoneCard && !isOwned && !HasPrice(*row)) continue;
    rows.push_back(row);
  }
  return rows;
}

TrayOrder::Row TrayItems::Describe(const Table& row) {
  const InGameScript* screen = InGameScript::instance.Get();
  // Without a styling screen every flag stays false.
  if (!screen || (IsTimedLevel() && !IsDesignMode())) return {};
  const FreshArrivalItemInfo* arrival = FreshArrivalConfig::EntryOf(row.label());
  return {.isPerfect = screen->IsMustHave(row.label()),
          .isHot = screen->IsRecommended(row.label()),
          .isInCatalogue = !CatalogConfig::BundleOf(row.label()).empty(),
          .isFresh = arrival != nullptr,
          .isSeasonal = arrival && arrival->isSeasonal};
}

bool TrayItems::IsBlank(const Table& row) { return engine::Lower(row.placement()) == "blank"; }

std::span<const int> TrayItems::WornTogether(const EventInfo& look, Category category) {
  switch (category) {
    case Category::Accessory: return look.AccessoryToBeCleared;
    case Category::Jewellery: return look.JewelleryToBeCleared;
    case Category::Rudedizaface: return look.RudeDizafaceToBeCleared;
    default: return {};
  }
}

bool TrayItems::IsWorn(const EventInfo& look, const Table& row) {
  const auto several = WornTogether(look, row.Category);
  // The list can be empty for the canvases worn several at a time too, and then the single index
  // of the canvas decides. With 4 and 7 in the list, the rows with index 4 and 7 both count as
  // worn.
  return several.empty() ? look.getDressIndex(row.Category) == row.Index()
                         : std::ranges::count(several, row.Index()) > 0;
}

std::string TrayItems::NoneId(Category category) {
  return MyGame::GameVariables::GetCategoryName(category) + "_none";
}
