// What the tables say about items, and about the people who wear them.
#include "engine/resources/resources.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/tables/static_tables.h"

using MyGame::Category;

// The answer depends on the running level, not only on the category: the same call can give
// another table once CurrentLevel::mode changes. A special mode without a source, or whose source
// has no table for the category, falls through to the built-in one.
OutfitDatas& GameDataManager::GetOutfitData(Category category) {
  GameMode mode = CurrentLevel::mode;
  if (mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge)
    if (const LevelSource* source = LevelSource::Of(mode))
      if (OutfitDatas* outfits = source->GetOutfitData(category)) return *outfits;
  // The map makes an empty entry for a category that it does not have yet, so there is always a
  // table to refer to.
  return StaticTables::Get().outfits[category];
}

// Looks in the table that GetOutfitData picks for the running mode, so an item can have a layout
// in one mode and none in another.
const OutfitInfo* GameDataManager::GetOutfitInfo(Category category, const std::string& itemId) {
  return std::as_const(GetOutfitData(category)).GetOutfitInfo(itemId);
}
std::string GameDataManager::GetOutfitPlacement(Category category, const std::string& itemId) {
  const OutfitInfo* info = GetOutfitInfo(category, itemId);
  return info ? info->placement : "";
}
std::string GameDataManager::GetOutfitLayerName(Category category, const std::string& itemId) {
  const OutfitInfo* info = GetOutfitInfo(category, itemId);
  return info ? info->layerName : "";
}

using Masks = GameDataManager::MaskLookup;
const Masks& GameDataManager::AccessoryMaskLookup() { return StaticTables::Get().accessoryMasks; }
const Masks& GameDataManager::BottomMaskLookup() { return StaticTables::Get().bottomMasks; }
const Masks& GameDataManager::DressMaskLookup() { return StaticTables::Get().dressMasks; }
const Masks& GameDataManager::TopMaskLookup() { return StaticTables::Get().topMasks; }

CompanionLooksScriptableObject& GameDataManager::CompanionLooks() {
  return StaticTables::Get().companionLooks;
}

// A challenge has no defaults of its own: its levels count as what they are played as.
static GameMode ModeOfDefaults() {
  // Only a challenge needs the second step: one that is played as versus asks for the defaults of
  // Multiplayer, any other for those of SinglePlayer.
  if (CurrentLevel::mode != GameMode::SpecialChallenge) return CurrentLevel::mode;
  return LevelRules::isMultiPlayerGameplay() ? GameMode::Multiplayer : GameMode::SinglePlayer;
}

// Reads the theme and mode of the current level, so that level has to be set before. Without the
// config the choice is 0.
void GameDataManager::GetRandomSkintoneAndInner(const std::string& model) {
  auto* config = engine::Resources::Get<DefaultInnerWearConfig>(DefaultInnerWearConfig::ASSET_NAME);
  RunState::CurrentInnerWear =
      config ? config->GetDefaultInnerWear(model, CurrentLevel::Theme(), ModeOfDefaults()) : 0;
}

void GameDataManager::GetRandomGroom(const std::string& model) {
  // Reset first, so that the groom of an earlier level does not stay when the design mode returns
  // early or the config is missing.
  RunState::CurrentGroom = -1;
  if (CurrentLevel::mode == GameMode::MakeYourDress) return;  // designs are worn alone
  if (auto* config = engine::Resources::Get<DefaultGroomConfig>(DefaultGroomConfig::ASSET_NAME))
    RunState::CurrentGroom = config->GetDefaultGroom(model, CurrentLevel::Theme(), ModeOfDefaults());
}
