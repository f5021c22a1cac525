/*
 * Lets a set of elements grow or fade in at their own delays and leave again. The controller waits
 * 1.2 seconds, scales all times by one factor and hands each element its values; from then on each
 * element runs its own chain of two tweens.
 */
#include "game/ui/motion/blooming_animations.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(BloomingAnimations, (thisTransform), ())
COMPONENT(BloomingAnimationController, (animationData, totalTime, timeFactorial), ())

void BloomingAnimations::Animate(float duration, float delay, float totalTime, Ease ease, Kind kind) {
  // Leaving begins at totalTime + duration - delay, so with equal durations the last to come goes
  // first. With a total of 3 and a duration of 0.4, a delay of 0.5 leaves at 2.9 and a delay of 1
  // at 2.4.
  const float stay = std::max(totalTime - 2 * delay, 0.f);
  if (kind == Kind::Scale) {
    tween::Scale(GetObject(), 1, duration).Delay(delay).Ease(ease).OnComplete([this, duration, stay, ease] {
      LogInfo("[TRANSITION_SCREEN] : Scale Up Complete");
      Object* shrinking = thisTransform ? thisTransform.Get() : GetObject();
      tween::Scale(shrinking, 0, duration).Delay(stay).Ease(ease);
    });
  } else if (kind == Kind::Alpha) {
    auto* image = Get<Image>();
    tween::Tint(image, Color(), duration).Delay(delay).OnComplete([image, duration, stay] {
      tween::Tint(image, {1, 1, 1, 0}, duration).Delay(stay);
    });
  }
}

void BloomingAnimationController::OnStart() {
  tween::After(this, 1.2f, [this] {
    const float f = timeFactorial;
    for (const AnimationData& data : animationData)
      data.animationInstance->Animate(data.duration * f, data.delay * f, totalTime * f, data.easeType,
                                      data.animationType);
  });
}
