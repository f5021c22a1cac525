// The way into each mode of the game.
#include "engine/device/device.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/ga_helper.h"
#include "game/boutique_gameplay/level/first_use.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/modes/entrance.h"
#include "game/home/screen/main_menu.h"
#include "game/levels/unlock/unlock_multiplayer_popup.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

namespace {

// Reports something that the player does for the first time.
void ReportFirstTap(int& flag, const char* event) {
  // The exchange stores 1 before the comparison, so the event goes out once for each flag: a flag
  // of 0 becomes 1 and is reported, and on the next tap the old value is 1 and nothing is sent.
  if (std::exchange(flag, 1) != 1) GAHelper::LogFireBaseEvent(event, "source", "home", true);
}

void ReportDownload(const char* action, const char* status) {
  QorvFireBaseEvents::DownloadSEBundleEvent(action, "", status);
}

}  // namespace

// Starting the style diary needs no network, unlike the online events. The argument is not used;
// where the player came from is read from the two flags below.
void MainMenuScript::onClickStyleDiary(const std::string&) {
  checkForUnlock();
  CurrentLevel::Enter(GameMode::SinglePlayer);
  // Taken ahead of the conditions, so that it is taken even when the branch of the locked popup
  // decides. Inside the else-if it would be left over in that case.
  const bool isFromLevel = Take(Qorv::GameManager::fromIngame);
  if (Take(UnlockMultiplayerPopup::FromMuliplayerLocked)) {
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "singleplayer",
                                         "multiplayer_locked_popup");
  } else if (!isFromLevel) {
    // The flag is shared with onClickOnlineEvents: whichever of the two modes is first chosen from
    // the home screen reports the chapter name, and the other one no longer does.
    if (std::exchange(Saved::FTUEChapterNameSD, 1) != 1) QorvFireBaseEvents::FTUE_ChapterName();
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "singleplayer", "home");
  }
  GoStraightTo(Place::style_diary);
  ReportFirstTap(Saved::FTUE_TAP_CHAPTER_SP, "tap_ftue_chapter_sp");
}

void MainMenuScript::onClickOnlineEvents(const std::string&) {
  GameDataManager::SetHasUnplayedMultiplayerMilestones(false);
  // Holds whether this tap already has its select event. On the very first choice the event is
  // sent right here, so that the branch for the open mode does not send a second one.
  bool isReported = Saved::FTUEChapterNameSD != 1;
  if (isReported) {
    QorvFireBaseEvents::FTUE_ChapterName();
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer", "home");
    Saved::FTUEChapterNameSE = Saved::FTUEChapterNameSD = 1;
  }
  checkForUnlock();
  // Without a network the tap ends before the two flags below are taken and before the first tap
  // is noted, so both are still there for the next attempt.
  if (!NetworkChecks::NetworkAvailable(GameScreen::home, EventTriggerSource::select_multiplayer_button, true))
    return;

  const bool isToldElsewhere = Take(RunState::DontTriggerEvent);
  if (StyleEventAccess::IsModeOpen()) {
    // The single | is deliberate: it evaluates both sides, so Select_Content_Set is taken even if
    // isToldElsewhere is already true. With || the flag would be left over for a later tap and
    // could silence its report.
    isReported |= isToldElsewhere | Take(UnlockMultiplayerPopup::Select_Content_Set);
    if (!isReported) QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer", "home");
    CurrentLevel::Enter(GameMode::Multiplayer);
    LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING);
  } else {
    // The popup scene is closed first because the same scene is loaded again below, this time for
    // the unlock popup.
    LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
    if (!isToldElsewhere)
      QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "locked", "multiplayer",
                                           "mp_chapter_locked_popup_home");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_MULTIPLAYER_UNLOCK);
  }
  ReportFirstTap(Saved::FTUE_TAP_CHAPTER_MP, "tap_ftue_chapter_mp");
}

void MainMenuScript::onClickWin() {
  // The winners open only with a network. A tap without one is reported in two events, one for the
  // kind of content and one for the item, and goes no further.
  if (!NetworkChecks::NetworkAvailable(GameScreen::home, EventTriggerSource::unlock_winner, true)) {
    GAHelper::LogFireBaseEvent("select_content", "content_type", "no_internet", false);
    GAHelper::LogFireBaseEvent("select_content", "item_id", "winner", false);
    return;
  }
  GoStraightTo(Place::winners);
}

// --- Special events ---

void MainMenuScript::onClickSpecialEvent() {
  // Asked before the network check, because the offline branch reports the failed tap only if the
  // event's data is already there.
  const bool isReady = SpecialEventHandler::isSpecialEventAvailable();
  if (!Device::IsOnline()) {
    if (isReady) QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::home, "se_nointernet");
    NetworkChecks::NetworkAvailable(true);
    return;
  }
  // The method hands itself over as what to do after the wait. It then runs again from the top, so
  // the network, the list and the lock are all checked anew, and the first tap is noted only by
  // the run that gets past these checks.
  if (!isReady) return WaitForEvents([this] { onClickSpecialEvent(); });
  if (SpecialEventHandler::Instance->ListedEvents().empty()) {
    // The loading screen may still be up from an earlier wait. The ways out that stay on the home
    // screen have to hide it themselves.
    specialEventLoadingScreen->SetActive(false);
    return Say(TextLocalization::GetText("home_no_event"));
  }
  if (SpecialEventHandler::Instance->IsLocked()) {
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "locked", "special_event", "home");
    specialEventLoadingScreen->SetActive(false);
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_LOCKED_SPECIAL_EVENT);
  } else {
    CurrentLevel::Enter(GameMode::SpecialEvents);
    // A loading screen that is still active means that this run ends a wait, so the "complete"
    // report answers the "shown" of WaitForEvents. A tap that found the data ready reports
    // neither.
    if (specialEventLoadingScreen->IsActive()) ReportDownload("complete", "downloaded");
    GoStraightTo(Place::special_events, {.from = "home"});
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "special_event", "home");
  }
  ReportFirstTap(Saved::FTUE_TAP_CHAPTER_SE, "tap_ftue_chapter_se");
}

void MainMenuScript::WaitForEvents(std::function<void()> open) {
  // Stored before the data is requested, so that an answer during that request already finds it.
  // There is room for one wait only: a later call replaces what the earlier one wanted to open.
  openEvents_ = std::move(open);
  specialEventLoadingScreen->SetActive(true);
  ReportDownload("shown", "start");
  if (SpecialEventHandler::Instance) SpecialEventHandler::Instance->LoadValuesForOffline();
}

void MainMenuScript::StopWaitingForEvents() {
  // Emptied first, so that data arriving after the player has closed the loading screen opens
  // nothing: specialEventAssetInitilizeComplete returns when there is no function to call.
  openEvents_ = {};
  CloseDialog(specialEventLoadingScreen.Get(),
              [] { QorvFireBaseEvents::DownloadSEBundleEvent("tap", "close", "downloading"); });
}

void MainMenuScript::specialEventAssetInitilizeComplete() {
  // The member is emptied before the call, because the function may start a new wait and store
  // itself again. Clearing it afterwards would throw that new wait away.
  const auto open = std::exchange(openEvents_, {});
  if (!open) return;
  // Checked before the call: with nothing available the function would only begin to wait again,
  // and the loading screen would stay.
  if (SpecialEventHandler::isSpecialEventAvailable()) return open();
  specialEventLoadingScreen->SetActive(false);
  TellNoSet(*SpecialEventHandler::Instance);
}

// Nothing is on, or what is on did not come.
void MainMenuScript::TellNoSet(const TimedModes::ModeHandler& mode) {
  // A set number of 0 means that there is nothing to wait for, so the mentor says so. With a
  // number of 1 or more there is a set whose data did not arrive, and the timeout popup opens
  // instead.
  if (mode.configSet.eventSetId < 1) return Say(TextLocalization::GetText("home_no_event"));
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
}

void MainMenuScript::EnterFashionMode(SE_EVENT_TYPE type) {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  if (!SpecialEventHandler::isSpecialEventAvailable())
    return WaitForEvents([this, type] { EnterFashionMode(type); });
  // Hidden before the variant is entered, so that the loading screen is gone in both outcomes,
  // also when only the mentor's line follows.
  if (specialEventLoadingScreen->IsActive()) {
    ReportDownload("complete", "downloaded");
    specialEventLoadingScreen->SetActive(false);
  }
  // The game mode and the report come only after the variant was accepted. A refusal leaves the
  // current level as it was.
  if (!SpecialEventHandler::Instance->EnterVariant(type))
    return Say(TextLocalization::GetText("home_no_event"));
  CurrentLevel::Enter(GameMode::SpecialEvents);
  // Only ZozivudUruzid has a name of its own here. Any other type is reported as "wedding_treats",
  // so a new type needs its own case to be told apart.
  QorvFireBaseEvents::LogChapterSelect(
      GameAction::tap, "unlocked", type == SE_EVENT_TYPE::ZozivudUruzid ? "zozivud_uruzid" : "wedding_treats",
      "home");
}

// --- Special challenges ---

void MainMenuScript::OpenSpecialChallenge() { Qorv::SpecialChallenge::OpenSpecialChallenge(); }

void MainMenuScript::SpecialChallengeAssetInitilizeComplete() {
  // Cleared whether or not the challenge can be opened, so one request gets one answer. If nobody
  // is waiting, the arrival of the data changes nothing on the screen.
  if (!std::exchange(canOpenSpecialChallenge, false)) return;
  if (Qorv::SpecialChallenge::MainChallengeHandler::IsSpecialChallengeAvailable())
    return OpenSpecialChallenge();
  specialChallengeLoading->SetActive(false);
  TellNoSet(*Qorv::SpecialChallenge::MainChallengeHandler::instance);
}

// --- Modes that open themselves ---

void MainMenuScript::OpenMakeYourDress() { MYDFtueScreen::EnterFromHome(); }

void MainMenuScript::OpenGame() { GoTo(Place::word_connect, {.from = "home_banner"}); }
