#include "game/catalog_system/store/first_use_popup.h"

#include "game/analytics/events.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/popups/popup_transaction.h"

using Reports = QorvFireBaseEvents;

COMPONENT(CatalogFTUEPopup, (parentPopup), (CloseMainPopup))

void CatalogFTUEPopup::ShowMainPopup() {
  if (Devices::IsTablet()) parentPopup->SetLocalScale(glm::vec3(0.75f));
  Reports::DisplayCatalogLockedPopup("shown", "auto");
}

void CatalogFTUEPopup::CloseMainPopup(const std::string& buttonname) {
  CloseDialog(GetObject(), [this, buttonname] {
    Reports::DisplayCatalogLockedPopup("tap", buttonname);
    if (buttonname == "letsgo") LoadMPLevel();
    GetObject()->Destroy();
  });
}

void CatalogFTUEPopup::LoadMPLevel() {
  GameDatas::GameMode = GameMode::Multiplayer;
  RunState::clickedOnStyleEvent = false;
  Qorv::GameManager::doOpenStyleEvent = true;
  LevelLoader::LoadLevel(Strings::SCENE_ONLINE_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  Reports::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer", "catalog_ftue_popup");
}
