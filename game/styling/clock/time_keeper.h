#pragma once
// The clock of a versus level, on the styling screen (template "styling/clock"). One class, by topic:
//   countdown.cpp   the seconds of the level, also those in the background
//   time_out.cpp    the time is up: buy more once, submit, or lose after a short while
//   leaving.cpp     the question before leaving, and the ways out
#include <functional>
#include <string>
#include <vector>

#include "engine/render/texture.h"
#include "engine/time/date_time.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/scenes/screens.h"

enum class EventLeavingState { Abandon, GoBack, None };

class TimeKeeper : public LevelTimer {
 public:
  COMPONENT_TYPE(TimeKeeper)

  static inline engine::Ref<TimeKeeper> instance;
  static inline bool isTimerOn = false;  // the seconds of the level run

  // --- The countdown ---
  // Shows the level's full time.
  void DisplayTimer();
  void StartTimer() override;
  void CallTimer(int seconds);
  // The player folds the digits away, or brings them back; the time runs on.
  void ToggleTime();
  bool IsRunning() const override { return isTimerOn; }
  int GetTimeRemaining() const override { return timeTick; }

  int timeTick = 0;           // seconds left; 0 in a level without a clock
  int timePurchaseCount = 0;  // 1 after the first time-up, 2 after the final one

  // --- The time is up ---
  void BuyTime();
  void OnWatchVideoButton();
  void OnClickSubmit();
  // Goes on with the extra time.
  void removePurchaseSuccess();
  // The coins did not suffice: the time to decide runs on.
  void CancelBuyCoin();
  void ShowEndScreen();  // the level is lost

  // --- Leaving ---
  // Asks whether the player gives up; yes leads to the list of levels.
  void DontBuyTime();
  // The same popup with a question of the caller's.
  void BackFromSinglePlayer(const std::string& textKey, std::function<void()> onYes);
  void LeavingFromSinglePlayer();
  void OnPressNo();
  void GoBack();
  void LeaveGame();

  EventLeavingState leaveState = EventLeavingState::Abandon;

  // --- Set by the layout ---
  engine::Ref<engine::Object> parentObject, timeObject;  // all of the clock, and its digits
  engine::Ref<engine::Label> timer;
  engine::Ref<engine::Image> clockTicker;
  std::vector<engine::Color> clockTickColors;  // by stage
  engine::Ref<engine::Object> blinkTimer, blinkTimer_Small;

  engine::Ref<engine::Object> timeOutPopup, timeUpGOB, submitText, submitText2, missingOutfitText, orText;
  engine::Ref<engine::Label> responseTimer, timeUpText, watchVideoText, videoCountText, m_CoinAmmount;
  engine::Ref<engine::Image> responseRing;
  engine::Ref<engine::Button> submitButton, BuyTimeButton, WatchVideoButton;

  engine::Ref<engine::Object> purchaseSuccessPopup, leavePopup;
  engine::Ref<engine::Label> extraTimeText, m_DescriptionText;
  engine::Ref<engine::Button> m_YesButtonFromConfirmation;

 private:
  void OnCreate() override;
  void OnDestroy() override;
  void OnPause(bool paused) override;

  // Once a second, for the first time after a little more.
  void EverySecond(const char* id, void (TimeKeeper::*tick)());
  // Something covers the level: neither countdown moves.
  bool IsHeld() const;
  void PlayTimer();
  void ShowTime();
  void Blink(bool blinks);

  void TimeUp();
  void checkForSubmission();
  void OfferExtraTime();
  void StartResponseTimer();
  void ShowResponseTime();
  void BuyTimeByWatchingVideo();
  void GrantExtraTime();

  static constexpr const char *kLevelTicks = "PlayTimer", *kResponseTicks = "StartResponseTimer";

  int startTimeInSeconds = 0;
  int responseTime = 0;    // seconds left to decide
  int video_ForTimer = 0;  // videos watched for extra time
  bool isTimeVisible = true;
  bool hasEnded_ = false;
  std::optional<engine::DateTime> deviceTime;  // when the game went to the background with a running clock
};
