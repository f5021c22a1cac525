/*
 * Holds three independent looping movements built from tweens. The sway and the throb start with
 * their objects, while the heart waits for a call that also decides whether it beats once or
 * without end.
 */
#include "game/ui/motion/swinging.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(HeartPumpTween, (heart, scaleUpSize, scaleDownSize, duration, easeType1, easeType2),
          (StartHeartPump, StopHeartPump))
COMPONENT(SwayAnimation, (sock, hangingPosition, dropDuration, swayDuration, swayAngle), (AnimateSocks))
COMPONENT(ThrobbingEffect, (throbbingScale, throbbingDuration), (StartThrobbing))

void HeartPumpTween::StartHeartPump(bool loop) {
  Object* beating = heart ? heart.Get() : GetObject();
  // The handle is kept so that StopHeartPump can end the beat; a single loop is one way up and one
  // down.
  heartPumpSequence_ = Sequence(beating)
                           .Append(tween::Scale(beating, scaleUpSize, duration).Ease(easeType1))
                           .Append(tween::Scale(beating, scaleDownSize, duration).Ease(easeType2))
                           .Loops(loop ? -1 : 1);
}

void SwayAnimation::AnimateSocks() {
  tween::MoveAnchored(sock.Get(), hangingPosition, dropDuration).Ease(Ease::OutBounce).OnComplete([this] {
    SwaySock();
  });
}

void SwayAnimation::SwaySock() {
  Object* swaying = sock->GetObject();
  // The target is the present angle plus swayAngle, so it swings between 0 and 15 degrees, say,
  // not to both sides. Each way takes half of swayDuration.
  tween::RotateZ(swaying, swaying->LocalRotation().z + swayAngle, swayDuration / 2)
      .Ease(Ease::InOutSine)
      .Endless(Loop::BackAndForth);
}

void ThrobbingEffect::StartThrobbing() {
  tween::Scale(GetObject(), throbbingScale, throbbingDuration / 2)
      .Ease(Ease::InOutQuad)
      .Endless(Loop::BackAndForth);
}
