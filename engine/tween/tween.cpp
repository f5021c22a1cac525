/*
 * Keeps the running tweens in one list and moves them once per frame, after the update of the
 * world. Tween is a handle on a shared TweenState; Start makes the state and lists it, and the
 * options change it afterwards, so they need a handle that has a state. Step adds the time passed
 * and MoveTo turns it into loops, progress and callbacks. Ending only marks a state, and Step
 * removes it from the list at the end of its round. Parts of a sequence leave the list and are
 * moved by the sequence.
 */
#include "engine/tween/tween.h"

#include <algorithm>
#include <limits>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/tween/tween_state.h"

namespace engine {

namespace {

// All that run by themselves, in the order of their start.
std::vector<std::shared_ptr<TweenState>>& All() {
  // Never deleted, so tracks and callbacks are not torn down while the program exits.
  static auto* all = new std::vector<std::shared_ptr<TweenState>>;
  return *all;
}

void Step() {
  auto& all = All();
  // By index and number: callbacks start others, which begin in the next frame.
  for (std::size_t i = 0, n = all.size(); i < n; ++i) {
    // The reference holds even if a callback makes the list grow, since the list moves pointers
    // and not the states; nothing is erased before the loop is over.
    TweenState& state = *all[i];
    if (state.ended || state.isPart || state.paused) continue;
    if (state.IsOrphan()) {
      state.Finish(false);
      continue;
    }
    // The time of this frame had passed before what was started in it.
    bool isNew = state.madeIn == Time::Frame();
    // A new tween is still moved, by 0 seconds, so that OnStart and tweens of no length are
    // handled in the same frame.
    double passed = isNew ? 0 : state.realTime ? Time::RealDelta() : Time::Delta();
    if (passed == 0 && !isNew) continue;
    // A failure in the track ends the tween as not completed. Callbacks have a guard of their own
    // and do not end it.
    if (!Guard("tween", [&] { state.MoveTo(state.now + passed); })) state.Finish(false);
    if (state.complete) state.Finish(true);
  }
  std::erase_if(all, [](const auto& state) { return state->ended || state->isPart; });
}

// Null for a null target and for one that is neither an object nor a component.
const Object* ObjectOf(const Referable* target) {
  if (auto* component = dynamic_cast<const Component*>(target)) return component->GetObject();
  return dynamic_cast<const Object*>(target);
}

void CallGuarded(const std::function<void()>& call) {
  if (call) Guard("tween", call);
}

}  // namespace

// ---------------------------------------------------------------------------------------------- movement

double TweenState::Length() const {
  if (loops < 0) return std::numeric_limits<double>::infinity();
  // The delay counts once, not per loop: 0.5 of delay and 4 loops of 0.3 make 1.7 seconds.
  return delay + static_cast<double>(seconds) * loops;
}

void TweenState::Show(int loop, float time) {
  if (!track) return;
  // Mirrored before the ease, so the way back retraces the same values.
  if (mode == Loop::BackAndForth && loop % 2 == 1) time = 1 - time;
  float progress = curve.Empty() ? EaseAt(ease, time) : curve.At(time);
  // Halfway through the third loop, at index 2, progress is 2.5; a tween from 0 to 10 then shows
  // 25.
  track->Show(mode == Loop::Incremental ? progress + static_cast<float>(loop) : progress);
}

// Takes the time since the start, delay included, and not a step. It may go backwards, as
// sequences do; begun then stays set, so the first start value is used again.
void TweenState::MoveTo(double time) {
  now = time;
  double since = time - delay;
  if (since < 0) {
    if (started) Show(0, 0);
    started = complete = false;
    loop = 0;
    return;
  }
  if (!begun && track) track->Begin();
  begun = true;
  if (!std::exchange(started, true)) CallGuarded(onStart);

  // The number of loops passed, with a fraction. Without a length, a finite tween is through at
  // once and an endless one makes one loop per step.
  double count = seconds > 0 ? since / seconds : loops < 0 ? loop + 1 : loops;
  // A hair early counts as reached: sums of times are not exact.
  int reached = static_cast<int>(std::min(count + 1e-6, loops < 0 ? 1e9 : loops));
  // A long frame can pass several loops; each shows its end and makes its call, unless a call ends
  // the tween.
  while (loop < reached && !ended) {
    Show(loop, 1);
    ++loop;
    CallGuarded(onLoop);
    // Back to the start before the next loop, which also lets a sequence reset its parts. After
    // the last loop the end value stays.
    if (loop != loops && mode == Loop::Restart && !ended) Show(loop, 0);
  }
  if (ended) return;
  // Also takes the counter down when time went backwards, without calls.
  loop = reached;
  if (loop == loops) {
    if (std::exchange(complete, true)) return;
    CallGuarded(onComplete);
    // Step does not handle parts, so those who wait for one are told here. It is not marked as
    // ended, as the sequence may play it again.
    if (isPart && end) end->Finish();
    return;
  }
  complete = false;
  // The tolerance above can put count slightly below loop, hence the lower limit.
  Show(loop, static_cast<float>(std::clamp(count - loop, 0.0, 1.0)));
}

void TweenState::Finish(bool success) {
  // Marked before the completion is told, so a second call from there does nothing, and the first
  // result stands.
  if (std::exchange(ended, true)) return;
  if (end) end->Finish(success);
}

// ---------------------------------------------------------------------------------------------- the handle

Tween Tween::Start(Referable* target, float seconds, std::unique_ptr<TweenTrack> track) {
  // The first tween registers the stepping, once for the whole program.
  static const int stepping = World::afterUpdate.Add(&Step);
  static_cast<void>(stepping);
  auto state = std::make_shared<TweenState>();
  state->target = target;
  // Remembers that there was a target, as a reference that is empty later would look like none
  // given.
  state->hasTarget = target;
  state->seconds = std::max(seconds, 0.0f);
  state->track = std::move(track);
  state->madeIn = Time::Frame();
  if (state->track) {
    // The start value is read right here, before any option is set; Delay clears begun to have it
    // read again.
    state->track->Begin();
    if (state->seconds == 0) state->track->Show(1);
  }
  state->begun = true;
  All().push_back(state);
  return Tween(std::move(state));
}

Tween& Tween::Ease(engine::Ease ease) {
  state_->ease = ease;
  return *this;
}
Tween& Tween::Ease(Curve curve) {
  // A curve that is not empty goes before any ease, even one set later.
  state_->curve = std::move(curve);
  return *this;
}
Tween& Tween::Delay(float seconds) {
  if (seconds <= 0) return *this;
  // A tween of 0 seconds has already shown its end; it goes back to the start until the delay is
  // over.
  if (state_->seconds == 0 && state_->delay == 0 && state_->track) state_->track->Show(0);
  state_->delay = seconds;
  state_->begun = false;
  return *this;
}
Tween& Tween::Loops(int count, Loop mode) {
  state_->loops = count == 0 ? 1 : count;
  state_->mode = mode;
  return *this;
}
Tween& Tween::RealTime(bool real) {
  state_->realTime = real;
  return *this;
}
Tween& Tween::Id(TweenId id) {
  state_->id = std::move(id);
  return *this;
}
Tween& Tween::Owner(Referable* owner) {
  state_->owner = owner;
  state_->hasOwner = owner;
  return *this;
}
Tween& Tween::OnStart(std::function<void()> call) {
  state_->onStart = std::move(call);
  return *this;
}
Tween& Tween::OnLoop(std::function<void()> call) {
  state_->onLoop = std::move(call);
  return *this;
}
Tween& Tween::OnComplete(std::function<void()> call) {
  state_->onComplete = std::move(call);
  return *this;
}

void Tween::Kill(bool jumpToEnd) {
  if (!IsActive()) return;
  auto keep = state_;  // a call may drop this handle
  // Endless tweens have no end to jump to and are just stopped. For others MoveTo makes the
  // remaining calls, and the Finish below then changes nothing.
  if (jumpToEnd && keep->loops > 0 && !keep->IsOrphan()) {
    Guard("tween", [&] { keep->MoveTo(keep->Length()); });
    keep->Finish(true);
  }
  keep->Finish(false);
}

void Tween::Pause() {
  if (state_) state_->paused = true;
}
void Tween::Resume() {
  if (state_) state_->paused = false;
}
bool Tween::IsActive() const { return state_ && !state_->ended && !state_->IsOrphan(); }
bool Tween::IsPaused() const { return IsActive() && state_->paused; }
float Tween::Length() const { return state_ ? static_cast<float>(state_->Length()) : 0; }
float Tween::Elapsed() const {
  // The last step may run past the end, which is cut off here. An endless length is infinite and
  // cuts nothing.
  return state_ ? static_cast<float>(std::min(state_->now, state_->Length())) : 0;
}
Referable* Tween::Target() const { return state_ ? state_->target.Get() : nullptr; }
const TweenId& Tween::GetId() const {
  static const TweenId none;
  return state_ ? state_->id : none;
}

std::shared_ptr<Completion> Tween::End() const {
  if (!state_) return nullptr;
  if (!state_->end) {
    // Made when first asked for. If the tween has already ended, it is finished at once, so nobody
    // waits in vain.
    state_->end = std::make_shared<Completion>();
    if (state_->ended) state_->end->Finish(state_->complete);
  }
  return state_->end;
}

// ---------------------------------------------------------------------------------------------- all of them

int Tweens::KillWhere(const std::function<bool(const TweenState&)>& matches, bool jumpToEnd) {
  // Gathered first, because calls made while killing may start tweens and change the list.
  std::vector<Tween> found;
  for (const auto& state : All())
    if (!state->ended && !state->isPart && matches(*state)) found.push_back(Tween(state));
  for (Tween& tween : found) tween.Kill(jumpToEnd);
  return static_cast<int>(found.size());
}

int Tweens::Kill(const Referable* target, bool jumpToEnd) {
  if (!target) return 0;
  auto* object = dynamic_cast<const Object*>(target);
  return KillWhere(
      [&](const TweenState& state) {
        const Referable* other = state.target.Get();
        // An object also matches the tweens of its components, while a component matches its own
        // alone.
        return other && (other == target || (object && ObjectOf(other) == object));
      },
      jumpToEnd);
}

int Tweens::KillId(const TweenId& id, bool jumpToEnd) {
  // The first alternative means no id; without this check all tweens without one would be ended.
  if (id.index() == 0) return 0;
  return KillWhere([&](const TweenState& state) { return state.id == id; }, jumpToEnd);
}

int Tweens::KillBelow(const Object* root, bool jumpToEnd) {
  if (!root) return 0;
  return KillWhere(
      [&](const TweenState& state) {
        // Climbs from the target through its parents, so the root's own tweens match too.
        for (const Object* at = ObjectOf(state.target.Get()); at; at = at->Parent())
          if (at == root) return true;
        return false;
      },
      jumpToEnd);
}

std::vector<Tween> Tweens::Playing() {
  std::vector<Tween> found;
  for (const auto& state : All())
    if (Tween tween(state); tween.IsActive() && !state->isPart && !state->paused) found.push_back(tween);
  return found;
}

std::vector<Tween> Tweens::Paused() {
  std::vector<Tween> found;
  for (const auto& state : All())
    if (Tween tween(state); tween.IsPaused() && !state->isPart) found.push_back(tween);
  return found;
}

// Compares the target itself: unlike Kill, it does not count a component's tweens for its object.
bool Tweens::IsPlaying(const Referable* target) {
  return std::ranges::any_of(Playing(),
                             [&](const Tween& tween) { return target && tween.Target() == target; });
}

// ---------------------------------------------------------------------------------------------- timers

namespace tween {

// Without a track the state only counts time, and its end makes the call.
Tween After(Referable* owner, float seconds, std::function<void()> call) {
  return Tween::Start(owner, seconds, nullptr).OnComplete(std::move(call));
}

// The first call comes after one period. A frame of 0.35 seconds makes three calls for a period of
// 0.1.
Tween Every(Referable* owner, float seconds, std::function<void()> call) {
  return Tween::Start(owner, seconds, nullptr).Endless().OnLoop(std::move(call));
}

}  // namespace tween
}  // namespace engine
