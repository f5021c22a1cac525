/*
 * Counts a versus level down by the second and shows what is left as digits, a coloured fill and,
 * near the end, a blinking sign. StartTimer hands the full time to CallTimer, which has
 * EverySecond run PlayTimer until timeTick falls below zero and TimeUp takes over. EverySecond and
 * IsHeld also drive the countdown for the decision after the time is up, so a change to either
 * affects both. Time spent in the background during the preview is taken off timeTick in OnPause.
 */
#include <cmath>

#include "engine/scene/scenes.h"
#include "game/ads/ad_helper.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/content/downloads/download_popup.h"
#include "game/economy/notices/no_internet_alert.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/clock/clock_face.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/ui/tips/timer_tutorial.h"

using namespace engine;
using Qorv::AIStylist::AIStylistUIManager;

COMPONENT(TimeKeeper,
          (parentObject, timeObject, timer, clockTicker, clockTickColors, blinkTimer, blinkTimer_Small,
           timeOutPopup, timeUpGOB, submitText, submitText2, missingOutfitText, orText, responseTimer,
           timeUpText, watchVideoText, videoCountText, m_CoinAmmount, responseRing, submitButton,
           BuyTimeButton, WatchVideoButton, purchaseSuccessPopup, leavePopup, extraTimeText,
           m_DescriptionText, m_YesButtonFromConfirmation),
          (ToggleTime, BuyTime, OnWatchVideoButton, OnClickSubmit, removePurchaseSuccess, DontBuyTime,
           OnPressNo))

namespace {

bool IsVideoOn() { return QorvAdHelper::isWatchingVideo || QorvAdHelper::IsAttemptRunning(); }

}  // namespace

void TimeKeeper::OnCreate() {
  instance = this;
  DisplayTimer();
  // Does what OnPressNo does, without its report: the back button answers the question with no
  // while leavePopup is open.
  auto stay = [this] {
    leaveState = EventLeavingState::None;
    leavePopup->SetActive(false);
    return true;
  };
  BackButtonScript::Answer(BackOrder::LeaveDuel, this, stay, [this] { return leavePopup->IsActive(); });
}

// The flag is static and outlives this object; left on, it would keep StartTimer of the next level
// from starting the clock.
void TimeKeeper::OnDestroy() { isTimerOn = false; }

void TimeKeeper::DisplayTimer() {
  startTimeInSeconds = Saved::MultiplayerTimer;
  timer->SetText(ClockText(startTimeInSeconds));
}

// May be called more than once in a level. A running clock is not restarted, and after the first
// time-up timePurchaseCount is above 0, so only removePurchaseSuccess starts it again.
void TimeKeeper::StartTimer() {
  const bool hasClock = InGameScript::instance->CanUseTimerForMP();
  parentObject->SetActive(hasClock);
  leaveState = EventLeavingState::None;
  if (FtueMPTutorialPopup::IsDue()) return;  // its button comes here again
  if (hasClock && !isTimerOn && timePurchaseCount == 0) CallTimer(startTimeInSeconds);
}

void TimeKeeper::CallTimer(int seconds) {
  isTimerOn = true;
  timeTick = seconds;
  EverySecond(kLevelTicks, &TimeKeeper::PlayTimer);
}

// Cancelling the id first keeps a second start from ticking twice a second. A tick that falls
// while the level is held is dropped, not made up for, so the count stands still and goes on with
// the next beat.
void TimeKeeper::EverySecond(const char* id, void (TimeKeeper::*tick)()) {
  CancelCalls(id);
  CallRepeating(id, 1.1, 1, [this, tick] {
    if (!IsHeld()) (this->*tick)();
  });
}

bool TimeKeeper::IsHeld() const {
  // There may be no download popup at all, hence the null check; the level itself must exist.
  const auto* download = AssetBundleDownloadHelperV2::Instance.Get();
  if (download && download->downloadCancelPanel->GetObject()->IsActive()) return true;
  const InGameScript& level = *InGameScript::instance;
  return pauseTimer || level.IsSubmitting || level.surpriseRewardPopup || IsVideoOn() ||
         RunState::isGamePaused || leavePopup->IsActive() || AIStylistUIManager::IsInFront() ||
         Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT) || Scenes::IsOpen(Strings::SCENE_STORE) ||
         RunState::isStoreLoaded || Scenes::IsOpen(Strings::SCENE_NO_INTERNET);
}

// Zero is still shown for a second: from 2 the ticks give 1, 0 and then -1, which calls TimeUp.
// The beeps sound at 5, 4, 3, 2, 1 and 0. While the player is reading, neither timeTick nor
// timeSpent moves.
void TimeKeeper::PlayTimer() {
  constexpr int kBeepsFrom = 5;
  if (InGameScript::instance->IsReading()) return;
  --timeTick;
  ++GameDatas::timeSpent;
  if (timeTick < 0) return TimeUp();
  ShowTime();
  InGameScript::instance->ShowTimeDescription(timeTick);
  if (timeTick <= kBeepsFrom) SoundManager::Instance().PlayOneShotSound(GameSoundType::Beep);
}

void TimeKeeper::ShowTime() {
  // The share is measured against the level's full time, for bought seconds too. With 150 as the
  // full time, 90 left gives 0.4 and stage 0, 60 left gives 0.6 and stage 1, and 37 left gives
  // 0.75 and a bit more, so stage 3. An extra 30 would start at 0.8 and blink at once.
  const ClockFace face = ClockFace::At(timeTick, Saved::MultiplayerTimer);
  timer->SetText(ClockText(timeTick));
  clockTicker->SetFill(face.fill);
  // The layout has to supply four colours, for stages 0 to 3; at() throws if one is missing.
  clockTicker->SetColor(clockTickColors.at(face.stage));
  Blink(face.stage == ClockFace::kLastStage);
}

// At most one of the two signs is on: the small one stands in while the digits are folded away.
void TimeKeeper::Blink(bool blinks) {
  blinkTimer->SetActive(blinks && isTimeVisible);
  blinkTimer_Small->SetActive(blinks && !isTimeVisible);
}

void TimeKeeper::ToggleTime() {
  isTimeVisible = !isTimeVisible;
  timeObject->SetActive(isTimeVisible);
  // isTimeVisible has already flipped, so a blink that is on moves over to the other sign.
  Blink(blinkTimer->IsActive() || blinkTimer_Small->IsActive());
  analytics::Report("tap_timer")
      .Add("action", isTimeVisible ? "unhide" : "hide")
      .Level()
      .Add("content", QorvFireBaseEvents::MULTIPLAYER_MODE)
      .Send();
}

// The pause screen stops the clock of a player who looks away. The preview has none, so there the time counts.
void TimeKeeper::OnPause(bool paused) {
  InGameScript& level = *InGameScript::instance;
  // Taken and cleared before any return, so that an old moment is never counted on a later resume.
  const auto since = std::exchange(deviceTime, {});
  if (IsVideoOn() || RunState::isGamePaused) return;
  // On the way out a running clock asks for the pause; on the way back only single player does.
  const bool wantsPause = paused ? isTimerOn : CurrentLevel::mode == GameMode::SinglePlayer;
  if (wantsPause && !Object::FindAny<NoInternetAlert>()) level.PauseGame("application_focus_lost");
  if (!isTimerOn || !level.previewPanel->IsActive()) return;
  if (paused) {
    deviceTime = DateTime::UtcNow();
  } else if (since) {
    const std::chrono::duration<double> away = DateTime::UtcNow() - *since;
    // Rounded to the nearest second, so 12.6 away costs 13; a device clock set back in between
    // costs nothing. timeTick may drop below zero here, and the next tick that counts then ends
    // the time.
    const int seconds = static_cast<int>(std::lrint(std::max(away.count(), 0.0)));
    timeTick -= seconds;
    GameDatas::timeSpent += seconds;
  }
}
