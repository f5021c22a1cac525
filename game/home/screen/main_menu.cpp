/*
 * Runs the home page from its creation to the point where it is ready for the player. OnCreate
 * counts the visit, sets up the back key, refreshes the unlocks and follows a requested
 * destination; OnStart then fills the banners, moves the saved tutorial step on and reports the
 * arrival. Work that can wait is put off: some by a second, and the promotions and notices by a
 * frame in DeferredStart. The steps share the saved progress and the run-wide state, so their
 * order decides what gets reported and shown.
 */
#include "game/home/screen/main_menu.h"

#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/ga_helper.h"
#include "game/content/promotions/promo_caching.h"
#include "game/door/door.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/modes/entrance.h"
#include "game/persistence/saved.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT(MainMenuScript,
          (mainMenuPanel, homeScroll, legacyHomeBannersHolder, m_WelcomeScreen, welcomeRewardCoins,
           welcomeRewardDiamonds, m_CoinAnimation, m_DiamondAnimation, cover, updatePanel,
           specialEventLoadingScreen, specialChallengeLoading, cmpLoadingScreen, cmpLoadingCloseButton,
           checkingForProgressObject, halloweenDecorGOs, catalogBlip, mentorLine),
          (OnClickDailyRewards, onUpdateButtonClick, CloseUpdatePanel, onClickStyleDiary, onClickOnlineEvents,
           onClickWin, onClickSpecialEvent, OpenSpecialChallenge, OpenVuvudorEdade, OpenZozivudUruzid,
           OpenMakeYourDress, OpenGame, ShowCatalog, openProfile, onClickSettingBtn, openStore, openFeedBack,
           openPrivacy, onMoreGamesClick, onRateUsClick, showAchievements, OnClickLetsBegin,
           CloseCMPLoadingScreen, CheckEventsForRecommendationPopup, CheckForWhatsNewAfterPromotionPopup,
           CheckIfAppHasBeenMinimized, EnableHalloweenDecor, DisableHalloweenDecor, ShowWhatsNewPopupMiniGame,
           OnBackButtonHandler))

void MainMenuScript::OnCreate() {
  RunState::tutorialVisible = true;
  RunState::AppRatorShown = RunState::PNSPopupShown = RunState::isMiniGame = false;
  // Has to come before the sign-in check below, which reads the count raised here.
  IncrementHomePageCount();
  Qorv::GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);
  instance = this;
  AnswerBackKey();

  UnlockWhatIsFree();
  if (IsStartGrantOpen()) StartRoutine(Uncover());
  FirstArrival();
  checkForUnlock();
  // Not in the first session: the saved session count has to be above 1.
  if (RunState::ChapterSelectVisitCount > 0 && Saved::SessionCount > 1) CheckForSignIn(false);
  ShowVersusDistance();
  if (const auto asked = door::AskedFor()) GoTo(*asked);
  OfferVersusUnlock();
}

void MainMenuScript::AnswerBackKey() {
  // Ties a panel to its way back. The entry applies only while the panel is active, and the
  // handler's result is dropped so that the answer is true each time.
  auto answer = [this](BackOrder order, Object* panel, void (MainMenuScript::*back)()) {
    BackButtonScript::Answer(
        order, this, [this, back] { return (this->*back)(), true; }, [panel] { return panel->IsActive(); });
  };
  answer(BackOrder::UpdateNotice, updatePanel.Get(), &MainMenuScript::CloseUpdatePanel);
  answer(BackOrder::EventsUnderway, specialEventLoadingScreen.Get(), &MainMenuScript::StopWaitingForEvents);
  answer(BackOrder::ConsentUnderway, cmpLoadingScreen.Get(), &MainMenuScript::StopWaitingForConsent);
  // The page's own answer has no panel to test. It returns true even when it does nothing, as it
  // does under the welcome screen or while a level is being entered.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    if (!IsShowingWelcomeScreen() && !IsEnteringLevel()) OnBackButtonHandler();
    return true;
  });
}

void MainMenuScript::OnDisable() { RunState::fromHomeScreenButton = false; }

void MainMenuScript::OnStart() {
  ShowCatalogueBlip();
  // The older banners come back only when the newer layout could not be set up.
  if (!InitHomeScreenMashup()) RestoreLegacyHomeBanners();

  // A reference into the saved data: assigning to it changes the progress itself, which is why
  // each change below is followed by a save.
  auto& step = Saved::FTUE;
  // A player who has finished levels but still stands at a starting step is moved past the
  // tutorial. With 3 levels played at Start, the step becomes FTUEFinished, and the flow report
  // below is then skipped.
  if (Saved::LevelsPlayed > 0 && (step == FTUEStates::Start || step == FTUEStates::FTUE2Start)) {
    step = FTUEStates::FTUEFinished;
    GameDataManager::SavePlayerData(true);
  }
  if (step == FTUEStates::Start || step == FTUEStates::ATTPopup)
    QorvFireBaseEvents::LogFTUEFlow(static_cast<int>(step));
  StartRoutine(DeferredStart());
  CallLater("CheckForWhatsNew", 1, [this] { CheckForWhatsNew(); });
  GAHelper::LogFireBaseEvent("screen", "chapter_select_screen", "tap", true);
  // The second-session step lasts for one arrival: it is marked done and saved at once.
  if (step == FTUEStates::FTUESessionSecond) {
    step = FTUEStates::FTUESessionSecondDone;
    GameDataManager::SavePlayerData(true);
  }
  // Held back while the welcome screen is up or the second tutorial part is about to start, as the
  // player does not see the plain page then.
  if (!IsShowingWelcomeScreen() && step != FTUEStates::FTUE2Start) ReportArrival();
  // Asks nothing on a first run, which the called method checks for itself.
  CallLater("CheckForCMPUpdateScenario", 1, [this] { CMPFunctionUpdateScenario(); });
  // The notice looks for saved progress and opens the welcome screen.
  if (IsStartGrantOpen() || isNoticeDue_) LevelLoader::LoadLevelAdditive(Strings::SCENE_CONSENT);
}

// The first report goes out on each call. The second is sent once per player, guarded by a saved
// flag that is set before it is logged.
void MainMenuScript::ReportArrival() {
  GAHelper::LogFireBaseEvent("display_home_screen", "action", "shown", true);
  if (Saved::FTUE_HOMESCREEN == 1) return;
  Saved::FTUE_HOMESCREEN = 1;
  GAHelper::LogFireBaseEvent("ftue_display_home_screen", "action", "shown", true);
}

// Lets one frame pass, then loads the promotions and checks the unlocks again, each under its own
// guard and message. The update notice is queued before the popup for fresh arrivals, and both
// wait until the page is free.
Routine MainMenuScript::DeferredStart() {
  co_await NextFrame();
  Guard("[MAINMENU:] LoadAllPromotionData failed", [] {
    if (PromoCaching::promoCaching) PromoCaching::promoCaching->LoadAllPromotionData();
  });
  Guard("[MAINMENU:] checkForUnlock failed", [this] { checkForUnlock(); });
  WhenFree([this] { CheckUpdateAlert(); });
  ShowFreshArrivalPopup();
}

void MainMenuScript::OnBackButtonHandler() {
  if (Scenes::IsOpen(Strings::SCENE_GAMEPLAY_LOADER)) return;  // its picture still covers the page
  // If a popup was closed, the key press is used up and the page stays. Only with nothing left to
  // close does it lead back to the intro.
  if (BackButtonScript::CloseTopmost(BackOrder::SignIn)) return;
  GoStraightTo(Place::intro);
}
