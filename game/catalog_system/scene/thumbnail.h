#pragma once
// The card of one item of the open catalogue. A tap tries it on.
#include "engine/core/event.h"
#include "engine/ui/image.h"
#include "game/catalog_system/data/catalog_data.h"
#include "game/ui/cards/card_picture.h"

class CatalogThumbnail final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogThumbnail)
  // Shows or hides the border of every card.
  static inline engine::Event<bool> ToggleThumbnailHighlight;

  engine::Ref<CardPicture> thumbnailIcon;
  engine::Ref<engine::Object> selectedBorder, ownedIcon, loadingObject;
  engine::Ref<engine::Image> hotTag, perfectTag;

  void InitThumbnail(const CatalogDataInfo& dataInfo);
  // As a piece of the look with which the catalogue opens.
  void ApplyDefaultItem();
  void OnClickThumbnail();

 private:
  void OnCreate() override;
  engine::Routine LoadThumbnailSprite();
  void InitUIParam();
  void HighLightThumbNail();
  void TriggerTapItemButton() const;

  const CatalogDataInfo* catalogDataInfo = nullptr;
};
