#pragma once
// Countdowns by the gift clock, and the base of what a countdown locks.
#include "engine/core/event.h"
#include "engine/time/date_time.h"
#include "engine/ui/label.h"

// Shows the time until an end, each second while it is enabled.
class Timer : public engine::Component {
 public:
  COMPONENT_TYPE(Timer)
  engine::Ref<engine::Label> time;
  engine::Event<> onTimerUpdate, onTimerFiredEvent;

  void SetTimer(const engine::DateTime& endTime);
  // While it counts: the end is another from now on.
  void MoveEnd(const engine::DateTime& endTime) { endTime_ = endTime; }
  void OnEnable() override { Restart(); }
  void OnDisable() override { StopRoutines(); }

 private:
  void Restart();
  engine::Routine Countdown();

  engine::DateTime endTime_;
  bool timerSet_ = false;
};

class MiniGameTimeManager : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameTimeManager)
  engine::Ref<engine::Object> statusPanel, timerPanel;
  engine::Ref<Timer> timer;
  bool timerUpdated = false;  // a countdown runs

  void SetVisibility(bool isVisible) { statusPanel->SetActive(isVisible); }
  void SetTimerVisibility(bool isVisible) { timerPanel->SetActive(isVisible); }

  // The moment of a game's last unlock, kept under a key as whole seconds since 1970 on the gift clock.
  static void SetLastUnlock(const char* key, const engine::DateTime& moment);
  // So many seconds after it.
  static engine::DateTime WaitEnds(const char* key, int interval);

 private:
  static engine::DateTime LastUnlock(const char* key);
};
