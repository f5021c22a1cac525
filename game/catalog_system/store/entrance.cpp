/*
 * Sorts out what a tap on the catalogue button leads to: nothing while a download or the
 * introduction is up, the introduction for a newcomer, and otherwise the store. `open` is the one
 * way into the store for both cases, run within the call when the bundles are here and by the
 * download popup when they are not.
 */
#include "game/catalog_system/store/entrance.h"

#include "engine/core/log.h"
#include "engine/layout/layouts.h"
#include "game/analytics/events/catalogues.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/store/downloading_popup.h"
#include "game/catalog_system/store/first_use_popup.h"
#include "game/catalog_system/store/store_list.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

void CatalogEntrance::Open(Object* holder, Object* blip) {
  CatalogConfig* config = Qorv::GameManager::catalogConfig;
  if (!config) return LogError("Catalog Store not instantiated");
  // Two fingers open it once.
  if (CatalogDownloadingPopup::Instance || holder->GetInChildren<CatalogFTUEPopup>()) return;
  if (!CatalogProgress::IsIntroduced())
    return Layouts::Make("CatalogFTUEPopup", holder)->Get<CatalogFTUEPopup>()->ShowMainPopup();

  // Giving up the download arrives as false and changes nothing, so the blip stays for the next
  // try.
  auto open = [holder, blip](bool isAllHere) {
    if (!isAllHere) return;
    if (blip) blip->SetActive(false);
    OpenStore(holder);
  };
  if (config->IsAllBundleAvailable()) open(true);
  else CatalogDownloadingPopup::ShowBundleDownloaderPopup(holder, config->assetBundlesToDownload, open);
}

void CatalogEntrance::OpenStore(Object* holder) {
  // A store that is found under the holder is kept, so a second call neither stacks another nor
  // reports "shown" again.
  if (holder->GetInChildren<CatalogStoreUIManager>(false)) return;
  RunState::enteredCatalogThroughButton = true;
  if (!Layouts::Make("CatalogStore", holder)) return LogError("Catalog Store not instantiated");
  QorvFireBaseEvents::DisplayCatalogStoreEvent("shown", 0, "");
}
