#pragma once
// The card of one item: its picture, what the level thinks of it, and the tap that puts it on.
#include <string>

#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"
#include "game/styling/tray/card_picture.h"
#include "game/styling/tray/tray_card.h"

class Table;

class ThumbnailScript : public TrayCard {
 public:
  COMPONENT_TYPE(ThumbnailScript)
  // The row belongs to the catalogue and outlives the card. The picture comes when its bundle has.
  void initObject(const Table& row);
  const std::string& itemId() const;
  bool CheckThumbnailImage() const { return image->GetSprite(); }
  void takeAction();
  // "dress_thumb_7" for "dress_007".
  static std::string ThumbnailKey(const std::string& itemId);
  static CardPicture::Framing FramingOf(MyGame::Category category);
  // Gives a "hot" or "perfect" tag the colours of the remote configuration, as far as it has them.
  static void UpdateHPTagColor(engine::Image& tag, const std::string& kind);

  bool IsCatalog = false;

  engine::Ref<CardPicture> image;
  engine::Ref<engine::Image> thumbnailBorder, greyBG;
  engine::Ref<engine::Image> tagRecomnded, tagMusthave;  // hot and perfect
  engine::Ref<engine::Object> seasionalIcon;
  engine::Color thumbnailCatalog;  // the frame of a catalogue's item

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

// A card of the profile's list of unlocked items: only the picture.
class UnlockOutfitScript : public engine::Component {
 public:
  COMPONENT_TYPE(UnlockOutfitScript)
  void initObject(const std::string& itemId);
  engine::Ref<engine::Image> itemImage;
};
