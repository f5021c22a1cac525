/*
 * Finds and keeps the item tables of the categories. GetInventoryConfig loads a table at the first
 * request and puts the player's unlocks on its rows; GetSourceTable chooses between it and the
 * table of a special mode, and GetTable searches the chosen one. UpdateItemJsons asks for every
 * category before the update runs, whereas SaveItemJsons writes just those loaded so far.
 */
#include <algorithm>
#include <map>
#include <set>

#include "engine/resources/resources.h"
#include "game/foundation/levels/level_source.h"
#include "game/persistence/player/inventory.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;

namespace {
// By category; null for one without items.
std::map<Category, InventoryConfig*> inventories;
}  // namespace

InventoryConfig* QorvPlayerState::GetInventoryConfig(Category category) {
  // A new entry starts as null and stays in the map, so a category without a file is looked for
  // once and not at each request.
  auto [entry, isNew] = inventories.try_emplace(category, nullptr);
  std::string path = fmt::format("Inventory/{}", engine::NameOf(category));
  if (isNew && !engine::Resources::Find(path, {".json"}).empty()) {
    entry->second = engine::Resources::Get<InventoryConfig>(path);
    if (entry->second) {
      entry->second->InitConfig();
      UnlockOwnedRows(entry->second->tables);
    }
  }
  return entry->second;
}

void QorvPlayerState::UnlockOwnedRows(std::vector<Table>& rows) {
  // The set holds views of the strings in itemsUnlocked, so that list must not change while the
  // set is in use.
  const std::set<std::string_view> bought(itemsUnlocked.begin(), itemsUnlocked.end());
  for (Table& row : rows) {
    if (row.IsUnlocked()) continue;
    const ProgressionData* known = tableProgression.GetData(row.Category, row.Index(), true);
    // Either record is enough, the list of items or the progression. Rows are only opened here,
    // never locked.
    if (bought.contains(row.label()) || (known && known->isUnlocked)) row.UpdateStatus(true);
  }
}

void QorvPlayerState::UpdateItemJsons() {
  for (const engine::EnumName& category : engine::TypeOf<Category>().names)
    GetInventoryConfig(static_cast<Category>(category.value));
  InventoryConfig::UpdateScenario();
}

void QorvPlayerState::SaveItemJsons() {
  for (auto& [category, inventory] : inventories)
    if (inventory) inventory->SaveLocal();
}

std::vector<Table>* QorvPlayerState::GetSourceTable(Category category, bool considerMode) {
  GameMode mode = CurrentLevel::mode;
  bool isSpecial = mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  // The special mode's own rows win only if there are some: no source, a null table or an empty
  // one leads on to the category's inventory.
  if (LevelSource* source = considerMode && isSpecial ? LevelSource::Of(mode) : nullptr)
    if (std::vector<Table>* own = source->GetSourceTable(category); own && !own->empty()) return own;
  InventoryConfig* inventory = GetInventoryConfig(category);
  return inventory ? &inventory->tables : nullptr;
}

Table* QorvPlayerState::GetTable(Category category, const std::string& label) {
  std::vector<Table>* rows = GetSourceTable(category, true);
  if (!rows) return nullptr;
  auto row = std::ranges::find(*rows, label, &Table::label);
  // The pointer leads into the vector itself: changes reach the table, and adding or removing rows
  // can make it invalid.
  return row == rows->end() ? nullptr : &*row;
}
