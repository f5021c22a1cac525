#pragma once
// The scene "SpinWheel": joins the wheel to its lock and its reward.
#include "game/foundation/rewards/spin_wheel.h"
#include "game/mini_games/rewards/timed_game_reward.h"

class SpinWheelPopup : public engine::Component {
 public:
  COMPONENT_TYPE(SpinWheelPopup)
  engine::Ref<Qorv::SpinWheel::SpinWheelController> wheelController;
  engine::Ref<TimedGameReward> rewardHandler;
  engine::Ref<engine::Object> tapTutorial;  // while the wheel waits for its tap
  engine::Ref<engine::Object> needle;       // flicks and ticks at each sector
  engine::Ref<engine::SoundClip> tickSFX;
  std::string rewardCollection;    // the resource with the built-in sectors
  engine::Color otherSectorColor;  // of every second one

  void OnUpdate() override;

 private:
  void OnCreate() override;
  void OnUnlocked();
  void ShowTutorial(bool isShown);

  int sectors_ = 0, sectorUnderNeedle_ = 0;
};

// Stands on another screen and points at the wheel while it can be spun.
class SpinWheelUIHandler : public engine::Component {
 public:
  COMPONENT_TYPE(SpinWheelUIHandler)
  engine::Ref<engine::Object> tapPointer;

 private:
  void OnCreate() override;
  void OnUnlocked() { tapPointer->SetActive(true); }
  void OnRewarded() { tapPointer->SetActive(false); }
};
