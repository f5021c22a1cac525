/*
 * Plays a list of steps, each of which changes one element. Init puts the elements at their start
 * and lets the steps hear their messages. Play then goes through the list as a routine, holds each
 * step for its message and its delay, and raises OnCompleteAllSequence after the last. What a
 * screen adds has to be in the list before InitSequenceObject, or that call gives it no start.
 */
#include "game/ui/sequences/animation_sequence_handler.h"

#include <algorithm>
#include <memory>

#include "engine/core/log.h"

using namespace engine;

COMPONENT(AnimationSequenceHandler, (sequenceDatas, runtimeSequenceDatas),
          (InitSequenceObject, SkipAnimation, StartTween, KillSequenceTween))

// ---------------------------------------------------------------------------------------------- one step

void SequenceData::Show(glm::vec2 scale, float alpha, glm::vec2 place) const {
  // Comes before canInit, so a step without an element is logged even if it is to be left alone.
  if (!animation) return LogError("[AnimationSequenceHandler]: SequenceData NULL:");
  if (!canInit) return;
  switch (animationType) {
    case AnimationType::None: break;
    case AnimationType::Scale: animation->InitScale(scale); break;
    case AnimationType::Alpha: animation->InitFade(alpha); break;
    case AnimationType::Move: animation->InitMove(place); break;
  }
}

void SequenceData::Init() {
  // Set apart from Show, so a step with canInit off hears its message too. A message raised before
  // the first Init is lost to the step.
  isCallbackInit = isCallbackInit || animation;
  Show(scaleFrom, alphaFrom, moveFrom);
}

void SequenceData::SkipAnimation() const { Show(scaleTo, alphaTo, moveTo); }

void SequenceData::OnStartSequence(std::function<void()> onComplete) const {
  switch (animationType) {
    // Needs no element and ends at once, so such a step can serve as a mere pause or wait for a
    // message.
    case AnimationType::None: return onComplete();
    case AnimationType::Scale: return animation->DoScale(scaleTo, duration, easeType, std::move(onComplete));
    case AnimationType::Alpha: return animation->DoFade(alphaTo, duration, easeType, std::move(onComplete));
    case AnimationType::Move:
      return animation->DoMove(moveFrom, moveTo, duration, easeType, std::move(onComplete));
  }
}

SequenceData SequenceData::Duplicate(const SequenceData& step) {
  SequenceData copy = step;
  copy.position = copy.runtimeIndex = 0;
  copy.isCallbackInit = copy.waitCallback = false;
  return copy;
}

// ---------------------------------------------------------------------------------------------- the play

void AnimationSequenceHandler::OnCreate() {
  for (int position = 0; SequenceData & step : sequenceDatas) {
    step.position = position++;
    step.runtimeIndex = -1;
  }
  OnTriggerWaitCallback.Add(this, [this](const std::string& id) {
    for (SequenceData& step : sequenceDatas)
      if (step.isCallbackInit && step.waitCallbackId == id) step.waitCallback = true;
  });
}

void AnimationSequenceHandler::StartTween() {
  LogInfo("[AnimationSequenceHandler]: StartTween");
  StartRoutine(Play());
}

Routine AnimationSequenceHandler::Play() {
  // By index: steps may be added meanwhile.
  const std::size_t count = sequenceDatas.size();
  // An empty list does not count as playing, and OnCompleteAllSequence is not raised for it.
  isSequencePlaying_ = count > 0;
  for (std::size_t i = 0; i < count; ++i) {
    auto isReleased = [this, i] {
      return sequenceDatas[i].waitCallbackId.empty() || sequenceDatas[i].waitCallback;
    };
    if (!isReleased()) co_await Until(isReleased);
    if (sequenceDatas[i].delay > 0) co_await Seconds(sequenceDatas[i].delay);

    // Shared with the callback, since a step that is not waited for may end after this round of
    // the loop is over.
    auto isComplete = std::make_shared<bool>(false);
    sequenceDatas[i].OnStartSequence([isComplete] { *isComplete = true; });
    const bool isLast = i + 1 == count;
    // The next step decides whether this one is waited for. If a fade takes 0.3 seconds and the
    // step after it has `wait` and no delay, that one begins at 0.3; without `wait` both begin
    // together. The last step is waited for in any case, but a longer one before it may still be
    // moving when the end is told.
    if ((isLast || sequenceDatas[i + 1].wait) && !*isComplete)
      co_await Until([isComplete] { return *isComplete; });
    if (!isLast) continue;
    isSequencePlaying_ = false;
    OnCompleteAllSequence.Raise();
  }
}

void AnimationSequenceHandler::InitSequenceObject() {
  LogInfo("[AnimationSequenceHandler]: InitSequenceObject");
  for (SequenceData& step : sequenceDatas) step.Init();
}

void AnimationSequenceHandler::SkipAnimation() {
  LogInfo("[AnimationSequenceHandler]: SkipAnimation");
  for (const SequenceData& step : sequenceDatas) step.SkipAnimation();
}

void AnimationSequenceHandler::KillSequenceTween() {
  LogInfo("[AnimationSequenceHandler]: KillSequenceTween");
  for (const SequenceData& step : sequenceDatas)
    if (step.animation) step.animation->Kill();
}

std::vector<SequenceData>::iterator AnimationSequenceHandler::At(int position) {
  return std::ranges::find(sequenceDatas, position, &SequenceData::position);
}

void AnimationSequenceHandler::AddSequence(SequenceData data, int position) {
  LogInfo("[AnimationSequenceHandler]: AddSequence {} in POS: {}", data.animation->GetObject()->name,
          position);
  // A position that no step has gives the end of the list, so the step is appended.
  sequenceDatas.insert(At(position), std::move(data));
}

void AnimationSequenceHandler::AddAnimSequence(AnimationSequence* element, int index) {
  const std::string& name = element->GetObject()->name;
  LogInfo("[AnimationSequenceHandler]: AddAnimSequence {} in Index: {}", name, index);
  if (auto step = At(index); step != sequenceDatas.end()) step->animation = element;
  else LogError("Sequence Data list count is less than index in INDEX: {} FOR: {}", index, name);
}
