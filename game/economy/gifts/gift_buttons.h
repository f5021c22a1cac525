#pragma once
// The free gift as other screens show it: a countdown, or an invitation. Offline nothing counts down.
#include "engine/ui/label.h"

// On the home screen.
class RewardButton : public engine::Component {
 public:
  COMPONENT_TYPE(RewardButton)
  engine::Ref<engine::Object> timerPatch;
  engine::Ref<engine::Label> timer;
  engine::Ref<engine::Object> m_giftBoxAnimation;  // while a gift is ready
  engine::Ref<engine::Object> m_availableImage;    // while none is

  void OpenRewardScreen();
  void UpdateRewardButton();
  void OnEnable() override;
  void OnDisable() override { CancelCalls(); }
};

// Among the mini-games.
class MiniGameRewardPatch : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameRewardPatch)
  engine::Ref<engine::Object> timerPatch, m_playButton, m_collectNowText, m_skipButton;
  engine::Ref<engine::Label> timer;

  void OnClickSkipTimer();
  void UpdateRewardButton();
  void OnEnable() override;
  void OnDisable() override { CancelCalls(); }

 private:
  void ResetSpecialGift();
};
