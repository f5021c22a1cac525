/*
 * Runs the list of single-player levels, from filling it to starting a level. OnCreate sets the
 * mode, lets the base class create the list, hides the ways out during the first steps, and fills
 * the rows at the player's level. In the tutorial it then lifts the first row onto a panel of its
 * own.
 */
#include "game/levels/list/style_diary.h"

#include "engine/core/log.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/level_choice.h"
#include "game/persistence/saved.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT_DERIVED(OfflineEventsListsManager, MainList, (backButton, m_TutorualPanel, m_Position), ())

void OfflineEventsListsManager::OnCreate() {
  instance = this;
  // The mode comes before the list is filled, because OpensAtTop and ThemeOf read it.
  CurrentLevel::Enter(GameMode::SinglePlayer);
  MainList::OnCreate();
  // DoUpdate compares the positions noted here to tell whether the list still moves.
  View().scrolled.Add(this, [this](glm::vec2) { onScrollstop(); });
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });

  LogInfo("FTUE Level Select{}", NameOf(Saved::FTUE));
  const bool isLed = Tunables::CurrentFTUEFlow == 2;
  const bool isTutorial = isLed && Saved::FTUE == FTUEStates::LevelInfoScreen;
  if (isTutorial || (isLed && Saved::FTUE == FTUEStates::FTUE2Level)) {
    // Hidden before ShowHead, which reports the catalogue's notice only while its button is
    // active.
    backButton->SetActive(false);
    catalogButton->SetActive(false);
  }
  ShowHead();
  AddButtonToContest();
  if (isTutorial) TutorialFunc(PrefabPool[0].Get());
}

void OfflineEventsListsManager::AddButtonToContest() {
  // Both saved values go by reference: the first wraps to 0 after the last level, the second is
  // cleared.
  OpenAtCurrentLevel(Saved::LastPlayedLevelSinglePlayer, Saved::IsFirstStyleDiary);
}

void OfflineEventsListsManager::TutorialFunc(Object* firstLevel) {
  m_TutorualPanel->SetActive(true);
  // Turning pages would hand the lifted button, slot 0, to row 15.
  pauseScroll = true;
  firstLevel->SetParent(m_TutorualPanel.Get(), false);
  Rect& row = *firstLevel->GetRect();
  row.SetAnchors(m_Position->AnchorMin(), m_Position->AnchorMax());
  row.SetOffsetMin(m_Position->OffsetMin());
  row.SetOffsetMax(m_Position->OffsetMax());
}

void OfflineEventsListsManager::OpenLastPlayedLevel() {
  TagNextLevel();
  // The panel closes even when the level may not start.
  m_oopsPanel->SetActive(false);
  if (!LevelChoice::MayStart(Saved::LevelsPlayed)) return;
  MainList::OpenLastPlayedLevel();
  GAHelper::LogFireBaseEvent("screen", "start_screen", "style_diary", true);
  LevelChoice::SetSource("level_select_common_popup");
  Qorv::GameManager::StartLevel();
}

void OfflineEventsListsManager::OnBackButtonHandler() {
  // With the level's popup open, back closes that and stays on the list.
  if (LevelInfoPopup::Instance) return LevelInfoPopup::Instance->CloseButtonHandler("backbutton");
  GoStraightTo(Place::home);
}
