/*
 * Runs a scene that shows one model in a given or a random look. For a random one it picks a
 * level, gathers what the level's bundles offer for each category of its contest, and passes the
 * draws to Dress. Dress clears away the last figure, makes a new one and starts the routine that
 * puts the items on. OnCreate loads the tables that all this reads.
 */
#include "game/character/fitting_room.h"

#include <fmt/ranges.h>

#include "engine/core/random.h"
#include "engine/ui/label.h"
#include "game/character/rules/categories.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;
using MyGame::Category;

COMPONENT(FittingRoom, (background, companion, caption), (DressAtRandom))

namespace {

template <class T>
const T& AnyOf(const std::vector<T>& all) {
  // The list must not be empty, and the result refers into it, so the list has to outlive its use.
  return all[Random::Range(0, static_cast<int>(all.size()))];
}

// What a level's tray can offer of a category.
std::vector<std::string> TrayOf(const AssetBundleLevelInfoData& level, Category category) {
  std::vector<std::string> items;
  for (const OutfitInfo& layout : GameDataManager::GetOutfitData(category).outfitLayerDatas)
    if (std::ranges::count(level.assetBundleList, layout.assetBundleName) > 0 &&
        layout.GetCoordinates(level.modelID) && !layout.id.ends_with("_fullmodel"))
      items.push_back(layout.id);
  return items;
}

}  // namespace

void FittingRoom::OnCreate() {
  GameDataManager::Init();
  RunState::IsFilterModeGameplay = true;
}

void FittingRoom::Dress(const std::string& modelId, const std::vector<std::string>& items) {
  // Stopped before the model is destroyed, or the routine would go on dressing a figure that is
  // gone.
  dressing_.Stop();
  if (model) {
    model->ResetModelDress(Category::Filters);
    model->GetObject()->Destroy();
  }
  background->sprite = companion->sprite = nullptr;
  caption->SetText(fmt::format("{}: {}", modelId, fmt::join(items, " ")));
  model = CharacterModel::Make(modelId, GetObject());
  // If no model can be made, the scene stays empty under a caption that still names what was asked
  // for.
  if (!model) return;
  model->LoadModelSkin(modelId);
  dressing_ = StartRoutine(model->Wear(items));
}

void FittingRoom::DressAtRandom() {
  AssetBundleLevelInfo::Load();
  const AssetBundleLevelInfoData& level = AnyOf(AssetBundleLevelInfo::offlineAssetBundleLevelInfoDataList);
  std::vector<Category> canvases =
      GameDataManager::EventsContest(GameMode::SinglePlayer).Category(level.level - 1);
  canvases.push_back(Category::Skintone);
  std::vector<std::string> items;
  // A category with slots gets three draws, which may hit the same item twice; others get one.
  // Empty trays are skipped because AnyOf needs an item.
  for (Category category : canvases)
    if (const auto tray = TrayOf(level, category); !tray.empty())
      for (int left = HasSlots(category) ? 3 : 1; left > 0; --left) items.push_back(AnyOf(tray));
  Dress(level.modelID, items);
}

void FittingRoom::PlaceCompanion(SpriteRenderer& picture) {
  picture.GetObject()->SetLocalPosition({2.1f, 0, 0});
}
