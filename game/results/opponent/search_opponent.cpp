#include "game/results/opponent/search_opponent.h"

#include "engine/animation/animator.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/game_constants.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"

using namespace engine;
using Constants = QorvGameConstants;
using Events = QorvFireBaseEvents;

COMPONENT_DERIVED(SearchOpponent, LevelCard, (roulette, player, startButton, m_ButtonText),
                  (CallGameplayScene, CancelFindingOpponent))

namespace {

void ReportStart(const char* buttonName) {
  Events::LogLevelStart(GameDatas::startSource, GameDatas::eventName);
  if (std::exchange(Constants::FTUEStartLevel, 1) != 1)
    Events::FTUE_Level("ftue_start_level", Events::CurrentLevel(), GameDatas::eventName, GameAction::tap,
                       false);
  if (CurrentLevel::mode == GameMode::Multiplayer &&
      std::exchange(Constants::canShowFtueStartLevel1_mp, false)) {
    Constants::canShowFtueEndLevel1_mp = true;
    GAHelper::LogFireBaseEvent("get_ftue_start_level_1_mp", "content_name", Events::MULTIPLAYER_MODE, true);
  }
  Events::DisplayLevelInfoPopup("tap", buttonName, GameDatas::startSource);
}

void OnFinishedLoading() {
  QorvPlayerState::SetLevelStarted(CurrentLevel::position);
  if (InGameScript::instance) InGameScript::instance->StartOnlineTimer();
}

}  // namespace

void SearchOpponent::OnCreate() {
  Instance = this;
  Constants::tutorialVisible = true;
  BackButtonScript::Answer(BackOrder::CompareScreen, this, [this] {
    CancelFindingOpponent();
    return true;
  });
}

void SearchOpponent::OnStart() {
  InitCustomerRequest();
  player->Show(Contestant::Player());
  StartRoutine(Search());
  Constants::AppRatorShown = Constants::PNSPopupShown = false;
  Events::DisplayLevelInfoPopup("shown", "", GameDatas::startSource);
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
  StopRoutines();
  // For a player who is offline, and stays.
  roulette->refreshImage->SetActive(false);
  AllowStart();
  Events::DisplayLevelInfoPopup("tap", "close", GameDatas::startSource);
  OpenGameplay(CloseButtonName());
}

void SearchOpponent::OpenGameplay(const char* buttonName) {
  if (isLeaving_ ||
      !Constants::NetworkAvailable(GameScreen::start_level, EventTriggerSource::search_opponent, true))
    return;
  isLeaving_ = true;
  ReportStart(buttonName);
  const char* list = CurrentLevel::mode == GameMode::SpecialChallenge ? Strings::SCENE_SPECIAL_CHALLENGE_LISTS
                                                                      : Strings::SCENE_ONLINE_EVENTS_LISTS;
  GameplayLoading::LoadScene(Strings::SCENE_IN_GAME, list, OnFinishedLoading);
}
