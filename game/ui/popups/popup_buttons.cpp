// What the buttons of the popups do.
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/payout.h"
#include "game/ui/popups/popup.h"

using namespace engine;
using Qorv::GameManager;

namespace {

void ReportCoins(const char* action) {
  GAHelper::LogFireBaseEvent("not_enough_coins_popup", "action", action, true);
}

}  // namespace

void PopUp::Close() {
  RunState::isLoading = false;
  CloseWithTransition();
}

void PopUp::feedbackCloseClick() {
  ReportCoins("close");
  if (Shows(Strings::POPUP_NOT_ENOUGH_SPACE)) {
    QorvFireBaseEvents::TriggerDiskSpaceFullEvent("close", "background");
    // That handler ends in Close itself, so going on to the line below would call it twice.
    return notEnoughSpaceOkCLick();
  }
  Close();
}

void PopUp::notEnoughSpaceOkCLick() {
  QuitWithoutStorage();
  Close();
}

void PopUp::QuitWithoutStorage() {
  // Quits only from the preloader; with another scene active the popup just closes. The back key
  // comes through here too.
  if (LevelLoader::GetActiveSceneName() == Strings::SCENE_PRELOADER) Device::Quit();
}

void PopUp::closeMultiplayerPopup() {
  ReportCoins("close");
  CloseWithTransition();
}

// styleEventClicked decides both whether the tap is reported and which source name goes along to
// the store.
void PopUp::openStore() {
  if (GameManager::styleEventClicked) {
    GAHelper::LogFireBaseEvent("not_enough_coins_popup", "action", "buy_coins", false);
    GAHelper::LogFireBaseEvent("not_enough_coins_popup", "source", "multiplayer_lock_popup", true);
  }
  Unload();
  GoTo(Place::store, {.from = GameManager::styleEventClicked ? "locked_popup_se" : "locked_popup_vt"});
}

void PopUp::onClickSTYLEDIARY() {
  ReportCoins("style_diary");
  Unload();
  // Without a home screen the popup still closes, but the player is not taken anywhere.
  if (OpenScreen<HomeScreen>()) GoTo(Place::style_diary);
}

void PopUp::onClickSTYLEEVENT() {
  Unload();
  if (OpenScreen<HomeScreen>()) GoTo(Place::style_events);
}

void PopUp::closeUnlockPopup() {
  if (auto* home = OpenScreen<HomeScreen>()) home->SetActiveMainmenuPanel(true);
}

void PopUp::getReward() {
  // Unload at the end sets isLeaving_, so a second tap stops here: with a reward of 200, two quick
  // taps pay 200 and not 400.
  if (isLeaving_) return;
  // Read once, so that payout and reports carry the same number.
  const int reward = GameManager::totalReward;
  Payout({.coins = reward}).Claim();
  QorvFireBaseEvents::TotalCoinsEarned("event_result", reward);
  GAHelper::UserProperty("total_coins_earned", reward);
  Unload();
}

// Goes the way of the device's back key, to which this popup gave its answer in OnCreate, so the
// panel's PanelBack rule holds for the button as well.
void PopUp::goBack() { BackButtonScript::backButtonPressed(false); }

void PopUp::onLeaveClick() {
  Unload();
  // The popup has been told to go by now, also when there is no network; only the trip home
  // depends on the check.
  if (NetworkChecks::NetworkAvailable(true)) GoStraightTo(Place::home);
}

void PopUp::ShowMainmenu() {
  Unload();
  if (auto* result = OpenScreen<ResultScreen>()) result->onBackPressed(true);
}

void PopUp::HIDELOADING() {
  LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  Unload();
}

void PopUp::onDownloadYesClick() {
  QorvFireBaseEvents::OnTrousseauPopup("yes");
  // Listeners take over completely: closing the popup and clearing isLoading is then left to them.
  if (!OnClickYesEvent.Empty()) return OnClickYesEvent.Raise();
  Unload();
  RunState::isLoading = false;
}
