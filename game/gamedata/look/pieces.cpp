// The pieces of design mode inside a look.
#include <fmt/format.h>

#include <algorithm>

#include "engine/core/text.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/owners.h"

using MyGame::Category;

namespace {

using Piece = EventInfo::Piece;
using Lists = std::vector<MYDCategoryItems>;

// Skips null entries and gives the end of the list when no piece has the id.
auto WithId(std::vector<Piece>& items, const std::string& instanceId) {
  return std::find_if(items.begin(), items.end(),
                      [&](const Piece& piece) { return piece && piece->instanceId == instanceId; });
}

// The pointer leads into the vector and is good only until that vector grows or is replaced.
MYDCategoryItems* Of(Lists& lists, Category category) {
  for (MYDCategoryItems& list : lists)
    if (list.category == category) return &list;
  return nullptr;
}

// "MYDSleeve_MYD_mydsleeve_3"
std::string StemOf(Category category, int itemId) {
  std::string name(engine::NameOf(category));
  return fmt::format("{}_MYD_{}_{}", name, engine::Lower(name), itemId);
}

// Makes a new object, so that the copy can be moved without moving the original.
Piece Copy(const Piece& piece) { return piece ? std::make_shared<MYDAppliedItem>(*piece) : nullptr; }

}  // namespace

std::vector<MYDCategoryItems> EventInfo::NoPieces() {
  return {{Category::MYDSleeve}, {Category::MYDTrail},   {Category::MYDCutout}, {Category::MYDDraping},
          {Category::MYDCollar}, {Category::MYDSticker}, {Category::MYDBelt},   {Category::MYDPattern}};
}

// Builds the working lists from the stored ones on first use, even for a const look. Only the
// pointers are copied: a piece that is moved shows in both lists, but one added to or removed from
// one list is missing in the other until they are synced.
std::vector<MYDCategoryItems>& EventInfo::Working() const {
  if (!working) {
    working.emplace();
    // Of two lists of one category the later one counts.
    for (const MYDCategoryItems& stored : mydItemsList)
      if (MYDCategoryItems* earlier = Of(*working, stored.category)) *earlier = stored;
      else working->push_back(stored);
  }
  return *working;
}

MYDCategoryItems* EventInfo::PiecesOf(Category category) const { return Of(Working(), category); }

// The working lists have to be dropped as well, or they would go on showing the old pieces.
void EventInfo::InitMYD() {
  mydItemsList = NoPieces();
  SyncMYDFromList();
}

// Call after adding to or removing from the working lists, which replace the stored ones here.
void EventInfo::SyncMYDToList() {
  mydItemsList = Working();
  isOneList = false;
}

// Call after changing the stored lists. The next Working() builds anew from them, and pointers
// from PiecesOf are dead from here on.
void EventInfo::SyncMYDFromList() {
  working.reset();
  isOneList = true;
}

// For MYDSleeve, item 3 and a counter of 2 the key is "mydsleeve_3" and the id
// "MYDSleeve_MYD_mydsleeve_3_2".
std::string EventInfo::NewInstanceId(Category category, int itemId) {
  std::string key = fmt::format("{}_{}", engine::Lower(engine::NameOf(category)), itemId);
  return fmt::format("{}_{}", StemOf(category, itemId), Qorv::Ask().pieceCounter(category, key));
}

Piece EventInfo::AddMYDItem(Category category, int itemId, PiecePosition position, float rotationZ) {
  return AddMYDItem(category, itemId, position, rotationZ, NewInstanceId(category, itemId));
}

// Does not check whether the id is taken; SetCatValue looks for it beforehand. The caller gets the
// same object that the list holds.
Piece EventInfo::AddMYDItem(Category category, int itemId, PiecePosition position, float rotationZ,
                            const std::string& spriteName) {
  auto piece = std::make_shared<MYDAppliedItem>();
  piece->instanceId = spriteName;
  piece->itemId = itemId;
  piece->position = position;
  piece->rotationZ = rotationZ;
  MYDCategoryItems* list = PiecesOf(category);
  // A look may lack a list for the category, so one is added. This can move the other lists in
  // memory, which ends earlier pointers to them.
  if (!list) list = &Working().emplace_back(MYDCategoryItems{category, {}});
  list->items.push_back(piece);
  SyncMYDToList();
  return piece;
}

// Takes back the piece added last in the category and hands it over, or null when there is none.
Piece EventInfo::UndoLastMYD(Category cat) {
  MYDCategoryItems* list = PiecesOf(cat);
  if (!list || list->items.empty()) return nullptr;
  Piece last = std::move(list->items.back());
  list->items.pop_back();
  SyncMYDToList();
  return last;
}

Piece EventInfo::GetItem(Category cat, int itemId) const {
  return GetMYDAppliedItem(cat, StemOf(cat, itemId), itemId);
}

Piece EventInfo::GetMYDAppliedItem(Category category, const std::string& name, int) const {
  MYDCategoryItems* list = PiecesOf(category);
  if (!list) return nullptr;
  auto found = WithId(list->items, name);
  return found == list->items.end() ? nullptr : *found;
}

// Finds the piece in the working lists but erases it from the stored ones, then drops the working
// lists so that they are rebuilt without it. The result is taken first and keeps the piece alive
// for the caller.
Piece EventInfo::RemoveMYDAppliedItem(Category category, const std::string& name, int) {
  Piece removed;
  if (MYDCategoryItems* list = PiecesOf(category))
    if (auto found = WithId(list->items, name); found != list->items.end()) removed = *found;
  if (MYDCategoryItems* stored = Of(mydItemsList, category))
    if (auto found = WithId(stored->items, name); found != stored->items.end()) stored->items.erase(found);
  SyncMYDFromList();
  return removed;
}

// Compares the objects themselves, not their ids, so a copy of a piece does not match.
void EventInfo::RemoveMYDItem(Category cat, const Piece& item) {
  MYDCategoryItems* list = PiecesOf(cat);
  if (!list) return;
  if (auto found = std::find(list->items.begin(), list->items.end(), item); found != list->items.end())
    list->items.erase(found);
  SyncMYDToList();
}

void EventInfo::ClearMYD(Category cat) {
  MYDCategoryItems* list = PiecesOf(cat);
  if (!list) return;
  list->items.clear();
  SyncMYDToList();
}

void EventInfo::RemovePatternInstanceIDAppliedForDress(const std::string& instanceId) {
  auto& ids = patternItemsInstanceIdsForMYDDressing;
  if (auto found = std::find(ids.begin(), ids.end(), instanceId); found != ids.end()) ids.erase(found);
}

void EventInfo::UndressPieces() {
  for (MYDCategoryItems& list : Working()) list.items.clear();
  // After SyncMYDToList the flag is false: then only the working lists are emptied, and the stored
  // ones keep their pieces.
  if (isOneList) mydItemsList = Working();
}

void EventInfo::CopyPieces(const EventInfo& other) {
  // A look that was just read has its pieces in the stored list only, and so has one without categories.
  Lists source = other.Working().empty() ? other.mydItemsList : other.Working();
  // The lists are copies by now but still point at the other look's pieces; each is replaced by
  // its own copy, so that the two looks share none.
  for (MYDCategoryItems& list : source)
    for (Piece& piece : list.items) piece = Copy(piece);
  mydItemsList = std::move(source);
  SyncMYDFromList();
}
