// What the home screen opens by itself, and at which arrival.
#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/ga_helper.h"
#include "game/economy/daily/daily_rewards_manager.h"
#include "game/economy/daily/daily_rewards_scene.h"
#include "game/economy/gifts/new_update_diamond_panel.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/fresh_arrival_system/fresh_arrival_popup.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/whats_new.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/mini_games/promotions/whats_new_popup.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/services/sign_in/sign_in_popup.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using Qorv::DailyRewards::DailyRewardsManager;

namespace {
// Compared for equality, so the rewards are offered on that visit and not on later ones.
constexpr int kDailyRewardVisit = 2;
constexpr int kUpdateNotices = 3;  // in a row
constexpr int kRecommendationTries = 3;
constexpr double kAfterPopup = 0.2, kBetweenTries = 0.5;  // seconds

int UpdateAlertCount() { return Settings::GetInt("UpdateAlertCount"); }
void SetUpdateAlertCount(int count) { Settings::SetInt("UpdateAlertCount", count); }

// Logs the notice as shown together with the button: "auto" when it opens by itself, then
// "update_now" or "close" when it is answered.
void ReportUpdate(const char* button) {
  GAHelper::LogFireBaseEvent("display_update", "popup", "shown", false);
  GAHelper::LogFireBaseEvent("display_update", "button_name", button, true);
}
}  // namespace

// The visit count raised here decides when the daily rewards are offered, and whether the page
// checks for sign-in on creation.
void MainMenuScript::IncrementHomePageCount() {
  QorvPlayerState::IncrementSE_FFO_FT_ChapterSelectIndex();
  ++RunState::ChapterSelectVisitCount;
  OnReturnedToHome();
}

void MainMenuScript::ShowPromotionPopupExplicitly() {
  if (RunState::ChapterSelectVisitCount == kDailyRewardVisit) WhenFree([this] { OpenDailyRewards(); });
}

// Needs both modes available, and neither the store nor the mini-game level selection open.
// Otherwise it tries again: counting from 0, failed checks bring the count to 1 and 2 and each
// waits half a second, and the third brings it to 3 and gives up, about one second after the
// first.
void MainMenuScript::CheckEventsForRecommendationPopup() {
  const bool areModesThere = SpecialEventHandler::isSpecialEventAvailable() &&
                             Qorv::SpecialChallenge::MainChallengeHandler::IsSpecialChallengeAvailable();
  if (areModesThere && !Scenes::IsOpen(Strings::SCENE_STORE) &&
      !Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT))
    WhenFree([] { LevelLoader::LoadLevelAdditive(Strings::SCENE_RECOMMENDATION); });
  else if (++checkEventsCount < kRecommendationTries)
    CallLater("CheckEventsForRecommendationPopup", kBetweenTries,
              [this] { CheckEventsForRecommendationPopup(); });
}

// --- Daily rewards ---

void MainMenuScript::OpenDailyRewards() {
  // In the first session of a first run, an open update notice keeps the rewards away.
  const bool isStarting = Saved::SessionCount <= 1 && Saved::IsFirstRun && IsUpdatePanelActive();
  // Also stops while an earlier question is unanswered or the rewards scene exists, so the manager
  // is not asked twice at once.
  if (isStarting || checkDailyRewardCalled_ || DailyRewardsScene::Instance || !DailyRewardsManager::Instance)
    return;
  // Raised before the question: if the answer came within the call, raising it afterwards would
  // leave it set and block every later check.
  checkDailyRewardCalled_ = true;
  // The page may be gone by the time the answer comes, so the callback holds a reference and tests
  // it before touching any member.
  DailyRewardsManager::Instance->CheckRewards([screen = Ref(this)](bool hasRewards) {
    if (!screen) return;
    screen->checkDailyRewardCalled_ = false;
    screen->hasDailyRewards_ = hasRewards;
  });
}

void MainMenuScript::OnClickDailyRewards() {
  if (!NetworkChecks::NetworkAvailable(false)) return;
  DailyRewardsScene::OpenedFromSource = "home_screen";
  QorvFireBaseEvents::TapScreenButton("home", "daily_rewards");
  AskForDailyReward();
}

// Opens a waiting reward if the manager has one. Otherwise it tells the player the time to the
// next, or that there is none when the manager is missing or gives no time.
void MainMenuScript::AskForDailyReward() {
  DailyRewardsManager* manager = DailyRewardsManager::Instance.Get();
  if (manager && manager->OpenOnRequest()) return;
  const auto wait = manager ? manager->TimeToNextReward() : std::nullopt;
  Say(wait ? Translated("daily_next_in", CountdownText(*wait)) : TextLocalization::GetText("daily_none"));
}

bool MainMenuScript::IsUpdatePanelActive() const {
  return updatePanel->IsActive() || NewUpdateDiamondPanel::IsDiamondUpdatePanelActive();
}

// --- A newer version ---

void MainMenuScript::CheckUpdateAlert() {
  // Once the notice has been shown, later calls do nothing while this flag stays set.
  if (GameDatas::HasShownUpdatePopup) return;
  // Being up to date resets the count, so the next newer version gets its full number of notices.
  // From 0, the notice shows with the count going to 1, 2 and 3; after that the last branch leaves
  // without showing or saving.
  if (RemoteIntake::APPLICATION_VERSION() >= Saved::LatestVersion) {
    SetUpdateAlertCount(0);
  } else if (UpdateAlertCount() < kUpdateNotices) {
    SetUpdateAlertCount(UpdateAlertCount() + 1);
    GameDatas::HasShownUpdatePopup = true;
    updatePanel->SetActive(true);
    ReportUpdate("auto");
  } else {
    return;
  }
  // Reached after a reset as well as after a notice, and skipped when the disk has no room for the
  // save.
  if (GameDatas::DiskSpaceAvailable()) GameDataManager::SavePlayerData(false);
}

// The tap is reported before the network check, so it counts even if the store page cannot be
// opened.
void MainMenuScript::onUpdateButtonClick() {
  CloseDialog(updatePanel.Get(), [] {
    ReportUpdate("update_now");
    if (NetworkChecks::NetworkAvailable(GameScreen::home, EventTriggerSource::update_game_button, true))
      Device::OpenAddress(AppConfiguration::DEFAULT_VALUES.UpdateUrl);
  });
}

void MainMenuScript::CloseUpdatePanel() {
  CloseDialog(updatePanel.Get(), [] { ReportUpdate("close"); });
}

// --- What is new ---

// Players with a network see it on the page.
void MainMenuScript::CheckForWhatsNew() {
  if (!Device::IsOnline()) MarkWhatsNew();
}

void MainMenuScript::CheckForWhatsNewAfterPromotionPopup() {
  // The rewards are only queued here. The test below therefore reads the answer of an earlier
  // check, not of this one.
  CallLater("OpenDailyRewards", kAfterPopup, [this] { OpenDailyRewards(); });
  if (!hasDailyRewards_ && !Object::FindAny<SignInPopupUI>()) MarkWhatsNew();
}

void MainMenuScript::CheckIfAppHasBeenMinimized() {
  // Reads and clears the flag in one step, so one spell in the background is handled once.
  if (std::exchange(RunState::AppHasBeenMinimized, false))
    CallLater("LoadPromotionPopup", kAfterPopup, [] { RunState::fromHomeScreenButton = false; });
}

// The version flag is cleared inside the wait, once the popup has been shown. If the page never
// becomes free, the popup stays due.
void MainMenuScript::ShowFreshArrivalPopup() {
  if (!RunState::isNewVersion || FreshArrivalProgress::Data().existingUserPopupShown) return;
  WhenFree([this] {
    FreshArrivalPopup::Show(updatePanel->Parent(), true);
    RunState::isNewVersion = false;
    Settings::SetInt(WhatsNewKey(), 1);
  });
}

// The flag is set only after the popup has been made and shown, not when it is queued.
void MainMenuScript::ShowWhatsNewPopupMiniGame() {
  WhenFree([this] {
    Layouts::Make(WhatsNewPopupMiniGame::RESOURCE_PATH, updatePanel->Parent())
        ->Get<WhatsNewPopupMiniGame>()
        ->ShowPopup();
    RunState::MiniGamePopUpShown = 1;
  });
}
