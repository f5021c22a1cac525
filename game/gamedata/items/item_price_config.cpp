/*
 * Keeps the table of item prices and answers what an item costs. Each load starts from the shipped
 * prices, lays one set of changes over them and installs the result through Use, which also
 * rebuilds the index for lookups. The kept changes of an earlier run come first, and the remote
 * ones replace them once they are fetched. Lookups go to the index, and in the special modes to
 * the level source for categories that the table lacks.
 */
#include "game/gamedata/items/item_price_config.h"

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/data/one_string.h"
#include "engine/files/places.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/services/remote_config_manager.h"

using MyGame::Category;

static std::string KeptChanges() {
  return engine::Places::Persistent() + "/" + ItemPriceConfig::PERSISTENT_FILE_NAME;
}

void ItemPriceConfig::InitConfig() {
  LoadData();
  // If the fetch is already over, the changes are taken at once instead of waiting for the action.
  // Otherwise the action holds this object's address, so the object must still exist when it
  // fires.
  if (RemoteConfigManager::HasFetchCompleted) OnRemoteConfigLoaded();
  else RemoteConfigManager::OnRemoteConfigLoadedAction.Add([this] { OnRemoteConfigLoaded(); });
}

void ItemPriceConfig::LoadData() {
  Use(Shipped());
  if (auto kept = engine::LoadOneString(KeptChanges())) OverrideRemoteData(*kept);
}

void ItemPriceConfig::OnRemoteConfigLoaded() {
  std::string changes = RemoteConfigManager::FetchString(REMOTE_FILE_NAME, "");
  // Saved only after the text has been read successfully, so a broken answer never replaces the
  // last good changes. An empty answer leaves the kept ones in force.
  if (!changes.empty() && OverrideRemoteData(changes)) engine::SaveOneString(KeptChanges(), changes);
}

bool ItemPriceConfig::OverrideRemoteData(const std::string& data) {
  RemoteData changes;
  if (!engine::Guard("OverrideRemoteData", [&] { engine::ReadJson(changes, data); })) return false;
  // Always over the shipped prices, so that changes never pile up.
  LockedItemCurrecyData table = Shipped();
  for (const ItemPriceData& price : changes.datas) {
    // The lower case serves only to find the category; the price is stored under the name as it
    // was sent.
    Category category = MyGame::GameVariables::GetCategoryFromItemName(engine::Lower(price.item));
    if (LockedItemCurrency* present = table.Find(category))
      present->AddUpdate(price.item, price.type, price.value);
    else table.lockedItemCurrencyList.emplace_back(category, price.item, price.type, price.value);
  }
  Use(std::move(table));
  return true;
}

LockedItemCurrecyData ItemPriceConfig::Shipped() const {
  LockedItemCurrecyData table;
  engine::Guard(itemPriceDataTextRef,
                [&] { engine::ReadJson(table, BuiltInTables::LoadTextAssets(itemPriceDataTextRef)); });
  return table;
}

// The index points into the table, so the two must be replaced together. Pointers that GetItemCost
// gave out before are no longer valid after this.
void ItemPriceConfig::Use(LockedItemCurrecyData table) {
  lockedItemCurrecyData = std::move(table);
  places_.clear();
  for (const LockedItemCurrency& list : lockedItemCurrecyData.lockedItemCurrencyList) {
    // The first entry wins, for lists as for items: a second list of the same category is skipped,
    // and of two prices 50 and 80 for one name in a list, 50 counts.
    auto [places, isFirst] = places_.try_emplace(list.category);
    if (!isFirst) continue;
    for (const LockedItemCategory& price : list.lockedItemCategoryList)
      places->second.emplace(price.itemName, &price);
  }
}

const LockedItemCategory* ItemPriceConfig::GetItemCost(Category category, const std::string& itemName) const {
  // A category in the table settles the question: an item missing from it has no price, even in a
  // special mode. Only a category that is wholly absent goes on to the level source.
  if (auto places = places_.find(category); places != places_.end()) {
    auto price = places->second.find(itemName);
    return price == places->second.end() ? nullptr : price->second;
  }
  GameMode mode = CurrentLevel::mode;
  if (mode != GameMode::SpecialEvents && mode != GameMode::SpecialChallenge) return nullptr;
  const LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetItemCost(category, itemName) : nullptr;
}
