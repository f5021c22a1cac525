// The ways out of a list that are no levels.
#include "game/analytics/events/catalogues.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/ga_helper.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/store/entrance.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/levels/list/list_names.h"
#include "game/persistence/saved.h"

using Qorv::GameManager;

void OEventsListsManager::Back() {
  QorvFireBaseEvents::TriggerLevelSelectBack("level_select");
  GoStraightTo(Place::home);
}

void OEventsListsManager::OpenProfile() {
  // A mode that ListNames does not know reports an empty source.
  GAHelper::LogFireBaseEvent("open_profile", "source", ListNames::Of(CurrentLevel::mode).profileSource,
                             false);
  GoTo(Place::profile);
}

void OEventsListsManager::ShowPlayerImage() {
  engine::Sprite* picture = GameManager::Instance().androidDefaultProfilePic.Get();
  // Without a picture the image keeps the one from the scene.
  if (googlePlayerImage && picture) googlePlayerImage->SetSprite(picture);
}

void OEventsListsManager::OpenStore() { GoTo(Place::store, {.from = "level_select"}); }

// --- The catalogue ---

void OEventsListsManager::HandleCatalogButtonStatus() {
  catalogBlip->SetActive(CatalogProgress::IsIntroduced() && !Saved::CATALOG_BLIP_SHOWN);
  // The report depends on the button being active, so a list that hides it must do so before this
  // call.
  if (!Saved::CATALOG_BLIP_SHOWN && catalogButton->IsActive())
    QorvFireBaseEvents::GetCatalogNotificationEvents("levelselect");
}

void OEventsListsManager::ShowCatalog() {
  CatalogEntrance::Open(catalogStoreHolder.Get(), catalogBlip.Get());
}

void OEventsListsManager::CloseCatalog() {
  // The children are only switched off and stay in the holder, which itself remains active.
  for (engine::Object* shown : catalogStoreHolder->Children()) shown->SetActive(false);
}
