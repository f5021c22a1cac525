#pragma once
// What the catalogues hold: a row for each item, and a row for each catalogue in the store. Look-ups take the first
// row that matches.
#include <map>
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/foundation/vocabulary.h"

struct CatalogDataInfo {
  std::string item;  // "dress_12"
  MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
  MyGame::SubCategory theme = MyGame::SubCategory::Modern;
  int catalogid = 0;
  std::string catalogname, localizationkey;  // the key also names the catalogue's pictures
  MyGame::CurrencyType amountType = MyGame::CurrencyType::Coin;
  int amount = 0;
  std::string defaultGroupId;  // the look that it belongs to; "default_1" is worn first
  int defaultGroupIdInt = 0;   // the number in it

  // From the cells of an authored table. What cannot be read is named in the log and keeps its default.
  static CatalogDataInfo FromCells(std::map<std::string, std::string> cells);

  MyGame::Category Category() const;
  // The player has paid for the item, or was given it.
  bool IsOwned() const;
  // Its place among the items of its category: by looks, and those of none last.
  int SequenceOrder() const { return defaultGroupIdInt < 1 ? 100 : defaultGroupIdInt - 1; }
};
DESCRIBE(CatalogDataInfo, item, model, theme, catalogid, catalogname, localizationkey, amountType, amount,
         defaultGroupId)

struct CatalogDataStore {
  std::string name;  // of its bundle
  int id = 0;
  int index = 0;     // its place in the store
  int discount = 0;  // percent
};
DESCRIBE(CatalogDataStore, name, id, index, discount)

using CatalogRows = std::vector<const CatalogDataInfo*>;

class CatalogData {
 public:
  std::vector<CatalogDataInfo> catalogDataInfoList;
  std::vector<CatalogDataStore> catalogDataStoreList;
  float discount = 10;  // percent, of all catalogues

  // Numbers the looks, and sums up what each catalogue costs at this moment.
  void InitCatalogDataInfo();
  // For authoring: screens keep pointers to the rows.
  void AddOrUpdate(const CatalogDataInfo& row);

  // Null when there is none.
  const CatalogDataInfo* GetCatalogDataInfo(const std::string& item) const;
  const CatalogDataStore* GetCatalogDataStore(int catalogId) const;
  CatalogRows GetCatalogDataInfoList(int catalogId) const;
  bool IsCatalogItem(const std::string& item) const { return GetCatalogDataInfo(item); }

  // These answer 1 for what they do not know.
  int GetCatalogIdByItem(const std::string& item) const;
  int GetCatalogIdByBundle(const std::string& bundleName) const;
  int GetCatalogStoreIndex(int catalogId) const;
  int GetCatalogStoreIndex(const std::string& name) const;

  std::string GetCatalogName(int catalogId) const;
  std::string GetCatalogKey(int catalogId) const;
  MyGame::CurrencyType GetCatalogAmountType(int catalogId) const;
  // The sum of its prices, whatever their currency: now, and as it was at the start.
  int GetCatalogTotalAmount(int catalogId) const;
  int GetActualCatalogCost(int catalogId) const;
  // The bundles of the store rows, as they were when it was first asked.
  const std::vector<std::string>& GetCatalogBundleList();

 private:
  std::map<int, int> catalogActualCostCache;
  std::vector<std::string> assetBundleList;
};
DESCRIBE(CatalogData, catalogDataInfoList, catalogDataStoreList, discount)
