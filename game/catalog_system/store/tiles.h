#pragma once
// A catalogue as something to tap: in the store's list, in its carousel, and in the strip of an open catalogue.
#include <string>

#include "engine/ui/label.h"
#include "game/ui/cards/card_picture.h"

class CatalogTile : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogTile)
  engine::Ref<CardPicture> m_thumbImage;
  engine::Ref<engine::Label> title;
  engine::Ref<engine::Object> m_ownedTag, m_shopNowButton;  // one of them shows; a tile may lack the second

  // Fills a holder with a tile for each catalogue of the store but one: in the store's order, owned ones last.
  static void FillWithCatalogues(engine::Object& holder, const engine::Object* tile, int leftOut = 0);
  void Init(int catalogid);
  int CatalogId() const { return catalogId; }

 protected:
  void OnEnable() override;
  virtual std::string PicturePath() const;

 private:
  engine::Routine LoadPicture();

  int catalogId = 0;
};

class CatalogStoreThumbData final : public CatalogTile {
 public:
  COMPONENT_TYPE(CatalogStoreThumbData)
  void ThumbHandler();
};

class MoreCatalogThumb final : public CatalogTile {
 public:
  COMPONENT_TYPE(MoreCatalogThumb)
  void ThumbHandler();
};

class CatalogCarouselThumbData final : public CatalogTile {
 public:
  COMPONENT_TYPE(CatalogCarouselThumbData)
  engine::Ref<engine::Label> line;  // the idea of the collection

  void Refresh(int catalogid);
  void ThumbHandler();
  void ShopNow();

 private:
  std::string PicturePath() const override;
};
