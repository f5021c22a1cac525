#pragma once
// The prices in force: those that ship with the game, with the changes of the remote configuration over them.
// The last changes are kept, so that they hold from the start of the next run on.
#include <map>
#include <string>
#include <unordered_map>

#include "game/gamedata/items/price_table.h"

class ItemPriceConfig {
 public:
  static constexpr const char* ASSET_PATH = "ItemPriceConfig";
  static constexpr const char* REMOTE_FILE_NAME = "updated_locked_item_data";
  static constexpr const char* PERSISTENT_FILE_NAME = "itemPriceRemoteData.bin";

  std::string itemPriceDataTextRef;  // the resource with the prices that ship

  struct ItemPriceData {
    std::string item;
    MyGame::CurrencyType type = MyGame::CurrencyType::None;
    int value = 0;
  };
  struct RemoteData {
    float version = 0;
    std::vector<ItemPriceData> datas;
  };

  // Reads the prices now, and again when remote configuration has come.
  void InitConfig();
  void LoadData();
  // Takes remote changes over the shipped prices. A text that is no JSON leaves the table as it is: false.
  bool OverrideRemoteData(const std::string& data);

  const LockedItemCurrecyData& ItemCurrecyData() const { return lockedItemCurrecyData; }
  // Null for an item without a price. Special modes price the categories that the table lacks.
  const LockedItemCategory* GetItemCost(MyGame::Category category, const std::string& itemName) const;

 private:
  void OnRemoteConfigLoaded();
  LockedItemCurrecyData Shipped() const;
  void Use(LockedItemCurrecyData table);

  LockedItemCurrecyData lockedItemCurrecyData;
  // Places of the prices by category and item: the tray asks for hundreds at once.
  std::map<MyGame::Category, std::unordered_map<std::string, const LockedItemCategory*>> places_;
};
DESCRIBE(ItemPriceConfig::ItemPriceData, item, type, value)
DESCRIBE(ItemPriceConfig::RemoteData, version, datas)
DESCRIBE(ItemPriceConfig, itemPriceDataTextRef)
