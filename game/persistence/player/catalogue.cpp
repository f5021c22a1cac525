#include <algorithm>

#include "game/persistence/inventory/inventory_config.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;

std::vector<Table>* QorvPlayerState::GetSourceTable(Category category, bool considerMode) {
  GameMode mode = CurrentLevel::mode;
  bool isSpecial = mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  if (LevelSource* source = considerMode && isSpecial ? LevelSource::Of(mode) : nullptr)
    if (std::vector<Table>* own = source->GetSourceTable(category); own && !own->empty()) return own;
  InventoryConfig* inventory = InventoryConfig::Of(category);
  return inventory ? &inventory->tables : nullptr;
}

Table* QorvPlayerState::GetTable(Category category, const std::string& label) {
  std::vector<Table>* rows = GetSourceTable(category, true);
  if (!rows) return nullptr;
  auto row = std::ranges::find(*rows, label, &Table::label);
  return row == rows->end() ? nullptr : &*row;
}

void QorvPlayerState::SaveItemJsons() { InventoryConfig::SaveAll(); }
