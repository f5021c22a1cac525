/*
 * Runs coroutines over several frames, from one list of those started. A body runs at once up to
 * its first wait; the Wait then registers with the current Running, which remembers the innermost
 * suspended body. Step polls frames, times and conditions, StepEndOfFrame the ends of frames,
 * while a Completion resumes its waiters itself, inside Finish. An ended routine stays in the list
 * until a step sweeps it.
 */
#include "engine/object/routine.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/time/clock.h"

namespace engine {

// A started routine: the chain of its bodies, of which the innermost waits for something.
class Running : public std::enable_shared_from_this<Running> {
 public:
  Running(Component* owner, Routine body) : owner(owner), body_(std::move(body)), leaf_(body_.handle_) {}

  // The one whose body runs at this moment.
  static inline Running* current = nullptr;

  Ref<Component> owner;
  std::shared_ptr<Completion> end = std::make_shared<Completion>();
  // Lies in the suspended coroutine's frame, so it must be cleared before that goes on or is
  // destroyed.
  Wait* wait = nullptr;
  std::int64_t frame = 0;  // in which it began to wait

  void WaitFor(Wait& what, std::coroutine_handle<> leaf) {
    wait = &what;
    leaf_ = leaf;
    frame = Time::Frame();
    if (what.completion) what.completion->waiting_.push_back(weak_from_this());
  }

  // A wait begun in frame 10 is not tested before frame 11, not even Seconds(0). Ends of frames
  // and completions are never ready here, as others resume them.
  bool IsReady() const {
    if (!wait || frame >= Time::Frame()) return false;
    switch (wait->kind) {
      case Wait::Kind::Frame: return true;
      case Wait::Kind::GameTime: return Time::Now() >= wait->until;
      case Wait::Kind::RealTime: return Time::RealNow() >= wait->until;
      case Wait::Kind::Condition: {
        bool met = false;
        // A condition that throws ends its routine.
        if (!Guard("routine", [&] { met = wait->condition(); })) const_cast<Running*>(this)->Stop();
        return met;
      }
      default: return false;
    }
  }

  // Calls nest: when A starts B, current goes from A to B and back to A. A Stop from inside the
  // body only sets stopped_, since a running coroutine cannot be destroyed, and is carried out
  // here once the body has suspended.
  void Resume() {
    auto keep = shared_from_this();
    wait = nullptr;
    Running* before = std::exchange(current, this);
    resuming_ = true;
    leaf_.resume();
    resuming_ = false;
    current = before;
    if (stopped_ || body_.handle_.done()) Finish(!stopped_);
  }

  void Stop() {
    if (end->Done()) return;
    stopped_ = true;
    if (!resuming_) Finish(false);
  }

 private:
  void Finish(bool success) {
    // The clean-up below may hide or destroy the owner, which stops this one again.
    if (end->Done() || !body_.handle_) return;
    // Only the outermost body's error is left to report; a part's error was rethrown into the body
    // that awaited it.
    if (body_.handle_.done() && body_.handle_.promise().error) {
      success = false;
      Guard(owner ? owner->TypeName() : "routine",
            [&] { std::rethrow_exception(body_.handle_.promise().error); });
    }
    wait = nullptr;
    { Routine ended = std::move(body_); }  // runs the clean-up of its locals
    // Comes after the clean-up, so that whoever waits finds the locals gone.
    end->Finish(success);
  }

  Routine body_;
  std::coroutine_handle<> leaf_;
  bool resuming_ = false, stopped_ = false;
};

namespace {
std::vector<std::shared_ptr<Running>> all;  // in the order of starting

void Sweep() {
  std::erase_if(all, [](const auto& running) { return running->end->Done(); });
}
}  // namespace

std::coroutine_handle<> Routine::promise_type::Last::await_suspend(
    std::coroutine_handle<promise_type> self) noexcept {
  auto outer = self.promise().outer;
  return outer ? std::coroutine_handle<>(outer) : std::noop_coroutine();
}

void Completion::Finish(bool success) {
  if (done_) return;
  done_ = true;
  success_ = success;
  // done_ is already set, so a waiter that awaits this again goes straight on. Those that were
  // stopped or wait for something else by now are passed over.
  for (auto& weak : std::exchange(waiting_, {})) {
    auto running = weak.lock();
    if (running && running->wait && running->wait->completion.get() == this) running->Resume();
  }
}

void Wait::await_suspend(std::coroutine_handle<> self) {
  if (!Running::current) throw std::logic_error("a routine waits without having been started");
  Running::current->WaitFor(*this, self);
}

bool Wait::await_resume() const { return kind != Kind::Completion || (completion && completion->success_); }

Wait NextFrame() { return {Wait::Kind::Frame, 0, {}, {}}; }
Wait EndOfFrame() { return {Wait::Kind::EndOfFrame, 0, {}, {}}; }
// The deadline is fixed when the Wait is made: Seconds(0.5) at 10.0 is due from 10.5 on.
Wait Seconds(double gameTime) { return {Wait::Kind::GameTime, Time::Now() + gameTime, {}, {}}; }
Wait RealSeconds(double realTime) { return {Wait::Kind::RealTime, Time::RealNow() + realTime, {}, {}}; }
Wait Until(std::function<bool()> condition) { return {Wait::Kind::Condition, 0, std::move(condition), {}}; }
Wait Done(std::shared_ptr<Completion> completion) {
  return {Wait::Kind::Completion, 0, {}, std::move(completion)};
}

bool RoutineHandle::IsRunning() const { return running_ && !running_->end->Done(); }
void RoutineHandle::Stop() {
  if (running_) running_->Stop();
}
std::shared_ptr<Completion> RoutineHandle::End() const { return running_ ? running_->end : nullptr; }

RoutineHandle Routines::Start(Component* owner, Routine routine) {
  if (!owner || !owner->GetObject()->IsActiveInHierarchy()) {
    LogError("{} starts a routine while it is inactive", owner ? owner->GetObject()->Path() : "Nobody");
    return {};
  }
  owner->hasRoutines_ = true;
  auto running = std::make_shared<Running>(owner, std::move(routine));
  // Listed before it runs, so that StopAll finds it if its first stretch deactivates the owner.
  all.push_back(running);
  running->Resume();
  return RoutineHandle(std::move(running));
}

void Routines::StopAll(const Component* owner) {
  const auto isMeant = [owner](const Running& running) { return !owner || running.owner == owner; };
  // One that waits for another of them must not take that one's end for a failure, and go on.
  for (const auto& running : all)
    if (isMeant(*running)) running->wait = nullptr;
  // Goes by index and reads the size anew, as the list may grow and reallocate. Nothing is erased
  // here, for Step may be halfway through the list.
  for (std::size_t i = 0; i < all.size(); ++i)
    if (isMeant(*all[i])) std::shared_ptr(all[i])->Stop();  // what it cleans up may start others
}

void Routines::Step() {
  // n is fixed: routines started during the step have just run to their first wait.
  for (std::size_t i = 0, n = all.size(); i < n; ++i) {
    auto running = all[i];
    if (running->IsReady()) running->Resume();
  }
  Sweep();
}

void Routines::StepEndOfFrame() {
  std::vector<std::shared_ptr<Running>> ready;
  for (const auto& running : all)
    if (running->wait && running->wait->kind == Wait::Kind::EndOfFrame) ready.push_back(running);
  for (const auto& running : ready)
    if (running->wait && running->wait->kind == Wait::Kind::EndOfFrame) running->Resume();
  Sweep();
}

}  // namespace engine
