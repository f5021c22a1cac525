#pragma once
// Routines: functions that run over several frames.
//
//   Routine Intro::ShowTips() {
//     co_await Seconds(0.5);                              // game time
//     label->SetText("hello");
//     co_await Until([this] { return closed; });
//     co_await FadeOut();                                 // another routine, as a part of this one
//     if (co_await StartRoutine(Blink())) ...             // one of its own; false when it was stopped
//   }
//   StartRoutine(ShowTips());
//
// They run at once up to their first wait and belong to the component that started them: they end when its object is
// deactivated or destroyed. Parameters are taken by value; a lambda with captures must outlive its routine.
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

class Component;
class Running;
struct Wait;

// Something that routines can wait for: a request, a tween, a load. Whoever does the work calls Finish once.
class Completion {
 public:
  bool Done() const { return done_; }
  // Marks the end and lets those that wait go on at once, with this answer.
  void Finish(bool success = true);

 private:
  friend class Running;
  friend struct Wait;
  bool done_ = false, success_ = false;
  std::vector<std::weak_ptr<Running>> waiting_;
};

// A routine that was started. Copies stand for the same one; keeping none does not stop it.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::shared_ptr<Running> running) : running_(std::move(running)) {}
  // True from the start until it has ended or was stopped.
  bool IsRunning() const;
  // Ends it where it waits; its locals are cleaned up. Whoever waits for it goes on with false.
  void Stop();
  std::shared_ptr<Completion> End() const;

 private:
  std::shared_ptr<Running> running_;
};

// The body of a routine before it is started or waited for.
class [[nodiscard]] Routine {
 public:
  struct promise_type {
    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    struct Last {
      bool await_ready() noexcept { return false; }
      // Hands over to the routine that this one is a part of.
      std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> self) noexcept;
      void await_resume() noexcept {}
    };
    Last final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }

    std::coroutine_handle<promise_type> outer;
    std::exception_ptr error;
  };
  using Handle = std::coroutine_handle<promise_type>;

  explicit Routine(Handle handle) : handle_(handle) {}
  Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
  Routine& operator=(Routine&&) = delete;
  ~Routine() {
    if (handle_) handle_.destroy();
  }

  bool await_ready() const noexcept { return !handle_ || handle_.done(); }
  Handle await_suspend(Handle outer) noexcept {
    handle_.promise().outer = outer;
    return handle_;
  }
  void await_resume() {
    if (handle_ && handle_.promise().error) std::rethrow_exception(handle_.promise().error);
  }

 private:
  friend class Running;
  Handle handle_;
};

// What a routine waits for; the scheduler tests it each frame.
struct Wait {
  enum class Kind { Frame, EndOfFrame, GameTime, RealTime, Condition, Completion } kind;
  double until = 0;
  std::function<bool()> condition;
  std::shared_ptr<engine::Completion> completion;

  bool await_ready() const noexcept {
    return kind == Kind::Completion && (!completion || completion->Done());
  }
  void await_suspend(std::coroutine_handle<> self);
  // True, or for a completion whether it succeeded.
  bool await_resume() const;
};

// Goes on in the next frame.
Wait NextFrame();
// Goes on after this frame has been drawn.
Wait EndOfFrame();
Wait Seconds(double gameTime);
Wait RealSeconds(double realTime);
// Tested once a frame, for the first time in the next one.
Wait Until(std::function<bool()> condition);
Wait Done(std::shared_ptr<Completion> completion);
inline Wait operator co_await(const RoutineHandle& handle) { return Done(handle.End()); }
inline Wait operator co_await(std::shared_ptr<Completion> completion) { return Done(std::move(completion)); }

// The scheduler of all routines; the main loop drives it.
struct Routines {
  static RoutineHandle Start(Component* owner, Routine routine);
  static void StopAll(const Component* owner);
  // Resumes what waits for frames, times and conditions, in the order of starting.
  static void Step();
  static void StepEndOfFrame();
};

}  // namespace engine
