// A photo filter that is "worn": it goes to the cameras that show this model.
#include "engine/core/log.h"
#include "game/character/character_model.h"
#include "game/character/filters/filter_asset.h"
#include "game/character/filters/post_effects.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"

using namespace engine;
using namespace PhotoFilters;

namespace {

// Puts a photo filter in force by raising its material to the cameras as an event, not by drawing
// it on the figure. LoadFilter looks up the filter's text by id, parses it and calls
// ApplyModelDress, which hands over the material and then fetches the picture for the filters
// layer. ClearFilter empties that layer and raises a null filter. Outside gameplay filter mode
// nothing is raised.
void HandToCameras(const Filter& filter, bool isPlayer) {
  if (!RunState::IsFilterModeGameplay) return;
  PostEffectController::SetMaterialAction.Raise(filter);
  if (isPlayer) PlayerCompareScreenPostEffectController::SetMaterialAction.Raise(filter);
  else OpponentCompareScreenPostEffectController::SetMaterialAction.Raise(filter);
}

}  // namespace

void CharacterModel::LoadFilter(const std::string& id, ItemCanvas canvas) {
  // Shared by the look-up and the step after it, since both may run once this function has
  // returned.
  auto found = std::make_shared<std::string>();
  Routine lookUp = AssetBundleAPIBehaviour::Instance().GetContentSOForFilters(
      canvas, id, [found](const std::string& text) { *found = text; });
  Await(filters.Get(), id, std::move(lookUp), [=, this] {
    // Text that cannot be read as a filter stops here, before anything is raised.
    if (auto asset = FilterSO::Read(*found, id)) ApplyModelDress(Category::Filters, id, *asset, canvas);
  });
}

void CharacterModel::ApplyModelDress(Category category, const std::string& fileName, const FilterSO& asset,
                                     ItemCanvas canvas) {
  if (category != Category::Filters)
    return LogWarning("ApplyModelDress(AudioClip) called for non-music category.");
  HandToCameras(asset.material, IsPlayer);
  if (filters)
    Fetch(filters.Get(), canvas, {fileName}, [this](const Pictures& art) { filters->sprite = art[0]; });
}

void CharacterModel::ClearFilter() {
  awaited_.erase(filters.Get());  // also on a figure without that layer
  Empty(filters.Get());
  HandToCameras(nullptr, IsPlayer);
}
