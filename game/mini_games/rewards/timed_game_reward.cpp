/*
 * Carries a decided round from its payment to the way out. Win pays the prize through HeldPrize,
 * Show offers it plain or doubled, and both offers end in Collect, which sets the next State,
 * closes the prize and lets it fly. When the flight ends, UpdateUI brings the buttons that follow
 * from that state. Win has to come before Show, which reads prize_.
 */
#include "game/mini_games/rewards/timed_game_reward.h"

#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/mini_games.h"
#include "game/mini_games/game_sound.h"
#include "game/mini_games/hub/mini_game_level_select.h"
#include "game/persistence/saved_step.h"

using State = TimedGame::State;

COMPONENT(TimedGameReward,
          (statusHandler, flight, rewardResultPanel, wonReward, multiplierReward, rewardButton,
           multiplierButton, playAgainButton, nextButton, claimSFX),
          (ClaimReward, MultiplyReward, PlayAgain, OnClickNext, Close, OnBackClick))

void TimedGameReward::Win(MyGame::CurrencyType currency, int amount) {
  const SavedStep step;
  statusHandler->RewardSelected();
  // Passed as the mark, so the change to X_1 is saved together with the payment.
  prize_ = HeldPrize(currency, amount, [this] { Game().SetState(State::X_1); });
}

void TimedGameReward::WinNothing() {
  {
    const SavedStep step;
    statusHandler->RewardSelected();
    Game().SetState(State::Next);
  }
  statusHandler->UpdateUI();
}

void TimedGameReward::Show() {
  multiplierReward->Show(prize_.Amounts(2));
  UpdateUI();
  rewardResultPanel->SetActive(true);
  Report(GameAction::shown);
}

void TimedGameReward::UpdateUI() {
  const bool isOpen = prize_.IsOpen();
  wonReward->Show(prize_.Amounts());
  rewardButton->SetActive(isOpen);
  multiplierButton->SetActive(isOpen);
  playAgainButton->SetActive(Game().GetState() == State::Play_Again);
  nextButton->SetActive(!isOpen);
  if (!isOpen) statusHandler->UpdateUI();
}

void TimedGameReward::Report(GameAction action, std::string_view button) const {
  QorvFireBaseEvents::LogDisplayMiniGameReward(action, Game().key, MiniGameStatus::complete,
                                               prize_.Currency(), prize_.Total(), button);
}

bool TimedGameReward::Collect(bool isDoubled) {
  if (!prize_.IsOpen()) return false;
  // A prize won after playing again leads to Next, an earlier one to Play_Again. It is set ahead
  // of the flight, since UpdateUI reads it at the end.
  Game().SetState(Game().PlayAgainClicked() ? State::Next : State::Play_Again);
  prize_.Collect(isDoubled);
  wonReward->Show(prize_.Amounts());
  PlayGameSound(claimSFX.Get());
  StartRoutine(prize_.Fly(flight.Get(), wonReward.Get(), [this] { UpdateUI(); }));
  return true;
}

void TimedGameReward::ClaimReward() {
  if (Collect(false)) Report(GameAction::tap, "claim");
}

void TimedGameReward::MultiplyReward() {
  if (prize_.IsOpen())
    WatchVideo(this, {.placement = Game().doubleVideo, .pay = [this] { ApplyMultiplier(); }});
}

void TimedGameReward::ApplyMultiplier() {
  if (!Collect(true)) return;
  Report(GameAction::tap, "claim_by_video");
  // The amounts are read after Collect has doubled them: a prize of 50 is reported as 100.
  Game().ReportVideo(Game().doubleVideo, prize_.Amounts().coins, prize_.Amounts().diamonds);
}

void TimedGameReward::PlayAgain() {
  statusHandler->PlayAgain([this] { Report(GameAction::tap, "play_again_by_video_without_reset_timer"); });
}

void TimedGameReward::OnClickNext() {
  if (std::exchange(isLeaving_, true)) return;
  Report(GameAction::tap, "next");
  QorvAdHelper::CheckForInterstitial({}, "next");
  MiniGameLevelSelect::ExitOpenedMiniGame(Game().scene);
}

void TimedGameReward::Abandon(const char* button, MiniGameStatus status, const char* abandonButton) {
  // Shared with OnClickNext, so whichever way out comes first is the one that is reported.
  if (std::exchange(isLeaving_, true)) return;
  if (prize_.IsOpen()) {
    Report(GameAction::tap, button);
    // Leaving takes the unclaimed prize plain and gives up the extra round, hence Next instead of
    // Play_Again. No flight starts, as the scene is about to go.
    Game().SetState(State::Next);
    prize_.Collect(false);
  }
  QorvFireBaseEvents::LogDisplayMiniGameAbandon(GameAction::tap, Game().key, status, abandonButton);
  QorvFireBaseEvents::LogDisplayMiniGame(GameAction::tap, Game().key, button);
  MiniGameLevelSelect::ExitOpenedMiniGame(Game().scene);
}
