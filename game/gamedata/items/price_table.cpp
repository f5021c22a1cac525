/*
 * Keeps prices in three layers, a table of categories that each hold a list of items, and turns
 * them to and from one line of text. FromJSON cuts the line at '@', '%' and '|' and hands what is
 * left to the category, which cuts it at ';' and ','. ToJSON puts the same marks back from the
 * inside out, so both directions have to change together. Prices are matched by the full item name
 * but sorted by the item number.
 */
#include "game/gamedata/items/price_table.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/core/text.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/game_variables.h"

using MyGame::Category;
using MyGame::CurrencyType;

namespace {

// The pieces of a text; fewer than needed is a fault of the whole text. More are ignored.
std::vector<std::string> Pieces(std::string_view text, char separator, std::size_t needed) {
  std::vector<std::string> pieces = engine::Split(text, separator);
  if (pieces.size() < needed)
    throw std::invalid_argument(fmt::format("\"{}\" has no {} parts between '{}'", text, needed, separator));
  return pieces;
}

// Takes what follows the first underscore: "dress_5" gives 5, and a name without an underscore
// gives 0.
int NumberIn(const std::string& itemName) {
  std::vector<std::string> pieces = engine::Split(itemName, '_');
  return pieces.size() < 2 ? 0 : Formats::TryParseToInt(pieces[1]);
}

template <class List>
std::string Joined(const List& list, char separator) {
  std::string text;
  for (const auto& entry : list) {
    // Comparing addresses finds the first entry, so separators stand only between entries. It
    // needs the loop to go by reference; a copy would never have the address of the front.
    if (&entry != &list.front()) text += separator;
    text += entry.ToJSON();
  }
  return text;
}

}  // namespace

// --- One price ---

LockedItemCategory::LockedItemCategory(const std::string& itemName, CurrencyType type, int value)
    : itemId(NumberIn(itemName)), itemName(itemName) {
  Update(type, value);
}

void LockedItemCategory::Update(CurrencyType type, int value) {
  currencyType = type;
  currencyTypeString = engine::NameOf(type);
  // The text form can carry any number as a currency, so the value may have no name; its number in
  // digits stands in for one.
  if (currencyTypeString.empty()) currencyTypeString = std::to_string(static_cast<int>(type));
  // A negative price is stored as 0.
  currencyValue = std::max(value, 0);
}

// Null gives 0, the same answer as an equal number, while Equals is false for null.
int LockedItemCategory::CompareTo(const LockedItemCategory* other) const {
  return !other || itemId == other->itemId ? 0 : itemId < other->itemId ? -1 : 1;
}

// The currency goes out as its number because AddUpdate reads it back as one. The item number and
// the currency's name are left out, since the constructor works both out again.
std::string LockedItemCategory::ToJSON() const {
  return fmt::format("{},{},{}", itemName, static_cast<int>(currencyType), currencyValue);
}

// --- One category ---

LockedItemCurrency::LockedItemCurrency(Category category)
    : categoryString(engine::Lower(engine::NameOf(category))), category(category) {}

LockedItemCurrency::LockedItemCurrency(Category category, std::string_view prices)
    : LockedItemCurrency(category) {
  AddUpdate(prices);
}

LockedItemCurrency::LockedItemCurrency(Category category, const std::string& itemName, CurrencyType type,
                                       int value)
    : LockedItemCurrency(category) {
  AddUpdate(itemName, type, value);
}

// Sorts once after the last price instead of after each one, which is why it calls Set and not the
// other AddUpdate.
void LockedItemCurrency::AddUpdate(std::string_view prices) {
  for (const std::string& price : engine::Split(prices, ';')) {
    std::vector<std::string> parts = Pieces(price, ',', 3);
    Set(parts[0], static_cast<CurrencyType>(Formats::TryParseToInt(parts[1])),
        Formats::TryParseToInt(parts[2]));
  }
  Sort();
}

void LockedItemCurrency::AddUpdate(const std::string& itemName, CurrencyType type, int value) {
  Set(itemName, type, value);
  Sort();
}

// Changes a known item in place and appends a new one at the end, so whoever calls this has to run
// Sort afterwards. The const_cast only lets Find serve both uses; the list itself is not const
// here.
void LockedItemCurrency::Set(const std::string& itemName, CurrencyType type, int value) {
  if (auto* price = const_cast<LockedItemCategory*>(Find(itemName))) price->Update(type, value);
  else lockedItemCategoryList.emplace_back(itemName, type, value);
}

// Stable, so two names with the same number keep the order in which they were added.
void LockedItemCurrency::Sort() {
  std::stable_sort(lockedItemCategoryList.begin(), lockedItemCategoryList.end(),
                   [](const auto& a, const auto& b) { return a.itemId < b.itemId; });
}

// Goes through the whole list by name: the order follows the numbers, and different names can
// share one.
const LockedItemCategory* LockedItemCurrency::Find(const std::string& itemName) const {
  for (const LockedItemCategory& price : lockedItemCategoryList)
    if (price.itemName == itemName) return &price;
  return nullptr;
}

// Entries come out in sorted order, so "dress_5,1,20;dress_3,0,500" is written back as
// "dress|dress_3,0,500;dress_5,1,20".
std::string LockedItemCurrency::ToJSON() const {
  return fmt::format("{}|{}", categoryString, Joined(lockedItemCategoryList, ';'));
}

// --- The table ---

const LockedItemCurrency* LockedItemCurrecyData::Find(Category category) const {
  for (const LockedItemCurrency& list : lockedItemCurrencyList)
    if (list.category == category) return &list;
  return nullptr;
}
LockedItemCurrency* LockedItemCurrecyData::Find(Category category) {
  return const_cast<LockedItemCurrency*>(std::as_const(*this).Find(category));
}

LockedItemCurrecyData LockedItemCurrecyData::FromJSON(std::string_view data) {
  std::vector<std::string> parts = Pieces(data, '@', 2);
  LockedItemCurrecyData table(Formats::TryParseToFloat(parts[0]));
  for (const std::string& segment : engine::Split(parts[1], '%')) {
    std::vector<std::string> halves = Pieces(segment, '|', 2);
    Category category = MyGame::GameVariables::GetCategoryByName(halves[0]);
    // A category that comes twice in the text is merged into one list, and the later price of an
    // item wins. Find relies on this, as it stops at the first list of a category.
    if (LockedItemCurrency* present = table.Find(category)) present->AddUpdate(halves[1]);
    else table.lockedItemCurrencyList.emplace_back(category, halves[1]);
  }
  return table;
}

std::string LockedItemCurrecyData::ToJSON() const {
  return fmt::format("{}@{}", version, Joined(lockedItemCurrencyList, '%'));
}
