/*
 * Shows the pieces of one look as tiles in a scene laid over the current one. Open leaves the look
 * and its source in shared state and loads the scene, whose start then builds one tile per piece.
 * Each tile fetches its own thumbnail, and a tap passes it to the popup, which keeps a single
 * selection. Enabling and disabling the popup send the reports.
 */
#include "game/results/look_items/asset_purchase.h"

#include <algorithm>

#include "engine/core/text.h"
#include "engine/ui/layout.h"
#include "game/analytics/report.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/show.h"

using namespace engine;
using MyGame::Category;

COMPONENT(BuyBotLook, (itemImage, ownedPatch, selectionPatch), (showFreeTag))
COMPONENT(AssetPurchase, (panel, list, itemContainer, lockedItemPrefab, freeItemTag), (onCloseClick))

// --- A tile ---

std::string BuyBotLook::ThumbnailName(const std::string& id) {
  return Lower(fmt::format("{}_thumb_{}", Table::GetItemName(id), Table::GetIntId(id)));
}

void BuyBotLook::initObject(const std::string& id, Category category) {
  // Comes before the routine starts, which reads the id for the layout and the thumbnail's name.
  itemId = id;
  ownedPatch->SetActive(QorvPlayerState::IsItemUnlockedByCoin(id));
  StartRoutine(HandleImageDisplay(category));
}

// By its bundle, since a saved look is also shown outside of its level.
Routine BuyBotLook::HandleImageDisplay(Category category) {
  const OutfitInfo* layout = GameDataManager::GetOutfitInfo(category, itemId);
  // An item without a layout has no bundle to ask, so its placeholder stays. The same holds if no
  // thumbnail arrives.
  if (!layout) co_return;
  co_await AssetBundleAPIBehaviour::Instance().GetThumb(ThumbnailName(itemId), layout->assetBundleName,
                                                        [this](Ref<Sprite> thumbnail) {
                                                          if (thumbnail)
                                                            itemImage->SetSprite(thumbnail.Get());
                                                        });
}

void BuyBotLook::showFreeTag() {
  // The patch doubles as the record of ownership: a tile that shows it ignores the tap.
  if (!ownedPatch->IsActive()) AssetPurchase::instance->Select(*this);
}

// --- The popup ---

void AssetPurchase::Open(const std::vector<Table>& look, const std::string& source) {
  // Both values must be set before the scene loads, since its first report reads the source and
  // its start reads the look. The list is replaced, so it holds just this one look.
  GameDatas::purchasableItems = {look};
  RunState::BotLookAccessed = source;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_PURCHASE);
}

void AssetPurchase::OnCreate() {
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    onCloseClick();
    return true;
  });
}

void AssetPurchase::displayAllItems() {
  if (GameDatas::purchasableItems.empty()) return;
  // Hair and skin tone get no tile.
  for (const Table& row : GameDatas::purchasableItems.front())
    if (row.Category != Category::Hair && row.Category != Category::Skintone)
      Object::Copy(lockedItemPrefab.Get(), itemContainer.Get())
          ->Get<BuyBotLook>()
          ->initObject(row.label(), row.Category);
  // A look of few pieces needs less room.
  Layout::RebuildNow(*itemContainer->GetRect());
  // The rebuild above must come first, or the new tiles would not count in the container's height.
  // A list 900 high with 600 of tiles makes panel and list both 300 lower; with more tiles than
  // fit, spare is 0 and both keep their height.
  const float spare = std::max(list->Size().y - itemContainer->GetRect()->Size().y, 0.f);
  for (const auto& part : {panel, list}) part->SetHeight(part->Size().y - spare);
}

void AssetPurchase::Select(BuyBotLook& tile) {
  // The old mark goes before the new one comes, so tapping the selected tile again leaves it
  // marked.
  if (selected_) selected_->selectionPatch->SetActive(false);
  selected_ = &tile;
  tile.selectionPatch->SetActive(true);
  show::PopIn(freeItemTag.Get(), 0.2f);
}

void AssetPurchase::onCloseClick() { LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_PURCHASE); }

void AssetPurchase::Report(const char* action) {
  analytics::Report("buy_these_items")
      .LevelName()
      .Level()
      .Add("action", action)
      .Add("source", RunState::BotLookAccessed)
      .Send();
}
