/*
 * Tells which items are new, which of them are seasonal and which levels offer a seasonal one, and
 * records what the player has seen. InitConfig works out one flag per level for each of the two
 * modes, and LevelContainSeasonalItems only reads those flags, so a later change to the items or
 * the level tables needs another InitConfig. Items are looked up by category first and then by
 * name. The progress functions work on one shared record in Saved, grouped by category in the same
 * way.
 */
#include "game/fresh_arrival_system/fresh_arrival_config.h"

#include <algorithm>

#include "game/foundation/constants/tunables.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"

using MyGame::Category;

// Adding may move the stored entries, so a pointer from GetFreshArrivalItem must not be kept
// across this call.
void FreshArrivalData::AddOrUpdateItem(const std::string& item, bool seasonal) {
  if (!std::ranges::count(freshArrivalItemInfos, item, &FreshArrivalItemInfo::item))
    freshArrivalItemInfos.push_back({item, seasonal});
}

void FreshArrivalConfig::InitConfig() {
  containSeasonalItems_SP = SeasonalLevels(GameMode::SinglePlayer);
  containSeasonalItems_MP = SeasonalLevels(GameMode::Multiplayer);
}

// A level is seasonal if it uses the category of a seasonal item and the asset bundle of that item
// is in the level's own bundle list. Both are needed: a bundle alone does not count when the level
// lacks the category.
std::vector<bool> FreshArrivalConfig::SeasonalLevels(GameMode mode) const {
  const auto& levels = GameDataManager::EventsContest(mode);
  auto offers = [&](int level, const FreshArrivalData& group) {
    // Levels count from 0 in the table but from 1 in the bundle info, so index 0 asks for level 1.
    const auto* content = AssetBundleLevelInfo::GetLevelInfoData(level + 1, mode);
    if (!content || !std::ranges::count(levels.Category(level), group.category)) return false;
    return std::ranges::any_of(group.freshArrivalItemInfos, [&](const FreshArrivalItemInfo& entry) {
      const OutfitInfo* layout = GameDataManager::GetOutfitInfo(group.category, entry.item);
      // An item that the outfit table does not know has no bundle to compare and is passed over.
      return entry.isSeasonal && layout &&
             std::ranges::count(content->assetBundleList, layout->assetBundleName);
    });
  };
  std::vector<bool> seasonal;
  for (int level = 0; level < levels.TotalLevel(); ++level)
    seasonal.push_back(
        std::ranges::any_of(freshArrivalDatas, [&](const auto& group) { return offers(level, group); }));
  return seasonal;
}

const FreshArrivalItemInfo* FreshArrivalConfig::GetFreshArrivalItem(const std::string& item,
                                                                    Category category) const {
  // The search ends at the first group of the category, so the items of one category belong in one
  // group.
  auto group = std::ranges::find(freshArrivalDatas, category, &FreshArrivalData::category);
  if (group == freshArrivalDatas.end()) return nullptr;
  auto entry = std::ranges::find(group->freshArrivalItemInfos, item, &FreshArrivalItemInfo::item);
  return entry == group->freshArrivalItemInfos.end() ? nullptr : &*entry;
}

const FreshArrivalItemInfo* FreshArrivalConfig::EntryOf(const std::string& item) {
  const FreshArrivalConfig* config = Qorv::GameManager::freshArrivalConfig;
  if (!config) return nullptr;
  return config->GetFreshArrivalItem(item, MyGame::GameVariables::GetCategoryFromItemName(item));
}

bool FreshArrivalConfig::IsSeasonal(const std::string& item) {
  const FreshArrivalItemInfo* entry = EntryOf(item);
  return entry && entry->isSeasonal;
}

bool FreshArrivalConfig::LevelContainSeasonalItems(int levelIndex, GameMode mode) const {
  const auto& seasonal = mode == GameMode::Multiplayer ? containSeasonalItems_MP : containSeasonalItems_SP;
  // A negative index turns into a huge unsigned number, so the one comparison with the size
  // rejects it too: -1 fails just like an index past the end.
  const auto level = static_cast<std::size_t>(levelIndex);
  return Tunables::showSeasonal && level < seasonal.size() && seasonal[level];
}

// --- What the player has seen ---

FreshArrivalProgressionData& FreshArrivalProgress::Data() { return Saved::freshArrivalProgressionData; }

bool FreshArrivalProgress::IsAlreadyChecked(const std::string& item, Category category) {
  const auto& seen = Data().newTagsItemsList;
  auto group = std::ranges::find(seen, category, &NewTagItems::category);
  return group != seen.end() && std::ranges::count(group->items, item);
}

void FreshArrivalProgress::UpdateNewTagItem(const std::string& item, Category category) {
  // The reference is needed, since the change has to reach the saved record and not a copy.
  auto& seen = Data().newTagsItemsList;
  auto group = std::ranges::find(seen, category, &NewTagItems::category);
  // The first item of a category opens its group. A repeated item changes nothing, so each name is
  // added once.
  if (group == seen.end()) seen.push_back({category, {item}});
  else if (!std::ranges::count(group->items, item)) group->items.push_back(item);
}

void FreshArrivalProgress::UpdateFreshArrvialPopup(bool value, bool isExistingUser) {
  (isExistingUser ? Data().existingUserPopupShown : Data().newPopupShown) = value;
}
