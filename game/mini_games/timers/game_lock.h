#pragma once
// The wait of the wheel and of the scratch card, on their slots in the hub and on their own screens.
#include "game/economy/gifts/timer.h"
#include "game/mini_games/timers/timed_game.h"

class GameLock : public MiniGameTimeManager {
 public:
  COMPONENT_TYPE(GameLock)
  // At the start, each second while the countdown shows, and when the game is free again.
  engine::Event<bool /*canShowTimer*/> onTimerUpdateUI;

  virtual const TimedGame& Game() const = 0;

  // Shows the countdown, or frees the game.
  void UpdateUI();
  // A round was won: the wait begins. It shows with the next UpdateUI, so that it cannot end under a reward.
  virtual void RewardSelected() { Game().SetUnlockTimeWithOffset(0); }

  // For a video: the rest of the wait is called off; one more round within this wait.
  void OnClickSkipTimer();
  void PlayAgain(std::function<void()> granted);

  void OnCreate() override;
  void OnStart() override { UpdateUI(); }

 protected:
  virtual void Unlocked() {}

 private:
  void OnTimerFired() { Unlock(false); }
  void Unlock(bool isExtraRound);
  void CallOff(const char* placement, bool isExtraRound);
};

class ScratchCardStatusManager final : public GameLock {
 public:
  COMPONENT_TYPE(ScratchCardStatusManager)
  const TimedGame& Game() const override { return TimedGame::scratchCard; }
};

// Also tells every wheel on the screen, through the EventBroker.
class SpinWheelStatusHandler final : public GameLock {
 public:
  COMPONENT_TYPE(SpinWheelStatusHandler)
  static constexpr const char* spinWheelUnlockedEvent = "SpinWheel_Unlocked";
  static constexpr const char* spinWheelRewardedEvent = "SpinWheel_Rewarded";

  const TimedGame& Game() const override { return TimedGame::spinWheel; }
  void RewardSelected() override;

 private:
  void Unlocked() override;
};
