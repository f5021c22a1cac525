// What the items of the running level are to the player, and what a scored look was made of.
#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/lists.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;

namespace {

// Whether the running level has an item under a tag. A position that is not in the order has none.
bool IsTagged(const std::string& itemId, const char* tag) {
  // The sign is tested first, so the tables are not asked for the tagged items of a negative
  // level.
  int level = GameDataManager::GetLevelOrderIndex(CurrentLevel::mode, CurrentLevel::position);
  return level >= 0 &&
         Contains(GameDataManager::GetTaggedItemsForLevel(level, CurrentLevel::mode, tag), itemId);
}
// Relevance goes by the level's id and mode, unlike the tags, which go by its place in the order.
bool IsRelevant(const std::string& itemId) {
  return Contains(GameDataManager::getRelevantItemsForLevel(CurrentLevel::id, CurrentLevel::mode), itemId);
}

// An item without an entry counts as having no price, and so does each item while the price table
// is not loaded, since GetItemCost gives null in both cases.
bool HasPrice(const std::string& itemId) {
  const LockedItemCategory* price = Qorv::GameManager::GetItemCost(itemId);
  return price && price->currencyType != MyGame::CurrencyType::None;
}

}  // namespace

namespace Qorv {

// --- Questions ---

const LockedItemCategory* GameManager::GetItemCost(const std::string& itemId) {
  // The category is read out of the item's name, so callers need no more than the id. The result
  // may be null and has to be tested before use.
  return itemPriceConfig
             ? itemPriceConfig->GetItemCost(MyGame::GameVariables::GetCategoryFromItemName(itemId), itemId)
             : nullptr;
}

bool GameManager::IsItemHot(const std::string& itemId) { return IsTagged(itemId, "Hot"); }
bool GameManager::IsItemPerfect(const std::string& itemId) { return IsTagged(itemId, "Perfect"); }

// Here locked means the kind of item that costs something, not one that cannot be worn. What the
// player has unlocked by coin still counts, with or without a price; for a bot the price alone
// decides.
bool GameManager::IsItemLocked(const std::string& itemId, bool isBot) {
  return (!isBot && QorvPlayerState::IsItemUnlockedByCoin(itemId)) || HasPrice(itemId);
}
// Price decides for a bot, the coin unlock for the player. A relevant item with a price that the
// player has not unlocked by coin is therefore left to IsItemRelevantUnLocked.
bool GameManager::IsItemRelevantLocked(const std::string& itemId, bool isBot) {
  return IsRelevant(itemId) && (isBot ? HasPrice(itemId) : QorvPlayerState::IsItemUnlockedByCoin(itemId));
}
// The second argument changes nothing: the player's unlocks decide for a bot as well.
// ScoreCalculator::ClassOf asks IsItemRelevantLocked first, so a bot's relevant items with a price
// are settled before they get here.
bool GameManager::IsItemRelevantUnLocked(const std::string& itemId, bool) {
  return IsRelevant(itemId) && !QorvPlayerState::IsItemUnlockedByCoin(itemId);
}

// The button needs a placement other than "blank" and a 1 under the category's lower-case name in
// the table. A table that is no object, a missing key or a value that is no number gives false.
// Without a look the placement is asked for an empty id.
bool GameManager::CanShowClearButton(Category currentCat) {
  std::string item = currentPlayerEvent ? currentPlayerEvent->GetOutfitID(currentCat) : "";
  if (GameDataManager::GetOutfitPlacement(currentCat, item) == "blank") return false;
  const engine::Json& table = GameDatas::DynamicClearButtonData;
  if (!table.is_object()) return false;
  auto entry = table.find(engine::Lower(engine::NameOf(currentCat)));
  return entry != table.end() && entry->is_number() && *entry == 1;
}

// --- The items of a look ---

static AppliedItem Describe(const std::string& itemId, Category category) {
  // The caller's category is used here, not the one read from the name as in GetItemCost, so an
  // empty id can be described too.
  const LockedItemCategory* price =
      GameManager::itemPriceConfig ? GameManager::itemPriceConfig->GetItemCost(category, itemId) : nullptr;
  AppliedItem item{.id = itemId, .category = category};
  item.placement = GameDataManager::GetOutfitPlacement(category, itemId);
  // Hot and perfect build on this flag, so it has to be set before them. In a RudeDiza level
  // nothing is marked as priced, and thus nothing as hot or perfect. An item with both tags is
  // recorded as hot, while ClassOf scores it as perfect.
  item.isPriced = price && price->currencyValue >= 1 && CurrentLevel::Type() != MyGame::LevelType::RudeDiza;
  item.isHot = item.isPriced && GameManager::IsItemHot(itemId);
  item.isPerfect = item.isPriced && !item.isHot && GameManager::IsItemPerfect(itemId);
  // The open styling screen holds the relevant items for this record; with no such screen open the
  // flag stays false.
  const auto* styling = OpenScreen<StylingScreen>();
  item.isRelevant = styling && Contains(styling->GetRelevant(), itemId);
  item.isInCatalogue = Ask().catalogueEntry(itemId) != nullptr;
  // The ready-made looks of other levels have most of the wardrobe in them.
  item.isInAiLook = RunState::isAiLevel && GameManager::IsItemPartOfAiLook(itemId);
  return item;
}

// The scoring calls this for each piece of the player's look, so one item may come by more than
// once. The seasonal and catalogue lists keep a single entry for it.
void GameManager::InitModelAppliedItem(const std::string& applied_Item, Category category) {
  std::string id = applied_Item;
  // Skin and hair are recorded even when nothing was chosen, under the number 0. Other categories
  // keep an empty id.
  if (id.empty() && category == Category::Skintone) id = "skintone_0";
  if (id.empty() && category == Category::Hair) id = "hair_0";
  appliedItems.Add(Describe(id, category));
  if (Ask().isSeasonal(id)) AddOnce(seasonalAssets, id);
  if (auto* entry = Ask().catalogueEntry(id); entry && !Contains(catalogDataApplied, entry))
    catalogDataApplied.push_back(entry);
}

// Calculate calls this before it counts the player's look; without it, items of the look scored
// before would stay in the records.
void GameManager::ResetModelAppliedItem() {
  appliedItems.Reset();
  seasonalAssets.clear();
  catalogDataApplied.clear();
}

// The item is described as of this call, so its flags belong to the level that is running at the
// purchase.
void GameManager::UpdatePurchasedItem(Category category, const std::string& applied_Item) {
  appliedItems.AddPurchase(Describe(applied_Item, category));
}

void GameManager::SetNoneSelectionsForAnalytics(const std::string& assetIds, int count) {
  noneAssetIds = assetIds;
  noneAssetCount = count;
}

void GameManager::UpdateNewTagitem(const std::string& itemId) { AddOnce(newTagItemsForEvents, itemId); }

// Sorts the seasonal items of the scored look into two comma-separated lists. With a, b and c
// applied and b among the new ones, seenTag becomes "a,c" and unseenTag "b"; a list with nothing
// in it becomes "none". Items are appended to what the strings hold, so pass them empty.
void GameManager::GetSeenUnseenTag(std::string& seenTag, std::string& unseenTag) {
  for (const std::string& item : seasonalAssets) {
    std::string& tag = Contains(newTagItemsForEvents, item) ? unseenTag : seenTag;
    if (!tag.empty()) tag += ',';
    tag += item;
  }
  for (std::string* tag : {&seenTag, &unseenTag})
    if (tag->empty()) *tag = "none";
}

bool GameManager::IsItemPartOfAiLook(const std::string& itemId) {
  if (itemId.empty()) {
    engine::LogWarning("[AIStylistManager] Tried to check if a null or empty item ID is part of AI look");
    return false;
  }
  // The look is asked for in lower case, so the case of the caller's id does not matter.
  return !Ask().aiLookOf(engine::Lower(itemId)).empty();
}

}  // namespace Qorv

// What the player does not own is taken off a look; free items, and those that no table knows, stay.
void EventInfo::RemoveLockedAsset(Category cat) {
  // True means that the item comes off. An item stays if it has no row, is unlocked, or has no
  // price of at least 1; while the price table is not loaded, everything stays.
  auto isLocked = [cat](int number) {
    std::string id = GetMultipleItemData(cat, number);
    const Table* row = QorvPlayerState::GetTable(cat, id);
    if (!row || row->IsUnlocked() || !Qorv::GameManager::itemPriceConfig) return false;
    const LockedItemCategory* price = Qorv::GameManager::itemPriceConfig->GetItemCost(cat, id);
    return price && price->currencyValue >= 1;
  };
  RemoveItems(cat, isLocked, [cat](int number) {
    return GameDataManager::GetOutfitPlacement(cat, GetMultipleItemData(cat, number));
  });
}
