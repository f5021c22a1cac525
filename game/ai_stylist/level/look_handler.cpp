/*
 * Turns the item ids of a look into items with a category and puts them on the model. Initialize
 * gathers the items of all the level's looks and loads them ahead, while Wear works with those of
 * one look. The groom is saved before a look goes on, so that it can be put back.
 */
#include "game/ai_stylist/level/look_handler.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/screens.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;

namespace Qorv::AIStylist {

COMPONENT(AIStylist2DLookHandler, (), ())

namespace {

std::vector<AIStylist2DLookItem> ItemsOf(const std::vector<std::string>& ids) {
  std::vector<AIStylist2DLookItem> items;
  // Ids without a recognised category are left out, so a look can have fewer items than its entry
  // lists.
  for (const std::string& id : ids)
    if (Category category = AIStylist2DLookHandler::GetCategoryFromFileName(id); category != Category::None)
      items.push_back({Lower(id), category});
  return items;
}

}  // namespace

Category AIStylist2DLookHandler::GetCategoryFromFileName(const std::string& fileName) {
  // Takes the part before the first underscore, or the whole name if there is none. "Dress_Red_2"
  // gives "dress" and is accepted; "Drss_Red_2" gives "drss", for which the vocabulary also
  // answers Dress, and so ends as None with a warning.
  const std::string word = Lower(fileName.substr(0, fileName.find('_')));
  const Category category = GameVariables::GetCategoryByName(word);
  // The vocabulary takes whatever it does not know for a dress.
  if (category != Category::Dress || word == "dress") return category;
  if (!fileName.empty()) LogWarning("Could not determine category for item: {}", Lower(fileName));
  return Category::None;
}

void AIStylist2DLookHandler::Initialize() {
  // Later calls do nothing; a second pass would append the same items again.
  if (std::exchange(isInitialized, true)) return;
  const int level = AIStylistManager::GetCurrentLevelNumber();
  for (const auto& ids : AIStylistManager::CurrentConfig().GetAllLookItemsForLevel(level))
    std::ranges::copy(ItemsOf(ids), std::back_inserter(ai2dLookItems));
  for (const auto& item : ai2dLookItems)
    if (!std::ranges::count(categories, item.category)) categories.push_back(item.category);
  StartRoutine(LoadAIStylistItems());
}

// Only so that a look is on at once: the model fetches by itself what is not there yet.
Routine AIStylist2DLookHandler::LoadAIStylistItems() {
  AssetBundleAPIBehaviour& content = AssetBundleAPIBehaviour::Instance();
  co_await Seconds(0.5);  // the level's own start comes first
  // The loop goes through the member list over many frames, so the list must not change while the
  // routine runs.
  for (const auto& item : ai2dLookItems) {
    const ItemCanvas canvas = GameVariables::GetCanvasByCategory(item.category);
    if (item.category == Category::Music)
      co_await content.GetContentAudioClip(canvas, item.fileName, [](auto) {});
    else co_await content.GetContentPiece(canvas, item.fileName, [](auto) {});
    co_await NextFrame();
  }
}

void AIStylist2DLookHandler::GetItemsByAiLookName(const std::string& aiLookName) {
  const int level = AIStylistManager::GetCurrentLevelNumber();
  ai2dLookItemsPerLook = ItemsOf(AIStylistManager::CurrentConfig().GetItemsForLook(level, aiLookName));
  if (ai2dLookItemsPerLook.empty()) LogError("No level info found for look name {}", aiLookName);
}

void AIStylist2DLookHandler::Wear(const std::string& aiLookName) {
  GetItemsByAiLookName(aiLookName);
  // An unknown look ends here, before the groom or the model is touched.
  if (ai2dLookItemsPerLook.empty()) return;
  // The groom of the last look leaves with it.
  RestoreGroomAfterAI();
  // Must follow the restore. If the player's groom is A and the first look brought B, the second
  // look first puts A back and then saves A; the other way round B would be kept as the player's
  // own.
  SnapshotGroomBeforeAI();
  if (auto* styling = OpenScreen<StylingScreen>()) styling->Load2DCharacter(ai2dLookItemsPerLook);
}

void AIStylist2DLookHandler::CountAsUsed() {
  if (!RunState::aiLookSelected) return;
  // AIStylistManager::IsLookUsed reads this flag.
  RunState::hasUsedAILook = true;
  if (auto* styling = OpenScreen<StylingScreen>()) styling->OnAiLookUsed();
}

void AIStylist2DLookHandler::SnapshotGroomBeforeAI() { groomBefore_ = RunState::CurrentGroom; }

void AIStylist2DLookHandler::RestoreGroomAfterAI() {
  // The exchange empties the saved value, so a second restore does not overwrite a groom chosen
  // since.
  if (groomBefore_) RunState::CurrentGroom = *std::exchange(groomBefore_, {});
}

}  // namespace Qorv::AIStylist
