// The album's tab with the catalogues that are the player's.
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/store/tiles.h"

using namespace engine;

// Copies one tile for each owned catalogue, once, at its start. A catalogue gained afterwards is
// not added to a panel that already stands.
class ProfileScreenMyCatalogsPanelUI final : public Component {
 public:
  COMPONENT_TYPE(ProfileScreenMyCatalogsPanelUI)
  Ref<Object> catalogThumbPrefab, thumbsParent, noCatalogsObject;

  void OnStart() override {
    const auto owned = CatalogProgress::GetOwnedDatas();
    for (const CatalogProgression& entry : owned)
      Object::Copy(catalogThumbPrefab.Get(), thumbsParent.Get())->Get<CatalogTile>()->Init(entry.catalogId);
    // The two conditions are opposites, so the tiles and the notice are not on show together.
    thumbsParent->SetActive(!owned.empty());
    noCatalogsObject->SetActive(owned.empty());
  }
};

COMPONENT(ProfileScreenMyCatalogsPanelUI, (catalogThumbPrefab, thumbsParent, noCatalogsObject), ())
