/*
 * Builds the cards of an open catalogue, plays its opening, shows the model's picture and the
 * background, and decides what the back key and the close buttons do. OnCreate hides both panel
 * layers, InitSidePanelContent fills them and starts the opening, and the end of that animation
 * brings the header and the tips. Until then onPlayingAnimation holds off the back key. Cards
 * reach the panel through OnThumbnailUpdatedEvent, while closing the scene is left to
 * CatalogSceneHandler.
 */
#include "game/catalog_system/scene/panel.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/catalogue_screen.h"
#include "game/analytics/state.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(CatalogInterface,
          (catalogThumbnailPrefab, squareThumbnailContent, catalogPanel, catalogPanelFront, catalogBgImage,
           blackPatchImage, modelPicture, catalogTagText, mainContent, headerCurrency, closeBtn,
           moreCatalogUIHandler, lockedPanelTray, singleItemTrayPanel, packRow, catalogTipPopup,
           handClickAnim, animationDuration, handMoveDuration),
          (OnClickCloseButton, OnClickBackButton, ResetToDefaultBg, ScaleIn, ScaleOut))

namespace {

constexpr float kOpeningSeconds = 0.5f, kModelDelay = 0.2f;
constexpr float kModelWay = 420;  // she comes in from the left, in interface units

// More than one of these flags can be set, so the order of the tests decides: with both store and
// styling open the answer is store. With none set the result is the zero value of GameScreen.
GameScreen ScreenBelow() {
  const auto open = analytics::Now().open;
  if (open.profile) return GameScreen::profile;
  if (open.store) return GameScreen::store;
  if (open.styling) return GameScreen::ingame;
  if (open.result) return GameScreen::levelend;
  if (open.levelList || open.specialEventList) return GameScreen::level_select;
  return open.home ? GameScreen::home : GameScreen();
}

// Without the strip, the page moves down into its room.
float OffsetOf(Devices::DeviceType device, bool hasStrip) {
  // The three named devices shift by 65, 30 or 52 units when the strip is hidden. Any other device
  // gets 21 with or without it.
  switch (device) {
    case Devices::DeviceType::IPAD: return hasStrip ? 0 : -65;
    case Devices::DeviceType::IPHONE: return hasStrip ? 0 : -30;
    case Devices::DeviceType::IPHONEX: return hasStrip ? 0 : -52;
    default: return 21;
  }
}

}  // namespace

// --- Opening ---

void CatalogInterface::OnCreate() {
  // At zero scale nothing of the page shows while the scene handler still loads its content.
  // PlayOpening later starts the layers from 0.2.
  for (const auto& layer : {catalogPanel, catalogPanelFront}) layer->SetLocalScale(glm::vec3(0));
  OnThumbnailUpdatedEvent.Add(this, &CatalogInterface::OnThumbnailUpdatedCallback);
  ScaleIn();
}

// The rows must outlive the cards, because each card keeps the address of its row.
// CurrentSelectedCatalogItem must be set before the call, as the title is read from it.
void CatalogInterface::InitSidePanelContent(const CatalogRows& catalogDataInfoList,
                                            const std::string& defaultItemId) {
  // Kept from the moment of opening, for the report that ReportClose sends.
  source = ScreenBelow();
  for (const CatalogDataInfo* row : catalogDataInfoList) {
    auto* card =
        Object::Copy(catalogThumbnailPrefab.Get(), squareThumbnailContent.Get())->Get<CatalogThumbnail>();
    catalogThumbnailList.emplace_back(card);
    card->InitThumbnail(*row);
    // Several rows can belong to the same look, and each of them is put on. InitThumbnail has to
    // come first, since ApplyDefaultItem reads the row it stores.
    if (row->defaultGroupId == defaultItemId) card->ApplyDefaultItem();
  }
  catalogTagText->SetKey(GameManager::CurrentSelectedCatalogItem->localizationkey);
  InitPanelPosition();
  PlayOpening();
}

void CatalogInterface::InitPanelPosition() {
  // This settles whether the strip is shown, and the offset below depends on it: on an iPad the
  // page stands at 0 with the strip and at -65 without.
  ToggleButtomTray();
  const float y = OffsetOf(Devices::deviceType(), moreCatalogUIHandler->IsActive());
  for (const auto& layer : {catalogPanel, catalogPanelFront}) layer->GetRect()->SetAnchoredY(y);
}

// In place of the tray comes the way on: in the middle of a level back to it, anywhere else to other catalogues.
void CatalogInterface::ToggleButtomTray() {
  lockedPanelTray->SetActive(false);
  OnTrayHidden.Raise();
  const auto open = analytics::Now().open;
  // A store opened on top of a level does not count as being in the level, so the strip appears
  // there and the close button does not.
  const bool isInLevel = open.styling && !open.store;
  closeBtn->SetActive(isInLevel);
  moreCatalogUIHandler->SetActive(!isInLevel);
  if (!isInLevel) QorvFireBaseEvents::DisplayMoreCatalog("", "shown");
}

// Both rows go down and the page is placed again. The tray itself stays hidden, because
// InitPanelPosition switches it off.
void CatalogInterface::ShowTray() {
  for (const auto& row : {packRow, singleItemTrayPanel}) row->SetActive(false);
  InitPanelPosition();
}

void CatalogInterface::OnThumbnailUpdatedCallback(const CatalogDataInfo&) {
  ToggleButtomTray();
  packRow->SetActive(false);
}

void CatalogInterface::PlayOpening() {
  onPlayingAnimation = true;
  Rect& model = modelPicture->GetRect();
  // Read before the shift, so that the slide ends where the scene put her: with a place of 100 she
  // starts at -320 and returns to 100.
  const float place = model.AnchoredPosition().x;
  model.SetAnchoredX(place - kModelWay);
  tween::MoveAnchoredX(&model, place, kOpeningSeconds).Delay(kModelDelay);
  // The fade ends 0.45 seconds after the start and the slide at 0.7. The layers are done at 0.5,
  // so the back key works again while she still moves a little.
  tween::Fade(modelPicture.Get(), 1, kOpeningSeconds / 2).Delay(kModelDelay);

  for (const auto& layer : {catalogPanel, catalogPanelFront}) layer->SetLocalScale(glm::vec3(0.2f));
  tween::Scale(catalogPanelFront.Get(), 1, kOpeningSeconds);
  // Both layers take equally long, and only this one carries the completion, so the closing steps
  // run once. The back key stays refused until they have run.
  tween::Scale(catalogPanel.Get(), 1, kOpeningSeconds).OnComplete([this] {
    onPlayingAnimation = false;
    headerCurrency->SetActive(true);
    ShowTray();
    InitTipPopup();
  });
}

void CatalogInterface::ScaleIn() {
  tween::Fade(blackPatchImage.Get(), 0.8f, animationDuration);
  tween::Scale(mainContent.Get(), 1, animationDuration);
}

// --- The pictures ---

void CatalogInterface::ShowModel(Texture& picture) {
  // A texture that is already there means she has changed, and only then does she get the small
  // bounce from 1.012 back to 1. The first picture comes in with the opening instead.
  const bool isChange = modelPicture->GetTexture();
  modelPicture->SetTexture(&picture);
  if (!isChange) return;
  Object* model = modelPicture->GetObject();
  model->SetLocalScale(glm::vec3(1.012f));
  tween::Scale(model, 1, 0.2f);
}

void CatalogInterface::ApplyBg(Sprite* sprite) {
  if (!sprite) return;
  catalogBgImage->SetSprite(sprite);
  // Full white shows the sprite in its own colours, whatever tint the image had before.
  catalogBgImage->SetColor(Color{1, 1, 1, 1});
}

void CatalogInterface::ResetToDefaultBg() {
  StartRoutine(GameManager::catalogConfig->GetCatalogBG(GameManager::CurrentSelectedCatalogItem->catalogid,
                                                        [this](Sprite* sprite) { ApplyBg(sprite); }));
}

// --- Closing ---

bool CatalogInterface::HandleBackButton() {
  // False keeps the catalogue open. The key is refused during the opening, and an open tip uses it
  // up for its own closing.
  if (onPlayingAnimation) return false;
  if (catalogTipPopup->IsActiveAndEnabled()) {
    catalogTipPopup->HandleBackButton();
    return false;
  }
  RunState::sourceIsMoreCatalogs = false;
  return true;
}

// The scene handler comes here once HandleBackButton has let the key through. Unlike
// OnClickCloseButton, this way sends no closing report.
void CatalogInterface::OnLockedPanelCloseClick() {
  CatalogSceneHandler::CloseIfOpen();
  ToggleButtomTray();
}

void CatalogInterface::OnClickCloseButton() {
  CatalogSceneHandler::CloseIfOpen();
  ReportClose();
}

void CatalogInterface::OnClickBackButton() {
  OnClickCloseButton();
  QorvFireBaseEvents::TapBackButtonCatalog();
  RunState::sourceIsMoreCatalogs = false;
}

void CatalogInterface::ScaleOut() {
  tween::Fade(blackPatchImage.Get(), 0.3f, animationDuration);
  // The scene is unloaded only when the content has shrunk. The dark fades over the same time, so
  // both are finished by then.
  tween::Scale(mainContent.Get(), 0.2f, animationDuration).OnComplete(CatalogSceneHandler::CloseIfOpen);
}

void CatalogInterface::ReportClose() const {
  const CatalogDataInfo& row = *GameManager::CurrentSelectedCatalog_Analytics;
  const CatalogSceneHandler& scene = *CatalogSceneHandler::Instance;
  // An item in both lists is reported as perfect, and one in neither as locked, whether it is
  // owned or not.
  const char* itemType = scene.IsPerfect(row.item) ? "perfect" : scene.IsHot(row.item) ? "hot" : "locked";
  QorvFireBaseEvents::DisplayCatalogBuyOption("display_catalog_buy_option", row.localizationkey,
                                              GameAction::tap, "close_catalog", row.item, itemType,
                                              NameOf(row.Category()), source);
}
