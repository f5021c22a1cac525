/*
 * Plays tweens and calls on a common time line by being a tween itself, whose track moves the
 * parts. Adding a part takes it from the general stepping and stretches the sequence to hold it.
 * Each step turns the progress into a time, and the parts are passed forwards or taken back to
 * match it. A part's length is read when it is added, so its delay and loops must be set before.
 */
#include "engine/tween/sequence.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/tween/tween_state.h"

namespace engine {

struct Sequence::Track : TweenTrack {
  struct Part {
    double at;
    std::shared_ptr<TweenState> tween;  // or a call
    std::function<void()> call;
    bool passed = false;
  };
  std::vector<Part> parts;  // in the order of their starts
  // Points to the state that owns this track; a shared pointer would keep both alive forever.
  TweenState* whole = nullptr;
  double lastStart = 0, now = 0;

  void Add(Part part) {
    double end = part.at + (part.tween ? part.tween->Length() : 0);
    whole->seconds = std::max(whole->seconds, static_cast<float>(end));
    // Parts with the same start keep the order in which they were added.
    auto place = std::ranges::upper_bound(parts, part.at, {}, &Part::at);
    parts.insert(place, std::move(part));
  }

  void Show(float progress) override {
    double time = static_cast<double>(progress) * whole->seconds;
    bool forwards = time >= now;
    now = time;
    // By index: a call may end the whole sequence, yet never changes its parts.
    if (forwards) {
      for (std::size_t i = 0; i < parts.size() && parts[i].at <= time + 1e-6 && !whole->ended; ++i)
        Pass(parts[i], time);
    } else {
      // Last part first, so where several changed the same value, the earliest has the final word.
      for (std::size_t i = parts.size(); i-- > 0;) Return(parts[i], time);
    }
  }

  void Pass(Part& part, double time) {
    if (part.passed) return;
    if (!part.tween) {
      part.passed = true;
      Guard("sequence", part.call);
      return;
    }
    if (part.tween->ended || part.tween->IsOrphan()) return;
    // A part that a long frame skipped over still gets a time beyond its length, and so reaches
    // its end and makes its calls. The limit at 0 matters for the small tolerance in Show, as a
    // negative time would count as before the start.
    part.tween->MoveTo(std::max(time - part.at, 0.0));
    part.passed = part.tween->complete;
  }

  // Back to where it was at that time, without calling anything.
  void Return(Part& part, double time) {
    if (part.tween && part.tween->started && !part.tween->IsOrphan()) {
      if (time < part.at + part.tween->Length()) part.tween->MoveTo(time - part.at);
      part.passed = part.tween->complete;
    } else if (!part.tween && part.at >= time) {
      // Lets the call be made again on the next way forwards, such as in another loop.
      part.passed = false;
    }
  }
};

Sequence::Sequence(Referable* owner) {
  auto track = std::make_unique<Track>();
  track_ = track.get();
  // Started with 1 second because with 0 Start would show the track at once, while its pointer to
  // the state is still null. The real length grows from 0 as parts are added.
  static_cast<Tween&>(*this) = Start(owner, 1, std::move(track));
  track_->whole = state_.get();
  state_->seconds = 0;
  // Progress must follow time evenly here; another ease bends the time of all parts.
  Ease(engine::Ease::Linear);
}

Sequence& Sequence::Place(double at, const Tween& part) {
  if (!part.state_ || part.state_ == state_) return *this;
  TweenState& state = *part.state_;
  if (state.loops < 0) {
    LogWarning("An endless tween inside a sequence runs once");
    state.loops = 1;
  }
  // It has begun by itself; from here on the sequence moves it.
  if (state.seconds == 0 && state.delay == 0 && state.track) state.track->Show(0);
  state.isPart = true;
  // Makes the part read its start value again when it is reached, after earlier parts have done
  // their work.
  state.begun = false;
  track_->Add({at, part.state_, {}});
  return *this;
}

// After a part of 0.5 seconds joined by one of 0.8, the next starts at 0.8.
Sequence& Sequence::Append(const Tween& part) {
  track_->lastStart = state_->seconds;
  return Place(track_->lastStart, part);
}
// After Interval or Call this means the start of that gap or the moment of that call. Insert does
// not move it.
Sequence& Sequence::Join(const Tween& part) { return Place(track_->lastStart, part); }
Sequence& Sequence::Insert(float at, const Tween& part) { return Place(at, part); }

Sequence& Sequence::Interval(float seconds) {
  track_->lastStart = state_->seconds;
  state_->seconds += std::max(seconds, 0.0f);
  return *this;
}

Sequence& Sequence::Call(std::function<void()> call) {
  track_->lastStart = state_->seconds;
  return Insert(state_->seconds, std::move(call));
}
Sequence& Sequence::Insert(float at, std::function<void()> call) {
  track_->Add({at, nullptr, std::move(call)});
  return *this;
}

}  // namespace engine
