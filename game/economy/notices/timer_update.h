#pragma once
// The notice that waits for an ad: it looks for one every second and plays it as soon as there is one. When its
// countdown runs out, it asks whether to try again. The clock of a level stands still meanwhile.
#include "engine/ui/label.h"

class TimerUpdate : public engine::Component {
 public:
  COMPONENT_TYPE(TimerUpdate)
  int m_MaxTime = 30;  // seconds, unless the remote configuration says otherwise
  engine::Ref<engine::Object> m_TimerPopup, m_TimerEndPopup;
  engine::Ref<engine::Label> m_TimerText;  // may be missing

  void OnClickYes();
  void OnClickNo();

  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Search(bool isRewarded);
  void TimerCountdown();
  void TogglePopup();
  engine::Routine IsAdAvailable(bool isRewarded);

  int m_currentTimer = 0;
};
