/*
 * Holds the editable copies of the outfit tables and writes them out again. InitOutfitData copies
 * them from the resources, the panels' corrections go into these copies in memory, and the JSON
 * functions put them under the persistent folder. Innerwear takes another way: its places go into
 * the coordination config, by theme and model.
 */
#include <algorithm>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/json_helper.h"

using namespace engine;

namespace Qorv::ModelTools {
namespace {

std::vector<Category> CategoriesWithTables() {
  std::vector<Category> categories;
  // A sort order of 0 means that the category is missing from the canvas order, and such a
  // category has its table neither read at the start nor written with the rest.
  for (const EnumName& member : TypeOf<Category>().names)
    if (const auto category = static_cast<Category>(member.value); GetSortOrder(category) > 0)
      categories.push_back(category);
  return categories;
}

// The same relative path serves for reading the shipped table and for writing the edited one.
std::string PathOf(Category category) { return "Outfit/" + MyGame::GameVariables::GetCategoryName(category); }

}  // namespace

void ToolsManager::InitOutfitData() {
  for (Category category : CategoriesWithTables())
    if (const auto* shipped = Resources::Get<OutfitDatas>(PathOf(category))) outfits_[category] = *shipped;
}

OutfitInfo* ToolsManager::GetOutfitInfo(Category category, const std::string& outfitId) {
  // The pointer leads into the table itself, so a change through it is what gets saved later.
  // Callers have to expect null for an unknown item.
  return GetOutfitData(category).GetOutfitInfo(outfitId);
}

std::string ToolsManager::GetOutfitLayerName(Category category, const std::string& outfitId) {
  const OutfitInfo* layout = GetOutfitInfo(category, outfitId);
  return layout ? layout->layerName : std::string();
}

void ToolsManager::SaveLayerData(Category category, const std::string& outfitId, int layer) {
  if (OutfitInfo* layout = GetOutfitInfo(category, outfitId)) layout->layer = layer;
}

void ToolsManager::SaveCoordinationData(Category category, const std::string& outfitId,
                                        ItemCoordinate place) {
  // Innerwear is known by Category::None and its name. A name with top_ in it is filed as a top,
  // any other as a bottom.
  if (category == Category::None && outfitId.find("innerwear") != outfitId.npos)
    return GetInnerwearCoordinationConfig.SetCoordinate(outfitId.find("top_") != outfitId.npos, outfitId,
                                                        MainUIHandler::Instance->CurrentTheme,
                                                        current_->modelId, {place.x, place.y, place.z});
  OutfitInfo* layout = GetOutfitInfo(category, outfitId);
  if (!layout)
    return LogError(
        "SaveCoordinationData: OutfitInfo not found for category={} outfitId={}. "
        "Run Generate Outfit Layering JSON v2 first.",
        NameOf(category), outfitId);
  const std::string model(NameOf(current_->modelId));
  // Logged before the update, so existingCoord tells whether the model had a place already.
  LogInfo("[SaveCoordinationData] category={} outfitId={} model={} cordinate=({}, {}, {}) existingCoord={}",
          NameOf(category), outfitId, model, place.x, place.y, place.z,
          layout->GetCoordinates(model) != nullptr);
  layout->AddorUpdateCordinates(model, place);
  LogInfo("[SaveCoordinationData] coordinatesList count={} for {}", layout->coordinatesList.size(), outfitId);
}

void ToolsManager::SaveInnerwearCoordinate() {
  for (bool top : {true, false})
    if (current_ && !current_->InnerwearName(top).empty())
      SaveCoordinationData(Category::None, current_->InnerwearName(top),
                           PlaceOf(current_->Undergarment(top)));
}

bool ToolsManager::SaveOutfitDataJSON(Category category) {
  const std::string file = Places::Persistent() + "/" + PathOf(category) + ".txt";
  LogInfo("SAVE FOR: {}", NameOf(category));
  return Files::Write(file, JsonHelper::FormatJson(ToJson(GetOutfitData(category))));
}

bool ToolsManager::SaveAllOutfitDataJSON() {
  // Stops at the first table that cannot be written; the ones before it are already on disk and
  // the rest are left out.
  return std::ranges::all_of(CategoriesWithTables(),
                             [this](Category one) { return SaveOutfitDataJSON(one); });
}

}  // namespace Qorv::ModelTools
