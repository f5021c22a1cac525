/*
 * Fills the store's list and the strip of an open catalogue with tiles, both through
 * CatalogTile::FillWithCatalogues. The strip leaves out the selected catalogue and carries its
 * scroll position to its successor in a static.
 */
#include "game/catalog_system/store/store_list.h"

#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "game/analytics/events/catalogues.h"
#include "game/catalog_system/data/catalog_data.h"
#include "game/catalog_system/store/tiles.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"

using Qorv::GameManager;

COMPONENT(CatalogStoreUIManager, (thumbsParent, thumbPrefab), (BackButtonHandler, CloseCatalogStore))
COMPONENT(MoreCatalogUIHandler, (thumbsParent, thumbPrefab), ())

void CatalogStoreUIManager::OnCreate() {
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    BackButtonHandler();
    return true;
  });
  // Filling reads the config without a test of its own, so without one the list stays empty.
  if (GameManager::catalogConfig) CatalogTile::FillWithCatalogues(*thumbsParent, thumbPrefab.Get());
  Saved::CATALOG_BLIP_SHOWN = true;
}

void CatalogStoreUIManager::BackButtonHandler() {
  GetObject()->Destroy();
  QorvFireBaseEvents::DisplayCatalogStoreEvent("tap", 0, "backbutton");
}

void MoreCatalogUIHandler::OnStart() {
  if (const CatalogDataInfo* shown = GameManager::CurrentSelectedCatalogItem)
    CatalogTile::FillWithCatalogues(*thumbsParent, thumbPrefab.Get(), shown->catalogid);
  engine::Rect& tiles = *thumbsParent->GetRect();
  // The layout is rebuilt before the old position is set, so that the strip already has the size
  // of its new tiles.
  engine::Layout::RebuildNow(tiles);
  tiles.SetAnchoredX(leftAt_);
  // Each scroll is noted in the static: a strip left at -300 is followed by one that starts at
  // -300.
  thumbsParent->GetInParents<engine::ScrollView>()->scrolled.Add(
      this, [&tiles](glm::vec2) { leftAt_ = tiles.AnchoredPosition().x; });
  RunState::sourceIsMoreCatalogs = true;
}
