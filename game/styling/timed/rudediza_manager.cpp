/*
 * Counts down the seconds of a timed level, draws them as a label and a fill bar, and opens a
 * popup when they run out. OnUpdate is where time is taken away, and it does so only while
 * _timerRunning is set, by StartLevelTimer or by the revive reward. From the popup a video adds
 * seconds to the same try, a restyle zeroes the score, rewinds and waits for the toast, and close
 * leaves through TimeKeeper. Rewind has to come before the first drawing of the bar, because the
 * fill is divided by _totalDuration, which starts at 0.
 */
#include "game/styling/timed/rudediza_manager.h"

#include <algorithm>
#include <cmath>

#include "engine/time/clock.h"
#include "engine/tween/objects.h"
#include "engine/tween/sequence.h"
#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/styling_screen.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/styling/sections.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/styling/pause/pause_screen.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/timed/start_toast.h"

using namespace engine;

COMPONENT(RudedizaManager,
          (timerRoot, timeUpPopup, timerText, reviveText, fillImage, greenGradient, yellowgradient,
           redgredient),
          (OnReviveClicked, OnRestyleClicked, OnCloseClicked))

namespace {

// The floor of 1 keeps a setting of 0 from making the total 0, which would turn the bar's share
// into 0 / 0.
float FullTime() { return static_cast<float>(std::max(QorvPlayerState::GetRudeDizaTimer(), 1)); }
std::string RevivePlacement() {
  return Formats::FormatTextWithSEEventShortName(Placements::RUDEDIZA_REVIVE_RV_ID);
}

}  // namespace

void RudedizaManager::OnCreate() {
  Instance = this;
  EnableTimer(true);
  SetEnabled(IsTimedLevel());
  // Shows the full time at once, but the clock stands still until StartLevelTimer sets
  // _timerRunning.
  if (IsTimedLevel()) Rewind();
  auto revive = [this] {
    OnReviveClicked();
    return true;
  };
  // The back button acts as a tap on revive, but only while the time-up popup shows and the leave
  // popup does not cover it.
  BackButtonScript::Answer(BackOrder::TimeUp, this, revive, [this] {
    return timeUpPopup->IsActive() && !TimeKeeper::instance->leavePopup->IsActive();
  });
}

void RudedizaManager::EnableTimer(bool isShown) { timerRoot->SetActive(isShown && IsTimedLevel()); }

void RudedizaManager::PlaceOppositeThePanel(Rect& element) {
  const bool isLeft = Saved::ToggleCanvasPanelShift;
  element.SetPreset(isLeft ? AnchorPreset::MiddleLeft : AnchorPreset::MiddleRight);
  // The offset counts from the anchored edge, hence the signs: on a phone the left side gets 145
  // and the right side -15.
  element.SetAnchoredX(Devices::IsTablet() ? (isLeft ? 160 : -25) : (isLeft ? 145 : -15));
}

// ---------------------------------------------------------------------------------------------- the countdown

void RudedizaManager::Rewind() {
  _timeRemaining = _totalDuration = FullTime();
  RefreshTimerLabel();
}

void RudedizaManager::StartLevelTimer() {
  // The toast calls this without a check of its own, so the level's kind is tested here.
  if (!IsTimedLevel()) return;
  Rewind();
  _timerRunning = true;
  EnableTimer(true);
  timeUpPopup->SetActive(false);
}

void RudedizaManager::StopTimerForLevelComplete() {
  _timerRunning = false;
  // The throb is endless and OnUpdate no longer refreshes the label, so it has to be stopped by
  // hand.
  KillThrob();
  EnableTimer(false);
  timeUpPopup->SetActive(false);
}

void RudedizaManager::OnUpdate() {
  // Frames skipped here and on the next line are not made up later, so the clock resumes where it
  // stood.
  if (!_timerRunning || QorvAdHelper::isWatchingVideo || RunState::isGamePaused) return;
  if (!InGameScript::instance->IsGamePlayActive() || InGameScript::instance->IsReading()) return;
  // Held at 0 so that a long last frame cannot push the bar's share below zero.
  _timeRemaining = std::max(0.f, _timeRemaining - static_cast<float>(Time::Delta()));
  RefreshTimerLabel();
  if (_timeRemaining <= 0) OnTimerExpired();
}

void RudedizaManager::RefreshTimerLabel() {
  // The bar moves and pulses in every frame, so it is drawn before the early return that limits
  // the label to one change a second.
  UpdateFillImage();
  // Rounded up: 9.2 seconds left reads 10, and 00 appears only once the time is really over.
  const int seconds = static_cast<int>(std::ceil(_timeRemaining));
  if (std::exchange(_lastDisplayedSeconds, seconds) == seconds) return;
  timerText->SetText(fmt::format("{:02}", seconds));
  Object* label = timerText->GetObject();
  // Throbs from 10 down to 1. The check for a running sequence keeps each new second from starting
  // another one on top.
  if (seconds == 0 || seconds > WarningThresholdSeconds) KillThrob();
  else if (!_throbSequence.IsActive())
    _throbSequence = Sequence(label)
                         .Append(tween::Scale(label, 1.06f, 0.35f).Ease(Ease::InOutSine))
                         .Append(tween::Scale(label, 1, 0.35f).Ease(Ease::InOutSine))
                         .Endless();
}

void RudedizaManager::UpdateFillImage() {
  constexpr double pulseSpeed = 3;
  const float share = _timeRemaining / _totalDuration;
  // With a total of 60 the bar is green above 30 seconds, yellow down to just above 10, then red.
  // With a total of 15 it goes from green straight to red at 7.5.
  const bool isShort = share <= 0.5f && _timeRemaining <= WarningThresholdSeconds;
  const auto& colours = share > 0.5f ? greenGradient : isShort ? redgredient : yellowgradient;
  // A triangle wave from 0 to 1 and back, once in two thirds of a second: 0 at time 0, 1 at a
  // third of a second. In red the alpha thus swings between 1 and 0.3.
  const auto pulse = static_cast<float>(1 - std::abs(std::fmod(Time::Now() * pulseSpeed, 2) - 1));
  // Copies, so the fading leaves the stored gradients alone. Each gradient needs at least one
  // colour.
  Color upper = colours.front(), lower = colours.back();
  if (isShort) upper.a = lower.a = 1 - 0.7f * pulse;
  fillImage->SetFill(share);
  fillImage->SetColor(upper);
  fillImage->SetGradient(lower);
}

void RudedizaManager::KillThrob() {
  // The kill can catch the label in mid-swing, so its scale is put back to 1 afterwards.
  _throbSequence.Kill();
  timerText->GetObject()->SetLocalScale(glm::vec3(1));
}

// ---------------------------------------------------------------------------------------------- time is up

void RudedizaManager::OnTimerExpired() {
  // Cleared first, so OnUpdate does not open and report the popup again in the next frame.
  _timerRunning = false;
  reviveText->SetText(Translated("extra_time", ReviveSeconds));
  timeUpPopup->SetActive(true);
  QorvFireBaseEvents::Display_Times_up_popup();
}

void RudedizaManager::OnReviveClicked() {
  QorvFireBaseEvents::Display_Times_up_popup("revive");
  QorvFireBaseEvents::TapVideoButton(RevivePlacement(), true, "rudediza_revive");
  // The popup stays open here; it closes, and the seconds are added, only when the pay callback
  // runs.
  WatchVideo(this, {.placement = RevivePlacement(), .pay = [this] { ApplyReviveReward(); }});
}

void RudedizaManager::ApplyReviveReward() {
  timeUpPopup->SetActive(false);
  _timeRemaining += ReviveSeconds;
  // The total grows only if the reward exceeds it. After 60 seconds run out, 15 of 60 fills a
  // quarter of the bar; with a total of 10 it becomes 15 and the bar is full.
  _totalDuration = std::max(_totalDuration, _timeRemaining);
  _timerRunning = true;
  RefreshTimerLabel();
  for (bool isAttempt : {true, false}) QorvFireBaseEvents::WatchVideoRudeDiza(isAttempt, RevivePlacement());
}

void RudedizaManager::OnRestyleClicked() {
  QorvFireBaseEvents::Display_Times_up_popup("rudediza_restyle");
  timeUpPopup->SetActive(false);
  GameDatas::myCurrentScore = 0;
  FashionScoreUIController::UpdateScoreUIAction.Raise(0, 1);
  InGameScript::instance->ClearShuffledCategoryData();
  InGameScript::instance->ResetPlayerCharacterRudeDiza();
  QorvFireBaseEvents::AdsStatusButtonName = "rudediza_restyle";
  // With or without the ad SDK the restyle ends in the same function; without it there is no ad to
  // wait for.
  if (!QorvAdHelper::isAdSDKInitilized) return OnAfterRestyleInterstitial();
  QorvAdHelper::CheckForInterstitial([this] { OnAfterRestyleInterstitial(); }, "rudediza_restyle");
}

void RudedizaManager::OnAfterRestyleInterstitial() {
  InGameScript& level = *InGameScript::instance;
  const auto& canvases = InGameScript::ItemCategory();
  level.m_sidePanelUIHandler->OpenSelectedCanvas(canvases.empty() ? MyGame::Category::Dress
                                                                  : canvases.front());
  level.RefreshThumbnails();
  Rewind();  // the tap on the toast below starts it, as at first

  // For the reports this try is over, and another begins.
  QorvFireBaseEvents::transitionToEndScreen = "timer_over_restyle";
  LevelChoice::SetSource("timer_over_restyle");
  // The old try is reported before the start time is renewed and the new start is logged.
  InGameScript::ReportSubmission();
  RunState::levelStartTime = DateTime::Now();
  QorvFireBaseEvents::LogLevelStart(GameDatas::startSource, GameDatas::eventName);
  RudeDizaToastManager::instance->ShowToast("rudediza_start_timer", "timer_over_restyle");
}

void RudedizaManager::OnCloseClicked() {
  QorvFireBaseEvents::Display_Times_up_popup("close");
  // The steps for leaving are handed over as a callback that captures nothing, so it does not rely
  // on this component still being there.
  TimeKeeper::instance->BackFromSinglePlayer("quitting_the_level", [] {
    QorvFireBaseEvents::transitionToEndScreen = "timer_over_close";
    InGameScript::ReportSubmission();
    QorvAdHelper::CheckForInterstitial({}, "rudediza_close");
    InGameScript::instance->pauseScreen->CloseLevelInfoFromPause("timer_over_close");
  });
}
