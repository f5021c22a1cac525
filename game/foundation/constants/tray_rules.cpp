/*
 * Answers what the styling screen may show or must require, by weighing the run's tunables and the
 * saved records against the running level. Most lists are comma texts that are parsed again at
 * each call, so a changed setting counts from the next question on. The side of the canvas panel
 * has two writers: the player's choice, which is saved, and the remote wish, which gives way to
 * it.
 */
#include "game/foundation/constants/tray_rules.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"

using namespace MyGame;

namespace {

// The trimmed pieces of a comma list, without empty ones.
std::vector<std::string> Pieces(std::string_view list) {
  std::vector<std::string> pieces;
  // Trimming comes before the test for emptiness, so "a, ,b" gives "a" and "b".
  for (const std::string& piece : engine::Split(list, ','))
    if (auto trimmed = engine::Trim(piece); !trimmed.empty()) pieces.emplace_back(trimmed);
  return pieces;
}

bool Contains(std::string_view list, std::string_view item) {
  auto pieces = Pieces(list);
  return std::find(pieces.begin(), pieces.end(), item) != pieces.end();
}

std::vector<std::string> CommaSplit(const std::string& list) {
  // Unlike Pieces, this does not trim what Split yields; an empty list gives no entries.
  return list.empty() ? std::vector<std::string>() : engine::Split(list, ',');
}

}  // namespace

bool TrayRules::IsDoneAfterAllCanvasesActive() {
  // Levels in the mode MakeYourDress never wait, whatever the switch says.
  return Tunables::DoneAfterAllCanvasesEnabled == 1 && CurrentLevel::mode != GameMode::MakeYourDress;
}
bool TrayRules::IsAllLevelSideCanvasScrollEnabled() { return Tunables::SideCanvasScrollEnabled == 1; }
bool TrayRules::IsMandatoryFreeItemTrimActive() { return Tunables::MandatoryFreeItemTrimEnabled == 1; }

bool TrayRules::IsNoneInTraysActive() {
  std::string mode(engine::NameOf(CurrentLevel::mode)), level = std::to_string(CurrentLevel::id);
  // The mode must stand in the list under its enumerator name, in the same case. An empty list of
  // modes therefore turns the cards off everywhere, while an empty list of themes allows them all.
  if (Tunables::NoneInTraysEnabled == 0 || !Contains(Tunables::NoneInTraysModes, mode)) return false;
  // A bare "12" shuts out level 12 in every listed mode, "Multiplayer:12" only the one in that
  // mode.
  if (Contains(Tunables::NoneInTraysExcludeLevels, level) ||
      Contains(Tunables::NoneInTraysExcludeLevels, mode + ":" + level))
    return false;
  LevelType type = CurrentLevel::Type();
  for (const std::string& piece : Pieces(Tunables::NoneInTraysExcludeLevelTypes)) {
    auto excluded = engine::ValueOf<LevelType>(piece);
    // Treat events are told by the event, not by the type of their levels.
    if (excluded == LevelType::VuvudorEdades ? Qorv::GameManager::IsVuvudorEdadeEvent : excluded == type)
      return false;
  }
  return true;
}

bool TrayRules::IsNoneInTraysSubCategoryAllowed(SubCategory theme) {
  if (Tunables::NoneInTraysSubcats.empty()) return true;
  // Names go through GetSubCategoryByName, which ignores case and turns an unknown name into
  // Modern; such an entry allows the cards for Modern.
  auto allowed = Pieces(Tunables::NoneInTraysSubcats);
  return std::any_of(allowed.begin(), allowed.end(), [&](const std::string& name) {
    return GameVariables::GetSubCategoryByName(name) == theme;
  });
}

// The reference leads to the saved field itself, so it shows later changes of that field. It must
// be asked for again when the level changes, because the type of the level picks the field.
const std::string& TrayRules::MandatoryItem() {
  switch (CurrentLevel::Type()) {
    case LevelType::Makeup: return Saved::MandatoryItemsForMakeup;
    case LevelType::RudeDiza: return Saved::MandatoryItemsForRudeDiza;
    default: return Saved::MandatoryItems;
  }
}

std::vector<std::string> TrayRules::GetMandatoryItemList() { return CommaSplit(MandatoryItem()); }
std::vector<std::string> TrayRules::GetNewCanvasItemList() { return CommaSplit(Saved::NewCanvases); }
bool TrayRules::IsMandatoryItem(Category category) {
  std::string name = GameVariables::GetCategoryName(category);
  // Category None and AI2DStylist have an empty name and are never mandatory. Beach has to be
  // listed as "swim", since that is the name GetCategoryName gives it.
  return !name.empty() && Contains(MandatoryItem(), name);
}

void TrayRules::ChooseCanvasSide(bool isRight) {
  Saved::ToggleCanvasPanelShift = isRight;
  // This mark makes ApplyCanvasPanelShiftFromRemote leave the side alone. It is set before saving,
  // so that the choice and its mark are stored together.
  Saved::IsCanvasSideChosen = true;
  SaveOnThisDevice();
}
void TrayRules::ApplyCanvasPanelShiftFromRemote() {
  if (!Saved::IsCanvasSideChosen) Saved::ToggleCanvasPanelShift = Tunables::CanvasPanelShift;
}
