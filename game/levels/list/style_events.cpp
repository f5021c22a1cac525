/*
 * Runs the list of style events: it fills the rows, greets a first visitor with a popup, and
 * starts the next event. StyleEventAccess decides in several places what the player can do. While
 * it has a next event, the usual panel and start apply; otherwise the player is sent to the style
 * diary to earn more. The unlock button follows the same access and is refreshed when an unlock is
 * announced.
 */
#include "game/levels/list/style_events.h"

#include <utility>

#include "game/analytics/events/first_steps.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/npc_info.h"
#include "game/levels/level_choice.h"
#include "game/levels/unlock/unlock_multiplayer_popup.h"
#include "game/persistence/saved.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT_DERIVED(OnlineEventsListsManager, MainList,
                  (onlinePlayPanel, headOnlineTxt, headTxtWinner, unlockButton, playSPPanel),
                  (DisplayPlaySPLevelPanel, OnClickCloseSPLevelPanel, OpenSPLevelSelection))

void OnlineEventsListsManager::OnCreate() {
  instance = this;
  CurrentLevel::Enter(GameMode::Multiplayer);
  if (Saved::IsFirstStyleEvent) GameDatas::m_IsFirstTimeMultiplayer = true;  // the list notes the visit
  MainList::OnCreate();
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
  // Fills the list, and with it clears IsFirstStyleEvent; the copy above has to be taken before.
  DisplayScreen(screenNumber);
  Saved::MP_CONGRATS_PLAY_CLICKED = 1;
  ShowHead();
  // Set once now and again after each unlock, which can leave nothing more to open.
  ShowUnlockButton();
  Messages::Listen(
      UnlockMultiplayerPopup::kUnlocked, this, [this](const std::string&) { ShowUnlockButton(); }, true);

  // The flag is cleared by the popup's callback and not here, so it stays set until that runs.
  if (GameDatas::m_IsFirstTimeMultiplayer)
    NPCInfo::CreateNPCPopup(
        TextLocalization::GetText("mentor_bridalwars_text"), 0, 0.78f, TextLocalization::GetText("letsstyle"),
        [] { GameDatas::m_IsFirstTimeMultiplayer = false; }, NPCFaceType::Happy);
}

void OnlineEventsListsManager::DisplayScreen(int num) {
  // Other screen numbers keep the sorted events; the list is filled either way.
  if (num == 1) GameDatas::playedEventSort.clear();
  OnLineEvents();
}

void OnlineEventsListsManager::OnLineEvents() {
  headOnlineTxt->SetText("STYLE EVENTS DAILY");
  headTxtWinner->SetKey("bridal_challenges_aka_caps");
  onlinePlayPanel->SetActive(true);
  AddButtonToContest();
}

void OnlineEventsListsManager::AddButtonToContest() {
  // OpenAtCurrentLevel writes to both saved values, so they are the ones of this mode and not the
  // diary's.
  OpenAtCurrentLevel(Saved::LastPlayedLevelMultiPlayer, Saved::IsFirstStyleEvent);
}

void OnlineEventsListsManager::DisplayOopsPanel() {
  // The usual panel asks for the previous level, which helps only while there is a next event to
  // reach.
  if (StyleEventAccess::Now().HasNext()) MainList::DisplayOopsPanel();
  else playSPPanel->SetActive(true);
}

void OnlineEventsListsManager::OpenLastPlayedLevel() {
  // With no next event there is nothing to choose, so this leaves before any report is sent.
  if (!StyleEventAccess::Now().HasNext()) return OpenSPLevelSelection();
  // Chooses the level first, since the reports below read eventName and CurrentLevel::position.
  MainList::OpenLastPlayedLevel();
  m_oopsPanel->SetActive(false);
  TagNextLevel();
  // Positions count from 0 and the reports from 1: position 4 is reported as 5.
  const int number = CurrentLevel::position + 1;
  // The exchange stores 1 and returns the old value, so this report goes out only the first time.
  if (std::exchange(Saved::FTUEStartLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_start_level", number, eventName, GameAction::tap, false);
  GAHelper::LogFireBaseEvent("select_mp_level", "level_name", eventName, false);
  GAHelper::LogFireBaseEvent("select_mp_level", "level", number, true);
  LevelChoice::SetSource("level_select_common_popup");
  // Without a network the level stays chosen and the reports are sent, but nothing starts.
  if (NetworkChecks::NetworkAvailable(GameScreen::level_select, EventTriggerSource::select_level_button,
                                      true))
    GameManager::StartLevel();
}

void OnlineEventsListsManager::ShowUnlockButton() {
  // Needs both an event that is still closed and a milestone ahead that would open more; a result
  // of 0 or less hides the button.
  unlockButton->SetActive(!StyleEventAccess::Now().AreAllOpen() &&
                          GameDatas::MPUnlockConfig.GetNextMilestoneLevel(Saved::LevelsPlayed) > 0);
}

void OnlineEventsListsManager::DisplayPlaySPLevelPanel() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_MULTIPLAYER_UNLOCK_MORE);
}

// Also the way out of OpenLastPlayedLevel when no event is left.
void OnlineEventsListsManager::OpenSPLevelSelection() { GoStraightTo(Place::style_diary); }

void OnlineEventsListsManager::Back() {
  // Noted before leaving. OnBackButtonHandler goes home without this note and without the report
  // that the base version sends.
  MultiplayerUnlockConfiguration::SetHasShownLevelSelectFTUE(true);
  MainList::Back();
}

void OnlineEventsListsManager::OnBackButtonHandler() { GoStraightTo(Place::home); }
