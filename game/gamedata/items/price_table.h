#pragma once
// What items cost. The table travels as JSON, or as one line of text:
//
//   2@dress|dress_5,1,20;dress_3,0,500%top|top_1,0,300
//
// version 2; dress_5 for 20 diamonds (currency 1), dress_3 for 500 coins (0), top_1 for 300 coins.
#include <string>
#include <string_view>
#include <vector>

#include "game/foundation/vocabulary.h"

// The price of one item. Prices are ordered and compared by the number of their item alone.
struct LockedItemCategory {
  int itemId = 0;
  std::string itemName;  // "accessory_1075"
  std::string currencyTypeString = "None";
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::None;
  int currencyValue = 0;

  LockedItemCategory() = default;
  LockedItemCategory(const std::string& itemName, MyGame::CurrencyType type, int value);
  void Update(MyGame::CurrencyType type, int value);
  bool IsCoin() const { return currencyType == MyGame::CurrencyType::Coin; }
  // Whether a price is worded in the singular.
  bool IsSingularDiamond() const { return currencyValue < 2; }
  int CompareTo(const LockedItemCategory* other) const;
  bool Equals(const LockedItemCategory* other) const { return other && itemId == other->itemId; }
  std::string ToJSON() const;
};
DESCRIBE(LockedItemCategory, itemId, itemName, currencyTypeString, currencyType, currencyValue)

// The prices of one category, by their item numbers.
struct LockedItemCurrency {
  std::string categoryString;  // the category's name in lower case
  MyGame::Category category = MyGame::Category::Dress;
  std::vector<LockedItemCategory> lockedItemCategoryList;

  LockedItemCurrency() = default;
  explicit LockedItemCurrency(MyGame::Category category);
  LockedItemCurrency(MyGame::Category category, std::string_view prices);
  LockedItemCurrency(MyGame::Category category, const std::string& itemName, MyGame::CurrencyType type,
                     int value);
  // Takes prices in the text form over the present ones. A malformed one throws std::invalid_argument.
  void AddUpdate(std::string_view prices);
  void AddUpdate(const std::string& itemName, MyGame::CurrencyType type, int value);
  // Null when the item has none.
  const LockedItemCategory* Find(const std::string& itemName) const;
  std::string ToJSON() const;

 private:
  void Set(const std::string& itemName, MyGame::CurrencyType type, int value);
  void Sort();
};
DESCRIBE(LockedItemCurrency, categoryString, category, lockedItemCategoryList)

struct LockedItemCurrecyData {
  float version = 0;
  std::vector<LockedItemCurrency> lockedItemCurrencyList;

  LockedItemCurrecyData() = default;
  explicit LockedItemCurrecyData(float version) : version(version) {}
  // Null when no item of the category has a price.
  const LockedItemCurrency* Find(MyGame::Category category) const;
  LockedItemCurrency* Find(MyGame::Category category);
  // The text form. A malformed text throws std::invalid_argument.
  static LockedItemCurrecyData FromJSON(std::string_view data);
  std::string ToJSON() const;
};
DESCRIBE(LockedItemCurrecyData, version, lockedItemCurrencyList)
