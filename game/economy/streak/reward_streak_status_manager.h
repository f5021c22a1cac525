#pragma once
// The pause between two reward streaks, on the streak's screen and on its tile among the mini-games.
#include "game/economy/gifts/timer.h"

class RewardStreakStatusManager : public MiniGameTimeManager {
 public:
  COMPONENT_TYPE(RewardStreakStatusManager)
  static constexpr const char* unlockKey = "reward_streak_u_key";
  static constexpr const char* _intervalKey = "reward_streak_unlock_interval";
  engine::Event<bool /*isRunning*/> onTimerUpdateUI;
  engine::Event<> onTimerOver;

  // Seconds.
  static int ResetInterval();
  static void SetResetInterval(int seconds);
  static bool TimerActive();
  // Lets the pause have begun so many seconds ago.
  static void SetUnlockTimeWithOffset(int offset);

  void UpdateUI();
  void OnClickSkipTimer();

  void OnCreate() override;
  void OnStart() override { UpdateUI(); }

 private:
  static engine::DateTime End();
  void DeductTimer();
  void OnTimerFired();
};
