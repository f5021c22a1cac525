#include "game/mini_games/timers/game_lock.h"

#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/mini_games.h"
#include "game/foundation/library/event_broker.h"
#include "game/persistence/player/qorv_player_state.h"

using Qorv::Events::EventBroker;

COMPONENT_BASE(GameLock, MiniGameTimeManager, ())
COMPONENT_DERIVED(ScratchCardStatusManager, GameLock, (), (OnClickSkipTimer))
COMPONENT_DERIVED(SpinWheelStatusHandler, GameLock, (), (OnClickSkipTimer))

void GameLock::OnCreate() {
  timer->onTimerUpdate.Add(this, [this] {
    // The clock may have been set right meanwhile, or the server have given the wait another length.
    timer->MoveEnd(Game().WaitEnds());
    onTimerUpdateUI.Raise(true);
  });
  timer->onTimerFiredEvent.Add(this, &GameLock::OnTimerFired);
}

void GameLock::UpdateUI() {
  if (!Game().IsLocked()) return OnTimerFired();
  timerUpdated = true;
  timer->SetTimer(Game().WaitEnds());
  SetVisibility(true);
}

void GameLock::Unlock(bool isExtraRound) {
  const bool hadReward = Game().GetState() != TimedGame::State::None;
  timerUpdated = false;
  Game().SetState(TimedGame::State::None);
  Game().PlayAgainClicked() = isExtraRound;
  if (hadReward) QorvPlayerState::Save(false);
  SetVisibility(false);
  onTimerUpdateUI.Raise(false);
  Unlocked();
}

void GameLock::CallOff(const char* placement, bool isExtraRound) {
  Game().SetUnlockTimeWithOffset(Game().Interval() + 1);
  // The wait may have run out during the video, and the new round is on the screen already.
  if (timerUpdated) Unlock(isExtraRound);
  Game().ReportVideo(placement);
}

void GameLock::OnClickSkipTimer() {
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, Game().key, "play_again_timer_reset_video");
  QorvAdHelper::MiniGameName = Game().key;  // in the hub, another game may have been the last
  WatchVideo(this, {.placement = Game().skipVideo, .pay = [this] { CallOff(Game().skipVideo, false); }});
}

void GameLock::PlayAgain(std::function<void()> granted) {
  WatchVideo(this, {.placement = Game().againVideo, .pay = [this, granted] {
                      granted();
                      CallOff(Game().againVideo, true);
                    }});
}

void SpinWheelStatusHandler::RewardSelected() {
  GameLock::RewardSelected();
  EventBroker::RaiseEvent(spinWheelRewardedEvent);
}

void SpinWheelStatusHandler::Unlocked() { EventBroker::RaiseEvent(spinWheelUnlockedEvent); }
