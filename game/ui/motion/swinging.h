#pragma once
// Elements that move for ever: a heart that beats, something that hangs and sways, a button that throbs.
#include "engine/tween/sequence.h"
#include "engine/ui/rect.h"

class HeartPumpTween : public engine::Component {
 public:
  COMPONENT_TYPE(HeartPumpTween)
  engine::Ref<engine::Object> heart;  // none: the element itself
  float scaleUpSize = 1.2f, scaleDownSize = 1;
  float duration = 0.5f;  // seconds up, and as many down
  engine::Ease easeType1 = engine::Ease::OutBounce, easeType2 = engine::Ease::Linear;

  void StartHeartPump(bool loop);
  // Complete: it jumps to the end of a beat, otherwise it stays as it is.
  void StopHeartPump(bool complete) { heartPumpSequence_.Kill(complete); }

 private:
  engine::Tween heartPumpSequence_;
};

class SwayAnimation : public engine::Component {
 public:
  COMPONENT_TYPE(SwayAnimation)
  engine::Ref<engine::Rect> sock;  // what hangs
  glm::vec2 hangingPosition{0};    // to which it drops, in interface units from its anchors
  float dropDuration = 1;          // seconds
  float swayDuration = 2;          // seconds there and back
  float swayAngle = 15;            // degrees

  void OnStart() override { AnimateSocks(); }
  void AnimateSocks();
  void SwaySock();
};

class ThrobbingEffect : public engine::Component {
 public:
  COMPONENT_TYPE(ThrobbingEffect)
  float throbbingScale = 1.2f;
  float throbbingDuration = 1;  // seconds there and back

  void OnStart() override { StartThrobbing(); }
  void StartThrobbing();
};
