#pragma once
#include "engine/object/object.h"

// The template "CatalogStore": a carousel and the tiles of all catalogues, over the screen that made it.
class CatalogStoreUIManager final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogStoreUIManager)
  engine::Ref<engine::Object> thumbsParent, thumbPrefab;

  void BackButtonHandler();
  void CloseCatalogStore() { GetObject()->SetActive(false); }

 private:
  void OnCreate() override;
};

// The strip below an open catalogue, with all the others. It is made anew with each catalogue, and stands where the
// player left it.
class MoreCatalogUIHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(MoreCatalogUIHandler)
  engine::Ref<engine::Object> thumbsParent, thumbPrefab;

 private:
  void OnStart() override;

  static inline float leftAt_ = 0;
};
