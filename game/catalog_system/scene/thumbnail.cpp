/*
 * Fills the card of one item and handles the taps on it. InitThumbnail must come first, since the
 * other steps read the row it stores; it also starts the loading of the picture. Choosing a card
 * moves the shared highlight, records the item in GameManager and tells the panel through an
 * event. The scene handler puts the item on, and its Instance must be set before a card is filled.
 */
#include "game/catalog_system/scene/thumbnail.h"

#include "engine/core/log.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/item_tray.h"
#include "game/catalog_system/scene/panel.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/ui/cards/item_card.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(CatalogThumbnail, (thumbnailIcon, selectedBorder, ownedIcon, loadingObject, hotTag, perfectTag),
          (OnClickThumbnail))

namespace {
CatalogSceneHandler& Handler() { return *CatalogSceneHandler::Instance; }
}  // namespace

void CatalogThumbnail::OnCreate() {
  // Each card listens, so one call with false takes the border from whichever card had it.
  ToggleThumbnailHighlight.Add(this, [this](bool active) { selectedBorder->SetActive(active); });
}

void CatalogThumbnail::InitThumbnail(const CatalogDataInfo& dataInfo) {
  // Only the address is kept, so the row must live as long as the card.
  catalogDataInfo = &dataInfo;
  GetObject()->name = dataInfo.item;
  thumbnailIcon->SetFraming(ItemCard::FramingOf(dataInfo.Category()));
  InitUIParam();
  StartRoutine(LoadThumbnailSprite());
}

void CatalogThumbnail::InitUIParam() {
  const bool isHot = Handler().IsHot(catalogDataInfo->item),
             isPerfect = Handler().IsPerfect(catalogDataInfo->item);
  hotTag->GetObject()->SetActive(isHot);
  perfectTag->GetObject()->SetActive(isPerfect);
  if (isPerfect) ItemCard::UpdateHPTagColor(*perfectTag, "perfect");
  else if (isHot) ItemCard::UpdateHPTagColor(*hotTag, "hot");
  ownedIcon->SetActive(catalogDataInfo->IsOwned());
}

Routine CatalogThumbnail::LoadThumbnailSprite() {
  const std::string itemThumbnailId = ItemCard::ThumbnailKey(catalogDataInfo->item);
  const ItemCanvas canvas = Handler().ContentCanvas();
  // The callback may use the local key and canvas by reference, because the waiting routine keeps
  // them alive until the loading ends.
  co_await AssetBundleAPIBehaviour::Instance().GetThumb(canvas, itemThumbnailId, [&](Ref<Sprite> sprite) {
    if (!sprite) LogError("{} Sprite is NULL for {}", itemThumbnailId, NameOf(canvas));
    thumbnailIcon->SetSprite(sprite.Get());
  });
  // Goes away once the loading has ended, with or without a picture. A missing one is logged
  // above.
  loadingObject->SetActive(false);
}

void CatalogThumbnail::ApplyDefaultItem() {
  // Many cards can belong to the opening look, but only the selected item gets the border. The
  // comparison is by address, so both pointers must come from the same rows.
  if (catalogDataInfo == GameManager::CurrentSelectedCatalogItem) HighLightThumbNail();
  Handler().ApplyItem(*catalogDataInfo);
}

void CatalogThumbnail::OnClickThumbnail() {
  Handler().catalogInterface->HideHandClikAnim();
  // A tap on the background already in use removes it. The tap is reported, but the selected item
  // stays as it was.
  if (Handler().LeavePlace(*catalogDataInfo)) {
    selectedBorder->SetActive(false);
    return TriggerTapItemButton();
  }
  HighLightThumbNail();
  selectedBorder->SetLocalScale(glm::vec3(0.9f));
  tween::Scale(selectedBorder.Get(), 1, 0.15f);
  TriggerTapItemButton();
  Handler().ApplyItem(*catalogDataInfo);
}

void CatalogThumbnail::HighLightThumbNail() {
  // All borders go off before this one comes on; the other way round this card would lose its
  // border too.
  ToggleThumbnailHighlight(false);
  selectedBorder->SetActive(true);
  // Written before the event is raised, so that a listener reading them finds the new item.
  GameManager::CurrentSelectedCatalogItem = GameManager::CurrentSelectedCatalog_Analytics = catalogDataInfo;
  CatalogInterface::OnThumbnailUpdatedEvent(*catalogDataInfo);
}

void CatalogThumbnail::TriggerTapItemButton() const {
  const std::string& item = catalogDataInfo->item;
  const bool isHot = Handler().IsHot(item), isPerfect = Handler().IsPerfect(item);
  QorvFireBaseEvents::TapItemButton("buy_now_buy_panel", item,
                                    MyGame::GameVariables::GetCategoryName(catalogDataInfo->Category()),
                                    !isHot && !isPerfect, isHot, isPerfect);
}
