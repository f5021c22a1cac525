#pragma once
// Elements that appear one after the other, stay for a while and go again, as on the way into a level.
#include <vector>

#include "engine/tween/ease.h"
#include "engine/ui/image.h"

class BloomingAnimations : public engine::Component {
 public:
  COMPONENT_TYPE(BloomingAnimations)
  enum class Kind { None = -1, Scale, Alpha };
  engine::Ref<engine::Object> thisTransform;  // what shrinks at the end; none: the element itself

  // All in seconds: it appears after the delay, and goes so long after that as the total time has left.
  void Animate(float duration, float delay, float totalTime, engine::Ease ease, Kind kind);
};
DESCRIBE_ENUM(BloomingAnimations::Kind, None, Scale, Alpha)

struct AnimationData {
  engine::Ref<BloomingAnimations> animationInstance;
  float delay = 0, duration = 0;
  BloomingAnimations::Kind animationType = BloomingAnimations::Kind::None;
  engine::Ease easeType = engine::Ease::InOutBounce;
};
DESCRIBE(AnimationData, animationInstance, delay, duration, animationType, easeType)

class BloomingAnimationController : public engine::Component {
 public:
  COMPONENT_TYPE(BloomingAnimationController)
  std::vector<AnimationData> animationData;
  float totalTime = 0;
  float timeFactorial = 1;  // all times are multiplied with it

  void OnStart() override;
};
