#pragma once
// What is seen of an open catalogue: its place with the model, its name, its items, and the strip of the others.
//
//   panel.cpp   filling, opening and closing
//   guide.cpp   the mentor's tips and the hand, at the first visit
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/catalog_system/data/catalog_data.h"
#include "game/catalog_system/scene/thumbnail.h"
#include "game/catalog_system/scene/tip_popup.h"
#include "game/foundation/analytics_names.h"
#include "game/ui/motion/hand_click.h"

class CatalogInterface final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogInterface)
  // Another item has become the chosen one.
  static inline engine::Event<const CatalogDataInfo&> OnThumbnailUpdatedEvent;
  // The tray of offers has gone down.
  static inline engine::Event<> OnTrayHidden;

  // --- Set by the scene ---
  engine::Ref<engine::Object> catalogThumbnailPrefab, squareThumbnailContent;
  engine::Ref<engine::Object> catalogPanel, catalogPanelFront;  // behind the model and before her
  engine::Ref<engine::Image> catalogBgImage, blackPatchImage;
  engine::Ref<engine::Picture> modelPicture;
  engine::Ref<engine::Label> catalogTagText;
  engine::Ref<engine::Object> mainContent, headerCurrency, closeBtn, moreCatalogUIHandler;
  // The tray of offers below the items, with its rows. Every item is open, so the panel keeps it down.
  engine::Ref<engine::Object> lockedPanelTray, singleItemTrayPanel, packRow;
  engine::Ref<CatalogTipPopup> catalogTipPopup;
  engine::Ref<HandClick> handClickAnim;
  float animationDuration = 2, handMoveDuration = 2;

  // Makes the cards, puts the items of one look on, and opens.
  void InitSidePanelContent(const CatalogRows& catalogDataInfoList, const std::string& defaultItemId);
  void ShowModel(engine::Texture& picture);
  // Without a picture the last one stays.
  void ApplyBg(engine::Sprite* sprite);
  void ResetToDefaultBg();
  void HideHandClikAnim();

  // For the buttons that lead from a tray to the store.
  engine::Object* LockedPanelRoot() const { return lockedPanelTray.Get(); }
  bool IsInsufficientTrayActive() const { return packRow->IsActive(); }
  bool ShowLockedPanelOfferButtons() const {
    return lockedPanelTray->IsActive() && !singleItemTrayPanel->IsActive();
  }

  // True when the key is to close the catalogue.
  bool HandleBackButton();
  void OnLockedPanelCloseClick();
  void OnClickCloseButton();
  void OnClickBackButton();
  // The dark and the content come; they go, and the scene with them.
  void ScaleIn();
  void ScaleOut();

  void OnCreate() override;

 private:
  void InitPanelPosition();
  void ToggleButtomTray();
  void ShowTray();
  void OnThumbnailUpdatedCallback(const CatalogDataInfo&);
  void PlayOpening();
  void ReportClose() const;

  void InitTipPopup();
  void TipPopupCallback();
  void TipPopupCloseCallback();
  void HandClickMoveAnimation();

  std::vector<engine::Ref<CatalogThumbnail>> catalogThumbnailList;
  GameScreen source{};  // the screen below
  bool onPlayingAnimation = false;
  std::vector<glm::vec3> handMovePath;  // where the first cards stand before they are scrolled
  std::size_t handMoveIndex = 0;
};
