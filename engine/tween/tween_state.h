#pragma once
// What a tween is made of. For engine/tween only.
#include "engine/tween/tween.h"

namespace engine {

struct TweenState {
  std::unique_ptr<TweenTrack> track;  // none: only time passes
  Ref<Referable> target, owner;
  bool hasTarget = false, hasOwner = false;
  TweenId id;

  float seconds = 0, delay = 0;
  int loops = 1;  // below 0: endless
  Loop mode = Loop::Restart;
  Ease ease = Ease::Unset;
  Curve curve;
  std::function<void()> onStart, onLoop, onComplete;
  std::shared_ptr<Completion> end;

  bool realTime = false, paused = false;
  bool isPart = false;      // of a sequence, which moves it
  bool begun = false;       // the start value is known
  bool started = false;     // the delay is over
  bool complete = false;    // shows its end
  bool ended = false;       // complete or killed: does nothing any more
  double now = 0;           // seconds since it was made, with the delay
  int loop = 0;             // complete ones
  std::int64_t madeIn = 0;  // frame

  // With delay and loops.
  double Length() const;
  // Shows the state at a moment; on the way forwards calls what lies between.
  void MoveTo(double time);
  void Finish(bool success);
  bool IsOrphan() const { return (hasTarget && !target) || (hasOwner && !owner); }

 private:
  void Show(int loop, float time);
};

}  // namespace engine
