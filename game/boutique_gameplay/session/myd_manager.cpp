/*
 * Answers what the current model and theme offer, from two resource tables, and keeps the chosen
 * skin tone and the piece numbers of the running design. The lookups read currentModel and
 * currentTheme at each call, so a change of either takes effect at once and nothing has to be
 * refreshed.
 */
#include "game/boutique_gameplay/session/myd_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"

using namespace engine;
using MyGame::GameVariables;

namespace {

// Null for a category without an entry. SettingsOf logs that; IsMYDThumbnailTallTheme quietly
// takes it as no.
const CanvasTypeSettings* FindSettings(MyGame::Category category) {
  return Resources::Table<MYDCanvasConfig>("MYDCanvasConfig").GetCanvasTypeSettings(category);
}

}  // namespace

MYDManager& MYDManager::Instance() {
  static MYDManager manager;
  return manager;
}

MYDProgression& MYDManager::ProgressData() { return Saved::mYDProgression; }
int MYDManager::SubmittedCount() { return static_cast<int>(ProgressData().MYDSubmitted.size()); }

// --- What is offered ---

const MYDModelCanvasData& MYDManager::GetModelCanvasData() const {
  return Resources::Table<MYDConfig>("MYDConfig").GetModelCanvasData(currentModel);
}

const MYDCanvasThemeData& MYDManager::GetCanvasData() const {
  return Resources::Table<MYDConfig>("MYDConfig").GetCanvasData(currentModel, currentTheme);
}

// Keeps the order of the canvases, and is empty when the model or the theme is unknown.
std::vector<MyGame::Category> MYDManager::GetItemCategory() const {
  std::vector<Category> categories;
  for (const std::string& canvas : GetCanvasData().canvases)
    categories.push_back(GameVariables::GetCategoryByName(canvas));
  return categories;
}

const CanvasTypeSettings& MYDManager::SettingsOf(Category category) {
  static const CanvasTypeSettings nothing{.allowMultipleItems = false,
                                          .applyColorToItems = false,
                                          .applyPatternToItems = false,
                                          .allowedControls = ControlType::None};
  if (const CanvasTypeSettings* settings = FindSettings(category)) return *settings;
  LogError("MYDManager: No settings found for canvas type {}", NameOf(category));
  return nothing;
}

bool MYDManager::IsMYDThumbnailTallTheme(Category category) {
  const CanvasTypeSettings* settings = FindSettings(category);
  return settings && settings->tallThumbnails;
}

MyGame::SubCategory MYDManager::GetSubCategory(int) const {
  return GameVariables::GetSubCategoryByName(currentTheme);
}

const AssetBundleLevelInfoData* MYDManager::GetAssetBundleLevelInfo(int) const {
  // An empty theme name marks the record that stands for one not found.
  if (const MYDCanvasThemeData& theme = GetCanvasData(); !theme.themeName.empty())
    return &theme.assetBundleInfo;
  LogError(
      "MYDManager: Cannot get asset bundle level info - canvas data is null for model '{}' and theme '{}'",
      currentModel, currentTheme);
  return nullptr;
}

// --- The skin tone ---

std::string MYDManager::CurrentSkintone() const {
  // An explicit choice wins, then the model's first tone, then the fixed label below.
  if (!CurrentSkintoneSelected.empty()) return CurrentSkintoneSelected;
  const auto& tones = GetModelCanvasData().skintoneSelectionData;
  return tones.empty() ? "skintone_360" : tones.front().skintneID;
}

bool MYDManager::IsAllowedMYDSkintone(const std::string& label) const {
  const auto& tones = GetModelCanvasData().skintoneSelectionData;
  // Case does not matter: Skintone_360 matches skintone_360.
  auto isIt = [&](const MYDSkintonesData& tone) { return Lower(tone.skintneID) == Lower(label); };
  return !label.empty() && (tones.empty() || std::ranges::any_of(tones, isIt));
}

void MYDManager::SyncSkintoneFromAppliedItem(const std::string& label) {
  if (label.empty()) return;
  GameDatas::defaultSkintone = CurrentSkintoneSelected = label;
  // The label skintone_360 splits into skintone and 360 and gives 360. One without an underscore
  // gives a warning and 0, though the label itself has already been kept above.
  const auto parts = Split(label, '_');
  const auto number = parts.size() > 1 ? ParseNumber<int>(parts.back()) : std::nullopt;
  if (!number) LogWarning("Failed to parse skintone ID from '{}'", label);
  RunState::CurrentSkintone = number.value_or(0);
}

// --- Numbers ---

void MYDManager::GetAndIncrementMYDInstanceCounter(const EventInfo& look, Category category,
                                                   const std::string& item) {
  int& number = mydInstanceCounters[item];
  // Goes up at least once, then past the names that the look already has: from a fresh counter
  // with 1 and 2 taken it stops at 3. That happens in a design opened again, whose pieces are
  // there although BeginLevel has cleared the counters.
  do ++number;
  while (look.GetMYDAppliedItem(category, fmt::format("{}_MYD_{}_{}", NameOf(category), item, number), 0));
}

int MYDManager::GetAndIncrementMYDInstanceID(const std::string& item) {
  // Leaves an existing number as it is. An item not yet counted is entered with 1, so the next
  // increment tries 2 first.
  return mydInstanceCounters.try_emplace(item, 1).first->second;
}
