/*
 * Runs the card on which a rival is searched for, and leads from it into the gameplay scene. On
 * start it shows the player's own contestant and runs the search routine, which unlocks the start
 * button once the roulette has settled. The start button, the close button and the back key all
 * end in OpenGameplay, which checks the network, reports the start and loads the scene. The flag
 * isLeaving_ is set there and keeps a second tap from reporting and loading again.
 */
#include "game/results/opponent/search_opponent.h"

#include "engine/animation/animator.h"
#include "game/analytics/context.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/level_info_panel.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT_DERIVED(SearchOpponent, LevelCard, (roulette, player, startButton, m_ButtonText),
                  (CallGameplayScene, CancelFindingOpponent))

namespace {

// The exchanges set their flag while reading it, so each first-start event goes out once. The
// multiplayer branch also arms canShowFtueEndLevel1_mp, which RecordVersus uses up when the level
// ends.
void ReportStart(const char* buttonName) {
  QorvFireBaseEvents::LogLevelStart(GameDatas::startSource, GameDatas::eventName);
  if (std::exchange(Saved::FTUEStartLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_start_level", QorvFireBaseEvents::CurrentLevel(),
                                   GameDatas::eventName, GameAction::tap, false);
  if (CurrentLevel::mode == GameMode::Multiplayer &&
      std::exchange(RunState::canShowFtueStartLevel1_mp, false)) {
    RunState::canShowFtueEndLevel1_mp = true;
    GAHelper::LogFireBaseEvent("get_ftue_start_level_1_mp", "content_name",
                               QorvFireBaseEvents::MULTIPLAYER_MODE, true);
  }
  QorvFireBaseEvents::DisplayLevelInfoPopup("tap", buttonName, GameDatas::startSource);
}

// Handed to LoadScene as a callback, so the level position is read when loading is done, not when
// the button is tapped.
void OnFinishedLoading() {
  QorvPlayerState::SetLevelStarted(CurrentLevel::position);
  if (auto* styling = OpenScreen<StylingScreen>()) styling->StartOnlineTimer();
}

}  // namespace

void SearchOpponent::OnCreate() {
  Instance = this;
  RunState::tutorialVisible = true;
  // The back key takes the same path as the close button. It counts as answered even when the card
  // stays because the player is offline.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    CancelFindingOpponent();
    return true;
  });
}

void SearchOpponent::OnStart() {
  InitCustomerRequest();
  player->Show(Contestant::Player());
  StartRoutine(Search());
  RunState::AppRatorShown = RunState::PNSPopupShown = false;
  QorvFireBaseEvents::DisplayLevelInfoPopup("shown", "", GameDatas::startSource);
}

Routine SearchOpponent::Search() {
  co_await roulette->GetRandomOpponents();
  AllowStart();
}

void SearchOpponent::AllowStart() {
  m_ButtonText->SetKey("letsstyle");
  startButton->SetInteractable(true);
  startButton->GetObject()->GetInParents<Animator>()->Trigger("Found");
}

void SearchOpponent::CancelFindingOpponent() {
  if (isLeaving_) return;
  // Stops Search before the button is unlocked; otherwise it could go on and call AllowStart a
  // second time.
  StopRoutines();
  // For a player who is offline, and stays.
  roulette->refreshImage->SetActive(false);
  // Has to come before OpenGameplay: if the network check keeps the player here, the start button
  // must work for another try, since no search is left to unlock it.
  AllowStart();
  QorvFireBaseEvents::DisplayLevelInfoPopup("tap", "close", CloseSource());
  OpenGameplay(CloseButtonName());
}

std::string SearchOpponent::CloseSource() const { return LevelInfoSource(false); }

void SearchOpponent::OpenGameplay(const char* buttonName) {
  if (isLeaving_ ||
      !NetworkChecks::NetworkAvailable(GameScreen::start_level, EventTriggerSource::search_opponent, true))
    return;
  // Set only after the network check has passed, so an offline attempt can be repeated. It is not
  // reset, as the scene is being left.
  isLeaving_ = true;
  ReportStart(buttonName);
  const char* list = CurrentLevel::mode == GameMode::SpecialChallenge ? Strings::SCENE_SPECIAL_CHALLENGE_LISTS
                                                                      : Strings::SCENE_ONLINE_EVENTS_LISTS;
  GameplayLoading::LoadScene(Strings::SCENE_IN_GAME, list, OnFinishedLoading);
}
