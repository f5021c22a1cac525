#pragma once
// Simple animations of several elements in a row, written in layouts:
//
//   <AnimationSequenceHandler name="Opening">
//     <sequence-datas animation="@Title" animation-type="Alpha" alpha-to="1" duration="0.3"/>
//     <sequence-datas animation="@Card" animation-type="Scale" scale-to="1 1" duration="0.2" wait="yes"/>
//   </AnimationSequenceHandler>
//
// A screen calls InitSequenceObject, then StartTween.
#include <string>
#include <vector>

#include "game/ui/sequences/animation_sequence.h"

enum class AnimationType { None, Scale, Alpha, Move };
DESCRIBE_ENUM(AnimationType, None, Scale, Alpha, Move)

// One step.
struct SequenceData {
  engine::Ref<AnimationSequence> animation;
  AnimationType animationType = AnimationType::None;
  float delay = 0;  // seconds after the step before it has begun, or ended with `wait`
  float duration = 0;
  engine::Ease easeType = engine::Ease::Linear;
  bool canInit = true;         // no: starting and skipping leave the element as it is
  bool wait = false;           // for the end of the step before it
  std::string waitCallbackId;  // for this message too, if one is named
  glm::vec2 scaleFrom{0}, scaleTo{0};
  float alphaFrom = 0, alphaTo = 0;
  glm::vec2 moveFrom{0}, moveTo{0};  // in interface units

  // Puts the element at the start, and from now on hears the message that it waits for.
  void Init();
  // Puts the element at the end.
  void SkipAnimation() const;
  void OnStartSequence(std::function<void()> onComplete) const;
  // A copy for another element.
  static SequenceData Duplicate(const SequenceData& step);

  int position = 0;      // in the list as it was written; 0 for steps that were added later
  int runtimeIndex = 0;  // the template from which it was made; -1 for written steps
  bool isCallbackInit = false, waitCallback = false;  // it hears its message; it has heard it

 private:
  void Show(glm::vec2 scale, float alpha, glm::vec2 place) const;
};
DESCRIBE(SequenceData, animation, animationType, delay, duration, easeType, canInit, wait, waitCallbackId,
         scaleFrom, scaleTo, alphaFrom, alphaTo, moveFrom, moveTo)

// A step for elements that a screen makes, and before which written step it belongs.
struct RuntimeSequenceData {
  int sequencePosition = 0;
  SequenceData sequenceData;
};
DESCRIBE(RuntimeSequenceData, sequencePosition, sequenceData)

class AnimationSequenceHandler : public engine::Component {
 public:
  COMPONENT_TYPE(AnimationSequenceHandler)
  // Told by all handlers: the last step of a play has ended.
  static inline engine::Event<> OnCompleteAllSequence;
  // Raise it with the name of a message to let all steps go on that wait for it. A step that has heard it
  // does not wait again.
  static inline engine::Event<const std::string&> OnTriggerWaitCallback;

  std::vector<SequenceData> sequenceDatas;
  std::vector<RuntimeSequenceData> runtimeSequenceDatas;

  // Puts all elements at their start, or at their end.
  void InitSequenceObject();
  void SkipAnimation();
  void StartTween();
  // Stops the elements where they are. A play that waits for one of them never ends then.
  void KillSequenceTween();
  bool IsPlaying() const { return isSequencePlaying_; }

  // Adds a step before the written one at a position, or at the end.
  void AddSequence(SequenceData data, int position);
  // Gives a written step its element.
  void AddAnimSequence(AnimationSequence* element, int index);

  void OnCreate() override;
  void OnDisable() override { isSequencePlaying_ = false; }

 private:
  engine::Routine Play();
  std::vector<SequenceData>::iterator At(int position);
  bool isSequencePlaying_ = false;
};
