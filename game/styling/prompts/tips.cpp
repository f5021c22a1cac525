// The styling screen: the level's card for a second look, the start of a duel's clock, and two ways outside.
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/levels/info/level_info_panel.h"
#include "game/results/opponent/bot_preloader_assets.h"
#include "game/services/sharing/storage_permission.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/styling/preview/look_camera.h"
#include "game/ui/tips/timer_tutorial.h"

void InGameScript::OnClickShowTip() { m_levelInfoPanel->ShowTipPanel(true, false); }

// The clock starts whether or not the tutorial opens: nothing here waits for the player to close
// it.
void InGameScript::StartOnlineTimer() {
  m_levelInfoPanel->isShowingAtLevelStart = false;
  if (FtueMPTutorialPopup::IsDue()) ftueMPTutorialPopup->SetActive(true);
  TimeKeeper::instance->StartTimer();
  m_levelInfoPanel->StartOnlineTimer();
  BotPreLoaderAssets::InitBotPreLoaderAssets();
}

void InGameScript::ShowTimeDescription(int secondsLeft) {
  // At zero or below, a panel that is still active is hidden. Otherwise the seconds are passed on
  // to it, also at zero when it is no longer active.
  if (secondsLeft <= 0 && m_levelInfoPanel->IsActive()) m_levelInfoPanel->HideTipPanel();
  else m_levelInfoPanel->ShowTimeDescription(secondsLeft);
}

void InGameScript::ShareScreenShotClicked() {
  DismissNPCPopUp();
  // The NPC popup is gone by now whatever the answer. Without access, Share is not reached.
  if (lookCamera->storagePermission->IsAccessGranted()) Share();
}

void InGameScript::showCaseYourBrand() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SHOWCASE_BRAND);
}
