#pragma once
// The card of one item: its picture, what the level thinks of it, and the tap that puts it on.
#include <string>

#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"
#include "game/styling/tray/tray_card.h"
#include "game/ui/cards/card_picture.h"

class Table;

class ThumbnailScript : public TrayCard {
 public:
  COMPONENT_TYPE(ThumbnailScript)
  // The row belongs to the catalogue and outlives the card. The picture comes when its bundle has.
  void initObject(const Table& row);
  const std::string& itemId() const;
  bool CheckThumbnailImage() const { return image->GetSprite(); }
  void takeAction();

  bool IsCatalog = false;

  engine::Ref<CardPicture> image;
  engine::Ref<engine::Image> thumbnailBorder, greyBG;
  engine::Ref<engine::Image> tagRecomnded, tagMusthave;  // hot and perfect
  engine::Ref<engine::Object> seasionalIcon;
  engine::Ref<engine::Sprite> thumbnailCatalog;  // the frame of a catalogue's item

 private:
  bool IsChosen() const override;
  void OnEnable() override;
  void OnDisable() override;
  void HighLightThumbNail(bool isTapped);
  void InitHotPerfectTag(bool isHot, bool isPerfect);
  engine::Routine LoadPicture();
  const char* ItemType() const;

  const Table* table = nullptr;
  bool isFreeItem = true;  // the player has not paid for it
};
