#pragma once
// A wheel of rewards that stops where chance wants it. The mini-game around it locks and unlocks it and pays.
#include <string>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/core/event.h"
#include "engine/core/values.h"
#include "engine/object/component.h"
#include "engine/tween/ease.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/rewards/reward_unlocker.h"

namespace Qorv::SpinWheel {

// One slice with its reward.
class Sector : public engine::Component {
 public:
  COMPONENT_TYPE(Sector)
  engine::Color normalColor{0.474f, 0.905f, 0.494f, 1}, selectedColor{0.474f, 0.803f, 0.905f, 1};
  engine::Ref<engine::Object> container;  // holds the picture and the number
  engine::Ref<engine::Image> icon;
  engine::Ref<engine::Label> count;

  void Reset();
  void Select();
  // The slice's width in degrees; its middle is then where its edge was.
  void SetSize(int degrees);
};

class SpinWheelController : public engine::Component, public Reward::IRewardFeature {
 public:
  COMPONENT_TYPE(SpinWheelController)
  std::string FeatureName() const override { return "SpinWheel"; }

  std::string itemConfig;  // resource with the items' pictures
  int spinCount = 3;       // full turns before the last one
  int speed = 216;         // degrees a second where the curve is at 1
  // The speed by how much of the turn is done. It must stay above 0, or the wheel never arrives.
  engine::Curve speedCurve{{{0, 0.3f}, {0.15f, 3}, {0.6f, 2}, {1, 0.15f}}};
  bool isClockwise = false;
  engine::Ref<engine::Object> wheelContainer, spinWheel, sectorPrefab, sectorParent, dividerPrefab,
      dividerParent;
  engine::Ref<engine::Object> winVFXParent;
  engine::Ref<engine::Button> spinButton;
  engine::Ref<engine::SoundClip> spinSFX, winSFX;

  // Picks the reward of a spin.
  Reward::RewardBrain rewardBrain = [](auto& rewards) { return Reward::ChooseWeighted(rewards); };
  void CreateWheelWithData(const Reward::RewardCollectionSO& collection);

  // While it is locked, nothing spins it. It begins locked; unlocking puts it back to its start.
  void Lock() override;
  void Unlock() override;
  // Spins when it may.
  void Collect() override;

  const std::string& GetRewardIcon() const;
  int GetRewardCount() const { return giftedReward.count; }
  int GetRewardItemId() const { return giftedReward.itemId; }

  engine::Event<> OnSpinStartedEvent;
  // It has stopped: the feature's name and what was won.
  engine::Event<const std::string&, const Reward::RewardData&> OnRewardSelectedEvent;

  void OnUpdate() override;

 private:
  void Spin();
  void Play(engine::SoundClip* sound);
  void Reset();
  void Stop();
  Sector* SectorAt(int index) const;
  const Item::ItemConfigSO& Items() const;

  std::vector<Reward::RewardData> rewards;
  Reward::RewardData giftedReward;
  int sectorAngle = 0, rewardIndex = 0;
  float currentRotation = 0, targetRotation = 0;  // degrees of this spin
  bool canReset = false, spinEnabled = false;
};

// How far a wheel turns to stop at a sector, in degrees.
int DegreesToSpin(int index, int sectors, int fullTurns, bool isClockwise);

}  // namespace Qorv::SpinWheel
