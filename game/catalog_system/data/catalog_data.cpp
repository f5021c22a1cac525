/*
 * Holds the catalogue tables in memory and answers look-ups by item, catalogue id or bundle name.
 * Rows are parsed from authored cells, merged one by one, and then completed by
 * InitCatalogDataInfo, which must run before cached costs are asked for. Look-ups scan the lists
 * from the front and hand out pointers into them, so whatever replaces or grows a list ends the
 * life of those pointers. The cached costs and bundle names do not follow later changes to the
 * rows.
 */
#include "game/catalog_system/data/catalog_data.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/game_variables.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using MyGame::CurrencyType;
using MyGame::GameVariables;

namespace {

// Returns a pointer to the first row whose field equals the value, or null. The pointer is to the
// element itself, so callers with a mutable list can write through it, as AddOrUpdate does.
template <class Rows, class Field, class Value>
auto* First(Rows& rows, Field field, const Value& value) {
  auto found = std::ranges::find(rows, value, field);
  return found == rows.end() ? nullptr : &*found;
}

}  // namespace

// --- A row ---

MyGame::Category CatalogDataInfo::Category() const { return GameVariables::GetCategoryFromItemName(item); }
bool CatalogDataInfo::IsOwned() const { return QorvPlayerState::IsItemUnlockedByCoin(item); }

// Takes the cells by value because operator[] adds an empty string for a column that is absent.
// Missing columns are thus treated like empty ones, and a bad cell is logged without giving up the
// rest of the row.
CatalogDataInfo CatalogDataInfo::FromCells(std::map<std::string, std::string> cells) {
  CatalogDataInfo row{.item = cells["Item"],
                      .model = GameVariables::GetCharacterPoseByModelName(cells["Model"]),
                      .theme = GameVariables::GetSubCategoryByName(Lower(cells["Theme"])),
                      .catalogname = cells["CatalogName"],
                      .localizationkey = cells["LocalizationKey"],
                      .defaultGroupId = cells["DefaultGroup"]};
  if (row.defaultGroupId.empty()) LogError("Default ID is empty for item {}", row.item);
  else if (row.defaultGroupId.find("default_") == std::string::npos)
    LogError("Default ID name format is not correct {} for item {}", row.defaultGroupId, row.item);

  // Each column is paired with a pointer to its field, so both numbers share one check. A cell
  // that does not parse leaves the field at 0.
  for (auto [column, field] : {std::pair("CatalogID", &row.catalogid), {"Amount", &row.amount}}) {
    if (auto number = ParseNumber<int>(cells[column])) *field = *number;
    else LogError("{} Format is not correct {} for item {}", column, cells[column], row.item);
  }

  const std::string currency = Lower(cells["AmountType"]);
  // Matches part of the lowercased text, so "Coins" and "COIN" both mean Coin. A currency that is
  // not recognised leaves the default, which is Coin as well.
  if (currency.find("coin") != currency.npos) row.amountType = CurrencyType::Coin;
  else if (currency.find("diamond") != currency.npos) row.amountType = CurrencyType::Diamond;
  else LogError("AmountType spelling is not correct {} for item {}", cells["AmountType"], row.item);
  return row;
}

// --- All of them ---

void CatalogData::InitCatalogDataInfo() {
  // Without this a second call would add the prices on top of the old sums.
  catalogActualCostCache.clear();
  for (CatalogDataInfo& row : catalogDataInfoList) {
    // "default_3" becomes "3" and then 3. Anything that leaves no number becomes 0, which
    // SequenceOrder places last, at 100.
    row.defaultGroupIdInt = ParseNumber<int>(ReplaceAll(row.defaultGroupId, "default_", "")).value_or(0);
    // A new map entry starts at 0, so rows priced 100 and 250 in one catalogue give 350.
    catalogActualCostCache[row.catalogid] += row.amount;
  }
}

// Items are matched by name and store rows by catalogue id, so adding the same row twice leaves
// one of each. An append may move the whole list and invalidate pointers to its rows. The numbers
// of the looks and the cached costs follow only after another InitCatalogDataInfo; a bundle list
// that is already filled stays as it is.
void CatalogData::AddOrUpdate(const CatalogDataInfo& row) {
  if (auto* known = First(catalogDataInfoList, &CatalogDataInfo::item, row.item)) *known = row;
  else catalogDataInfoList.push_back(row);
  if (auto* store = First(catalogDataStoreList, &CatalogDataStore::id, row.catalogid))
    store->name = row.localizationkey;
  else catalogDataStoreList.push_back({.name = row.localizationkey, .id = row.catalogid});
  // Places are numbered afresh from 0 in list order, so they stay without gaps after an append.
  for (int place = 0; CatalogDataStore & store : catalogDataStoreList) store.index = place++;
}

const CatalogDataInfo* CatalogData::GetCatalogDataInfo(const std::string& item) const {
  return First(catalogDataInfoList, &CatalogDataInfo::item, item);
}

const CatalogDataStore* CatalogData::GetCatalogDataStore(int catalogId) const {
  return First(catalogDataStoreList, &CatalogDataStore::id, catalogId);
}

// Keeps the order of the table. An unknown catalogue gives an empty list, not an error.
CatalogRows CatalogData::GetCatalogDataInfoList(int catalogId) const {
  CatalogRows rows;
  for (const CatalogDataInfo& row : catalogDataInfoList)
    if (row.catalogid == catalogId) rows.push_back(&row);
  return rows;
}

int CatalogData::GetCatalogIdByItem(const std::string& item) const {
  const auto* row = GetCatalogDataInfo(item);
  return row ? row->catalogid : 1;
}

int CatalogData::GetCatalogIdByBundle(const std::string& bundleName) const {
  const auto* store = First(catalogDataStoreList, &CatalogDataStore::name, bundleName);
  return store ? store->id : 1;
}

int CatalogData::GetCatalogStoreIndex(int catalogId) const {
  const auto* store = GetCatalogDataStore(catalogId);
  return store ? store->index : 1;
}

int CatalogData::GetCatalogStoreIndex(const std::string& name) const {
  const auto* store = First(catalogDataStoreList, &CatalogDataStore::name, name);
  return store ? store->index : 1;
}

// Name, key and currency are stored with each item, so the first row of a catalogue speaks for all
// of it here and in the two methods below.
std::string CatalogData::GetCatalogName(int catalogId) const {
  const auto* row = First(catalogDataInfoList, &CatalogDataInfo::catalogid, catalogId);
  return row ? row->catalogname : "Minimal Mystery";
}

std::string CatalogData::GetCatalogKey(int catalogId) const {
  const auto* row = First(catalogDataInfoList, &CatalogDataInfo::catalogid, catalogId);
  return row ? row->localizationkey : "minimal_mystery";
}

CurrencyType CatalogData::GetCatalogAmountType(int catalogId) const {
  const auto* row = First(catalogDataInfoList, &CatalogDataInfo::catalogid, catalogId);
  return row ? row->amountType : CurrencyType::None;
}

// Adds up the rows as they are now, so it can differ from GetActualCatalogCost. If a catalogue
// summed to 350 at the start and one price then drops from 100 to 80, this gives 330 and the other
// still 350.
int CatalogData::GetCatalogTotalAmount(int catalogId) const {
  int total = 0;
  for (const CatalogDataInfo* row : GetCatalogDataInfoList(catalogId)) total += row->amount;
  return total;
}

int CatalogData::GetActualCatalogCost(int catalogId) const {
  // A catalogue has an entry only if it had an item row when the sums were made; for others the
  // answer is 0, with an error in the log.
  if (auto cost = catalogActualCostCache.find(catalogId); cost != catalogActualCostCache.end())
    return cost->second;
  LogError("Cannot Find Catalog cost for ID: {}", catalogId);
  return 0;
}

const std::vector<std::string>& CatalogData::GetCatalogBundleList() {
  // Filled on the first call that finds store rows, with repeated names dropped. While there are
  // no store rows the list stays empty, and the next call tries again.
  if (assetBundleList.empty())
    for (const CatalogDataStore& store : catalogDataStoreList)
      if (!std::ranges::count(assetBundleList, store.name)) assetBundleList.push_back(store.name);
  return assetBundleList;
}
