// Item numbers of a look: reading them, putting items on and taking them off.
#include <algorithm>

#include "engine/core/log.h"
#include "engine/time/clock.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"

using MyGame::Category;
using MyGame::GameVariables;

namespace {

// Relies on the order of the Category enum: the piece categories must stay together, with
// MYDSleeve first and MYDPattern last.
bool IsPiece(Category category) {
  return category >= Category::MYDSleeve && category <= Category::MYDPattern;
}

// Categories that a look has no number for.
bool IsNowhere(Category category) {
  return category == Category::InnerwearTop || category == Category::InnerwearBottom ||
         category == Category::None || category == Category::AI2DStylist || IsPiece(category);
}

// A look takes all but the ring over from another one, and the base of a design whatever it is.
bool IsFilledFromOthers(Category category) {
  return category != Category::Ring && category != Category::MYDDress;
}

}  // namespace

// --- Where a category's numbers are ---

int* EventInfo::NumberOf(Category category) {
  // A negative category turns into a huge number in this cast, so the bounds check below rejects
  // it as well. Callers have to expect null, which means that the look keeps no number here.
  auto place = static_cast<std::size_t>(category);
  if (place >= numbers.size() || IsNowhere(category)) return nullptr;
  return category == Category::MYDDress ? &MYDDress : &numbers[place];
}

// Only these three categories can hold several items at a time. Each pairs a map from slot to item
// number with a list of the worn numbers in the order they were put on. Callers change the look
// through the result, so its members have to refer to the look's own containers.
std::optional<EventInfo::Several> EventInfo::SeveralOf(Category category) {
  switch (category) {
    case Category::Accessory: return Several{AccessoryList, AccessoryToBeCleared};
    case Category::Jewellery: return Several{JewelleryList, JewelleryToBeCleared};
    case Category::Rudedizaface: return Several{RudeDizafaceList, RudeDizafaceToBeCleared};
    default: return std::nullopt;
  }
}

// An empty list gives null too, so whoever gets a pointer may call back() on it without a check.
const std::vector<int>* EventInfo::OrderOf(Category category) const {
  auto several = const_cast<EventInfo*>(this)->SeveralOf(category);
  return several && !several->order.empty() ? &several->order : nullptr;
}

// --- Reading ---

int EventInfo::getDressIndex(Category category) const {
  // Pieces have no number of their own in the look; the piece added last answers for its category,
  // and -1 stands for none.
  if (IsPiece(category)) {
    const MYDCategoryItems* pieces = PiecesOf(category);
    return pieces && !pieces->items.empty() && pieces->items.back() ? pieces->items.back()->itemId : -1;
  }
  const int* number = const_cast<EventInfo*>(this)->NumberOf(category);
  return number ? *number : -1;
}

// Where several items are worn, the one put on last gives the id: an order of 4, 7 ends in "_7".
std::string EventInfo::GetOutfitID(Category category) const {
  const std::vector<int>* order = OrderOf(category);
  return GetMultipleItemData(category, order ? order->back() : getDressIndex(category));
}

std::string EventInfo::GetMultipleItemData(Category category, int value) {
  return fmt::format("{}_{}", GameVariables::GetCategoryName(category), value);
}

std::string EventInfo::GetPath(Category category) const {
  int number = getDressIndex(category);
  return number == -1 ? "" : Table::InitImagePath(GameVariables::GetCategoryName(category), number);
}

int EventInfo::GetSideTabTickIndex(Category category) const {
  // An order that ends in 0 gives 1. The number from getDressIndex is passed on as it is, so -1
  // can still come out.
  const std::vector<int>* order = OrderOf(category);
  return order ? std::max(order->back(), 1) : getDressIndex(category);
}

int EventInfo::GetlevelOrderIndex(GameMode gameMode) const {
  return GameDataManager::GetIndexLevelOrder(gameMode, eventID);
}

// --- Putting on ---

void EventInfo::setValues(const Table& table) {
  engine::LogInfo("GetIndex::: {} ::::Category:: {}", table.Index(), engine::NameOf(table.Category));
  selectedCategory = table.Category;
  selectedItemIndex = table.Index();
  setValues(table.Category, table.Index());
}

// Hair does not take -1; it is stored as 0 instead. Other categories get the number unchanged.
void EventInfo::setValues(Category cat, int ind) {
  SetCatValue(cat, cat == Category::Hair && ind == -1 ? 0 : ind);
}

// Categories with several items must be tested before NumberOf, because they have a plain number
// as well and would otherwise skip their slots. For them and for pieces -1 changes nothing: taking
// off goes through the methods for removal.
void EventInfo::SetCatValue(Category category, int value) {
  if (IsPiece(category)) {
    if (value == -1) return;
    std::string instanceId = NewInstanceId(category, value);
    if (!GetMYDAppliedItem(category, instanceId, value)) AddMYDItem(category, value, {}, 0, instanceId);
  } else if (SeveralOf(category)) {
    if (value != -1)
      PutOn(category, value,
            GameDataManager::GetOutfitPlacement(category, GetMultipleItemData(category, value)));
  } else if (int* number = NumberOf(category)) {
    *number = value;
  }
}

// A slot holds one item, so the item that was there leaves the order first. With 3 in the slot and
// an order of 3, 5, putting on 8 gives 5, 8 and the number 8. With an empty slot name only the
// number changes.
void EventInfo::PutOn(Category category, int value, const std::string& slot) {
  auto several = SeveralOf(category);
  if (several && !slot.empty()) {
    auto& [slots, order] = *several;
    // A slot that was emptied earlier holds -1, which is not found in the order, so nothing is
    // erased then.
    if (auto taken = slots.find(slot); taken != slots.end())
      if (auto old = std::find(order.begin(), order.end(), taken->second); old != order.end())
        order.erase(old);
    slots[slot] = value;
    order.push_back(value);
  }
  if (int* number = NumberOf(category)) *number = value;
}

// --- Taking off ---

void EventInfo::RemoveSpecificItem(Category cat, const std::string& key) {
  auto several = SeveralOf(cat);
  if (!several || several->order.empty()) return;
  auto& [slots, order] = *several;
  auto slot = slots.find(key);
  if (slot == slots.end()) return;
  // The order is searched by the slot's number, so this has to happen before the slot is set to
  // -1. The slot's key stays in the map. Afterwards the category's number falls back to the latest
  // item still worn, or to -1.
  if (auto worn = std::find(order.begin(), order.end(), slot->second); worn != order.end()) order.erase(worn);
  slot->second = -1;
  *NumberOf(cat) = order.empty() ? -1 : order.back();
}

void EventInfo::RemoveItems(Category cat, const std::function<bool(int)>& isTakenOff,
                            const std::function<std::string(int)>& slotOf) {
  auto several = SeveralOf(cat);
  if (!several || several->order.empty()) return;
  auto& [slots, order] = *several;
  // Walks over a copy, since erasing from the order would invalidate the loop. Each entry of the
  // copy removes at most one entry of the order, so the search below finds its item even when
  // numbers repeat.
  for (int item : std::vector<int>(order)) {
    if (!isTakenOff(item)) continue;
    order.erase(std::find(order.begin(), order.end(), item));
    if (auto slot = slots.find(slotOf(item)); slot != slots.end()) slot->second = -1;
  }
  if (order.empty()) slots.clear();
  *NumberOf(cat) = order.empty() ? -1 : order.back();
}

// The value goes into every plain number, MYDDress included, while slots, orders and pieces are
// emptied whatever the value is.
void EventInfo::Undress(int value) {
  numbers.fill(value);
  MYDDress = value;
  for (Category category : {Category::Accessory, Category::Jewellery, Category::Rudedizaface}) {
    auto several = SeveralOf(category);
    several->slots.clear();
    several->order.clear();
  }
  UndressPieces();
}

void EventInfo::CopyItemsFormOther(const EventInfo* makeOverlook) {
  // Copying from itself would be pointless, and null leaves the look as it is.
  if (!makeOverlook || makeOverlook == this) return;
  const EventInfo& other = *makeOverlook;
  // Numbers below 1 count as not chosen: an own 3 stays, while 0 or -1 takes the other look's
  // number. The lists and MYDDress below are replaced outright.
  for (std::size_t i = 0; i < numbers.size(); ++i)
    if (IsFilledFromOthers(static_cast<Category>(i)) && numbers[i] < 1) numbers[i] = other.numbers[i];
  AccessoryList = other.AccessoryList;
  AccessoryToBeCleared = other.AccessoryToBeCleared;
  JewelleryList = other.JewelleryList;
  JewelleryToBeCleared = other.JewelleryToBeCleared;
  RudeDizafaceList = other.RudeDizafaceList;
  RudeDizafaceToBeCleared = other.RudeDizafaceToBeCleared;
  MYDDress = other.MYDDress;
  patternItemsInstanceIdsForMYDDressing = other.patternItemsInstanceIdsForMYDDressing;
  CopyPieces(other);
  selectedCategory = other.selectedCategory;
  selectedItemIndex = other.selectedItemIndex;
}

// --- Completion ---

void EventInfo::levelComplete(float score) {
  // Must come before isCracked is set, so that the time of the first completion, in whole seconds,
  // survives later ones.
  if (!isCracked) crackedTime = engine::WallClock::UtcMicroseconds() / 1'000'000;
  isCracked = true;
  SetScore(score);
}

// Keeps the best score: 2 after 3.5 leaves 3.5.
void EventInfo::SetScore(float sc) { score = std::max(score, sc); }
