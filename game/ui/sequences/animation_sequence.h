#pragma once
#include <functional>

#include "engine/core/event.h"
#include "engine/tween/tween.h"
#include "engine/ui/graphic.h"

// An element that steps of a sequence move: see animation_sequence_handler.h.
class AnimationSequence : public engine::Component {
 public:
  COMPONENT_TYPE(AnimationSequence)
  // Told by all of them: scales and moves when they have ended, fades as soon as they begin.
  static inline engine::Event<AnimationSequence*> OnCompleteSequenceEvent;

  engine::Ref<engine::Object> thisTransform;  // what is moved; none: the element itself
  int index = 0;                              // the template of steps for an element that a screen makes

  // Put it into a state at once. Without a picture or a text nothing fades.
  void InitScale(glm::vec2 scale);
  void InitFade(float alpha);
  void InitMove(glm::vec2 position);

  // Lead there in time.
  void DoScale(glm::vec2 to, float duration, engine::Ease ease, std::function<void()> onComplete);
  void DoFade(float to, float duration, engine::Ease ease, std::function<void()> onComplete);
  // In the parent's space. What does not change between the two places is left alone.
  void DoMove(glm::vec2 from, glm::vec2 to, float duration, engine::Ease ease,
              std::function<void()> onComplete);
  // Ends them where they stand; nothing is told. Answers how many there were.
  int Kill() { return engine::Tweens::KillId(Id()); }

 private:
  engine::Object* Moved() const { return thisTransform ? thisTransform.Get() : GetObject(); }
  const std::string& Id();
  void Run(engine::Tween tween, engine::Ease ease, std::function<void()> onComplete);
  std::string instanceId_;
};
