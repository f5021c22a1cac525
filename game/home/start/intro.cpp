/*
 * Holds the player on the intro screen until a network is found, then goes to the home screen. The
 * bar enters through checkInternetAndProceed and the button of the offline notice through
 * retryClicked; both end in onTapped, mostly by a delayed call. The flags isOffline_,
 * calledTapButton_ and isLeaving_ are set once and not cleared again, so each of their steps
 * happens once for this object. The screen also pays out pending coins and answers the back key
 * with the question whether to quit.
 */
#include "game/home/start/intro.h"

#include "engine/device/device.h"
#include "engine/object/object.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/start_up.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/sections/warm_cache.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT(IntroScript, (exitPanel, NoInternetUI, CheckingInternetUI, fillProgressBar, tapToContinueButton),
          (retryClicked, onTapped, noExit, yesExit))

namespace {

constexpr int kRetries = 3;

// The first-time flow ends when a level was played, or with the second session.
void CloseFirstSteps() {
  bool isNewWithLevels =
      Saved::LevelsPlayed >= 1 && (Saved::FTUE == FTUEStates::Start || Saved::FTUE == FTUEStates::FTUE2Start);
  // Any other step leaves the record untouched and unsaved. FTUESessionSecondDone closes the flow
  // even when no level was played.
  if (!isNewWithLevels && Saved::FTUE != FTUEStates::FTUESessionSecondDone) return;
  Saved::FTUE = FTUEStates::FTUEFinished;
  GameDataManager::SavePlayerData(true);
}

}  // namespace

void IntroScript::OnCreate() {
  instance = this;
  isFromMainMenu_ = RunState::FromMainMenu == 1;
  // In the first session the picture cannot be tapped, so the way on leads through the bar and the
  // agreement behind it.
  if (Saved::SessionCount == 1 && !isFromMainMenu_) tapToContinueButton->SetInteractable(false);
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    // While a scene loads the key does nothing, but it still counts as answered.
    if (!RunState::isLoading) noExit();
    return true;
  });
}

void IntroScript::OnEnable() { CloseFirstSteps(); }

void IntroScript::OnStart() {
  if (StoredSettings::ftue_intro_shown() != 1) {
    GAHelper::LogFireBaseEvent("display_ftue_intro_screen", "shown", "shown", true);
    StoredSettings::Set_ftue_intro_shown(1);
  }
  exitPanel->SetActive(false);
  PayPendingCoins();
  if (!std::exchange(isFromMainMenu_, false))
    SoundManager::Instance().PlayInGameMusic(GameSoundType::MainMusic);
  Qorv::HomeScreenWarmCache::BeginWarm(this);
}

void IntroScript::PayPendingCoins() {
  // The saved amounts are zeroed in the callback and not before Claim, so a payout that does not
  // get that far stays pending for the next start.
  const Payout::Amounts pending{Saved::PendingReward, Saved::PendingDiamonds};
  if (pending == Payout::Amounts()) return;
  Payout(pending, [] {
    Saved::PendingReward = 0;
    Saved::PendingDiamonds = 0;
  }).Claim();
}

void IntroScript::noExit() {
  // The notice is refreshed in the callback because ShowNotice keeps it hidden as long as
  // exitPanel is active.
  if (exitPanel->IsActive()) return CloseDialog(exitPanel.Get(), [this] { ShowNotice(); });
  exitPanel->SetActive(true);
  ShowNotice();
}
void IntroScript::yesExit() { Device::Quit(); }

// --- The network ---

void IntroScript::checkInternetAndProceed() {
  if (!enableCheckInternet) return onTapped();
  if (!Device::IsOnline()) {
    // Only the first call that finds no network reports it and shows the notice. isOffline_ then
    // stays set, so it means that the network was missing at some time, not that it is missing
    // now.
    if (std::exchange(isOffline_, true)) return;
    QorvFireBaseEvents::Display_No_Internet_Start("IntroScreen", "shown", 0, "");
    ShowNotice();
  } else if (!std::exchange(calledTapButton_, true)) {
    // Further calls during this half second, or after it, schedule nothing more.
    CallLater("onTapped", 0.5, [this] { onTapped(); });
  }
}

// The question whether to leave takes its place for a while.
void IntroScript::ShowNotice() { NoInternetUI->SetActive(isOffline_ && !exitPanel->IsActive()); }

void IntroScript::ShowChecking(int status) {
  // The panel stays open through a round of retries, so the event goes out with the first look
  // only.
  if (CheckingInternetUI->IsActive()) return;
  CheckingInternetUI->SetActive(true);
  QorvFireBaseEvents::Display_No_Internet_Start("IntroScreen", "tap", status, "Retry");
}

void IntroScript::retryClicked() {
  // A press during a waiting call is ignored, which keeps two chains of retries from running side
  // by side.
  if (IsCallPending("retryClicked") || IsCallPending("onTapped")) return;
  if (Device::IsOnline()) {
    if (!RemoteConfigManager::HasFetchCompleted && RemoteConfigManager::instance)
      RemoteConfigManager::instance->fetchAgain();
    ShowChecking(1);
    CallLater("onTapped", 2, [this] { onTapped(); });
  } else if (retries_ < kRetries) {
    // Offline, a press looks at once and then after 1, 2 and 3 seconds. The fourth look finds
    // retries_ at 3, hides the panel and resets the count, so the next press gets a full round.
    ++retries_;
    ShowChecking(0);
    CallLater("retryClicked", 1, [this] { retryClicked(); });
  } else {
    CheckingInternetUI->SetActive(false);
    retries_ = 0;
  }
}

// --- The way home ---

void IntroScript::onTapped() {
  // The bar may have its own way home waiting; it would otherwise check the network again while
  // this screen is already leaving.
  fillProgressBar->CancelLoadInvoke();
  if (!std::exchange(isLeaving_, true)) LoadMenuScene();
}

void IntroScript::LoadMenuScene() {
  // Tells FillProgressBar::OnStart to skip the bar if this screen opens again in the same run.
  FillProgressBar::SessionCounter = 1;
  int day = DateMaster::instance ? DateMaster::instance->returnInstallationDay() : 1;
  GAHelper::LogFireBaseEvent("install_day_count", "count", day, false);
  if (Saved::FTUEIntro != 1) {
    QorvFireBaseEvents::FTUE_Tap("ftue_intro_screen");
    Saved::FTUEIntro = 1;
  }
  // An open panel means that the player came through a retry. Without it, isOffline_ shows that
  // the network was missing earlier and has come back by itself.
  if (CheckingInternetUI->IsActive())
    QorvFireBaseEvents::Display_No_Internet_Start("IntroScreen", "tap", 1, "Retry");
  else if (isOffline_) QorvFireBaseEvents::Display_No_Internet_Start("IntroScreen", "tap", 1, "Connected");
  GAHelper::LogFireBaseEvent("screen", "tap_to_continue", "tap", true);

  GameDatas::isSetting = false;
  GoStraightTo(Place::home);
}
