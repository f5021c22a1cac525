/*
 * Puts one element into a state at once or leads it there with tweens. Scales and moves pass
 * through Run, which calls the step's callback first and then raises OnCompleteSequenceEvent;
 * fades do without Run. Kill finds the tweens by the element's id.
 */
#include "game/ui/sequences/animation_sequence.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(AnimationSequence, (thisTransform, index), ())

const std::string& AnimationSequence::Id() {
  static int last = 0;
  // A counter shared by all elements keeps Kill from ending the tweens of another.
  if (instanceId_.empty()) instanceId_ = "AnimationSequence " + std::to_string(++last);
  return instanceId_;
}

void AnimationSequence::InitScale(glm::vec2 scale) { Moved()->SetLocalScale({scale, 1}); }

void AnimationSequence::InitFade(float alpha) {
  if (auto* graphic = Get<Graphic>()) graphic->SetAlpha(alpha);
}

void AnimationSequence::InitMove(glm::vec2 position) {
  if (Rect* rect = Moved()->GetRect()) rect->SetAnchoredPosition(position);
  else Moved()->SetLocalPosition({position, 0});
}

void AnimationSequence::Run(Tween tween, Ease ease, std::function<void()> onComplete) {
  tween.Ease(ease).Id(Id()).OnComplete([this, onComplete = std::move(onComplete)] {
    onComplete();
    OnCompleteSequenceEvent.Raise(this);
  });
}

void AnimationSequence::DoScale(glm::vec2 to, float duration, Ease ease, std::function<void()> onComplete) {
  Run(tween::Scale(Moved(), {to, 1}, duration), ease, std::move(onComplete));
}

void AnimationSequence::DoMove(glm::vec2 from, glm::vec2 to, float duration, Ease ease,
                               std::function<void()> onComplete) {
  // `from` only picks the axis; the element is not put there. From (0, 50) to (300, 50) runs MoveX
  // to 300.
  Tween way = from.y == to.y   ? tween::MoveX(Moved(), to.x, duration)
              : from.x == to.x ? tween::MoveY(Moved(), to.y, duration)
                               : tween::Move(Moved(), {to, 0}, duration);
  Run(way, ease, std::move(onComplete));
}

void AnimationSequence::DoFade(float to, float duration, Ease ease, std::function<void()> onComplete) {
  // Without a graphic the callback comes at once, so that a play waiting for this step goes on.
  if (auto* graphic = Get<Graphic>())
    tween::Fade(graphic, to, duration).Ease(ease).Id(Id()).OnComplete(std::move(onComplete));
  else onComplete();
  OnCompleteSequenceEvent.Raise(this);
}
