// The first coins and diamonds, progress that waits in the cloud, and the invitation to sign in.
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/tween/interface.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/label.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/home/start/privacy_policy.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/payout.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/services/sign_in/data_conflict_popup.h"
#include "game/services/sign_in/sign_in_popup.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using MyGame::FTUEStates;

// The step of the introduction is saved together with the money: whoever was interrupted begins anew, and
// nobody is paid twice.
bool IsStartGrantOpen() {
  const FTUEStates step = Saved::FTUE;
  // There are two introductions, each with its own range of steps, so the order of the enum
  // matters. The welcome step itself still counts as open, because the money is not yet claimed
  // there. The steps that the payout sets, LevelInfoScreen and FTUE2Level, must stay outside both
  // ranges.
  const bool isBefore = (step >= FTUEStates::Start && step <= FTUEStates::WelcomeScreen) ||
                        (step >= FTUEStates::FTUE2Start && step <= FTUEStates::FTUE2WelcomeScreen);
  return isBefore && Saved::LevelsPlayed == 0;
}

void PrivacyPopupShown() {
  // 0 means that the notice has not been shown yet. Offline, or without the ad helper, the value
  // is left as it is, so a later call can still settle it.
  if (!Device::IsOnline() || !QorvAdHelper::instance || Saved::QorvConsentShown == 0) return;
  QorvAdHelper::SetConsentForAd();
  Saved::QorvConsentShown = 2;
}

static void EndFirstRun() {
  Saved::IsFirstRun = false;
  QorvPlayerState::SetDiamondUpdateShown(true);
}

static void AskWhichProgressCounts(MainMenuScript* home) {
  // The cloud is asked only when the turn comes, because the answer may change in the queue. With
  // no data there the turn passes without a popup.
  home->WhenFree([home] {
    if (CloudInitManager::HasCloudData()) DataConflictPopup::Open(home->GetObject(), "sign_in_popup");
  });
}

// --- The first time in a run that this screen is made ---

void MainMenuScript::FirstArrival() {
  // Progress may also be found later, or while she was in a level.
  CloudInitManager::OnCloudDataInited.Add(this, [this](bool isFound) {
    if (isFound) AskWhichProgressCounts(this);
  });
  // The flag is cleared as it is read, so the steps below run once. An arrival without it only
  // queues the question about saved progress.
  if (!std::exchange(RunState::isShowingLocationPermission, false)) return AskWhichProgressCounts(this);
  // Has to be set before CheckForSavedProgress, which leaves the popup to the notice when one is
  // due.
  isNoticeDue_ = Saved::QorvConsentShown == 0;
  CheckForSavedProgress();
  Settings::SetInt("FirstCMPRun", 1);
  // After the first run, consent is requested at once. During it the request is left to
  // OnClickLetsBegin.
  if (!Saved::IsFirstRun) return CMPATTFunction();
  QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards();
  EndFirstRun();
}

void MainMenuScript::CheckForSavedProgress() {
  PrivacyPopupShown();
  // The notice looks for itself.
  if (!Device::IsOnline() || IsStartGrantOpen() || isNoticeDue_) return;
  CallLater("CheckForSavedProgress", 0.3, [this] {
    WhenFree([this] {
      if (CloudInitManager::HasCloudData()) DataConflictPopup::Open(GetObject(), "auto");
      else ShowPromotionPopupExplicitly();
    });
  });
}

// --- The welcome screen ---

// A new player goes on seeing the intro's picture until it is settled whether there is a welcome.
Routine MainMenuScript::Uncover() {
  cover->GetObject()->SetActive(true);
  // Either the welcome appears or the grant is no longer open; both end the wait, so a player
  // without a welcome is not left behind the cover.
  co_await Until([this] { return IsShowingWelcomeScreen() || !IsStartGrantOpen(); });
  co_await tween::Fade(cover.Get(), 0, 0.3f);
  cover->GetObject()->SetActive(false);
}

void MainMenuScript::OpenWelcomeScreen() {
  if (!IsStartGrantOpen()) {
    LevelLoader::UnloadAdditive(Strings::SCENE_CONSENT);
    return ShowPromotionPopupExplicitly();
  }
  // Whoever was interrupted here starts from zero again, so that nothing left over is added to the
  // grant.
  Saved::CoinBalance = 0;
  Saved::DiamondBalance = 0;
  PrivacyPopupShown();
  // Each introduction keeps to its own steps, which the payout later reads to choose the next one.
  // Set before saving, so that the empty balances and the step are stored together.
  Saved::FTUE =
      Saved::FTUE >= FTUEStates::FTUE2Start ? FTUEStates::FTUE2WelcomeScreen : FTUEStates::WelcomeScreen;
  GameDataManager::SavePlayerData(true);
  if (Scenes::IsOpen(Strings::SCENE_CONSENT)) LevelLoader::UnloadAdditive(Strings::SCENE_CONSENT);
  StartWelcomeScreen();
}

void MainMenuScript::StartWelcomeScreen() {
  RunState::tutorialVisible = true;
  // Only prepared here; the button claims it. The function moves the step on, after which
  // IsStartGrantOpen is false and the welcome does not come again.
  startGrant_ = Payout({Saved::InGameCoin, Saved::InGameDiamond}, [] {
    Saved::FTUE =
        Saved::FTUE == FTUEStates::FTUE2WelcomeScreen ? FTUEStates::FTUE2Level : FTUEStates::LevelInfoScreen;
  });
  welcomeRewardCoins->SetText(std::to_string(Saved::InGameCoin));
  welcomeRewardDiamonds->SetText(std::to_string(Saved::InGameDiamond));
  m_WelcomeScreen->SetActive(true);
  DisableHalloweenDecor();
  QorvFireBaseEvents::LogWelcomeScreenAction(GameAction::shown, Saved::InGameCoin, Saved::InGameDiamond);
  QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards();
}

void MainMenuScript::OnClickLetsBegin() {
  // A second tap while the coins are still flying ends here, so neither the reports nor the
  // flights are repeated.
  if (!startGrant_.IsOpen()) return;
  if (Saved::IsFirstRun) EndFirstRun();
  Settings::SetInt("FirstCMPRun", 1);
  CMPATTFunction();
  startGrant_.Claim();
  const auto [coins, diamonds] = startGrant_.Paid();
  QorvFireBaseEvents::LogWelcomeScreenAction(GameAction::tap, coins, diamonds);
  m_DiamondAnimation->Carry({MyGame::CurrencyType::Diamond, diamonds});
  // Only the coins carry a callback, so the flow goes on once, whenever the diamonds land.
  m_CoinAnimation->Carry({MyGame::CurrencyType::Coin, coins}, nullptr, nullptr,
                         [this] { CoinAnimationDone(); });
}

void MainMenuScript::CoinAnimationDone() {
  const bool isStraightToLevels = Tunables::CurrentFTUEFlow == 2;
  GAHelper::LogFireBaseEvent("get_ftue_ala_carte_flow", "action", isStraightToLevels ? "off" : "on", true);
  CloseDialog(m_WelcomeScreen.Get());
  if (isStraightToLevels) {
    // Queued because the welcome screen counts as covering the page while it is active.
    WhenFree([this] { onClickStyleDiary(); });
  } else {
    ReportArrival();
    CheckForSignIn(true);
  }
  GAHelper::LogFireBaseEvent("get_ftue_fastrack_flow", "action", Saved::FastTrackToggle == 1 ? "on" : "off",
                             true);
}

// --- Sign-in ---

void MainMenuScript::CheckForSignIn(bool fromWelcome) {
  // With 3 sessions the first visit of the run qualifies and the second does not. In session 1
  // only the way from the welcome does.
  const bool isTime = fromWelcome || (Saved::SessionCount >= 2 && RunState::ChapterSelectVisitCount == 1);
  if (!isTime) return ShowPromotionPopupExplicitly();
  WhenFree([this] {
    // The exchange stands last on purpose: it is reached only by a player who is online and not
    // signed in, so an offline visit does not use up the one invitation of the run.
    if (!Device::IsOnline() || QorvPlugin::Social::IsLoggedIn() ||
        std::exchange(RunState::SignInPopupShown, true))
      ShowPromotionPopupExplicitly();
    else SignInPopupUI::Open(GetObject());
  });
}
