#pragma once
// The clock of the levels that are played against time, and the popup at its end: more time for a video, a new
// try, or leave.
#include <vector>

#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

class RudedizaManager : public engine::Component {
 public:
  COMPONENT_TYPE(RudedizaManager)
  static inline engine::Ref<RudedizaManager> Instance;
  static constexpr int ReviveSeconds = 15, WarningThresholdSeconds = 10;

  // From the level's full time.
  void StartLevelTimer();
  void StopTimerForLevelComplete();
  // Shows or hides it; in other levels it is never shown.
  void EnableTimer(bool isShown);
  void ShiftPanel() { PlaceOppositeThePanel(*timerRoot->GetRect()); }
  static void PlaceOppositeThePanel(engine::Rect& element);

  void OnReviveClicked();
  void OnRestyleClicked();
  void OnCloseClicked();

  void OnUpdate() override;

  engine::Ref<engine::Object> timerRoot, timeUpPopup;
  engine::Ref<engine::Label> timerText, reviveText;
  engine::Ref<engine::Image> fillImage;
  // Upper and lower colour of the bar: in the first half of the time, after it, and in the last seconds.
  std::vector<engine::Color> greenGradient, yellowgradient, redgredient;

 private:
  void OnCreate() override;
  void Rewind();
  void RefreshTimerLabel();
  void UpdateFillImage();
  void KillThrob();
  void OnTimerExpired();
  void ApplyReviveReward();
  void OnAfterRestyleInterstitial();

  float _timeRemaining = 0, _totalDuration = 0;  // seconds
  int _lastDisplayedSeconds = -1;
  bool _timerRunning = false;
  engine::Tween _throbSequence;
};
