#pragma once
// Several tweens on one time line.
//
//   Sequence(this)
//       .Append(tween::Scale(heart, 1.2f, 0.5f))
//       .Join(tween::Fade(glow, 1, 0.5f))       // together with the last one
//       .Interval(0.2f)
//       .Append(tween::Scale(heart, 1, 0.5f))
//       .Endless();
#include "engine/tween/tween.h"

namespace engine {

// Runs by itself like any tween, and has the same options, set after its parts. Fill it where it is made. A
// part's start value is read when the part begins.
class Sequence : public Tween {
 public:
  explicit Sequence(Referable* owner = nullptr);

  // Behind everything so far.
  Sequence& Append(const Tween& part);
  Sequence& Interval(float seconds);
  Sequence& Call(std::function<void()> call);
  // At the start of what was appended last.
  Sequence& Join(const Tween& part);
  // At so many seconds from the beginning.
  Sequence& Insert(float at, const Tween& part);
  Sequence& Insert(float at, std::function<void()> call);

 private:
  struct Track;
  Sequence& Place(double at, const Tween& part);
  Track* track_;  // lives as long as the tween's state
};

}  // namespace engine
