#pragma once
// Values that move over time.
// Ready-made movements are in objects.h, interface.h and scene.h beside this file:
//
//   tween::Scale(panel, 1, 0.3f).Ease(Ease::OutBack).OnComplete([this] { Opened(); });
//   Tween::To(label, 0, coins, 1, [label](int shown) { label->SetText(std::to_string(shown)); });
//   co_await tween::Fade(group, 0, 0.2f).Delay(0.5f);
//
// A tween begins by itself, belongs to its target and ends silently when that is destroyed.
#include <cmath>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <variant>

#include "engine/core/ref.h"
#include "engine/core/values.h"
#include "engine/object/routine.h"
#include "engine/tween/ease.h"

namespace engine {

class Object;
struct TweenState;

enum class Loop {
  Restart,       // from the start again
  BackAndForth,  // each second one runs backwards
  Incremental    // goes on from where the last one ended, by the same amount
};
DESCRIBE_ENUM(Loop, Restart, BackAndForth, Incremental)

// A text or a number that several tweens and timers may share; by it they are ended together.
using TweenId = std::variant<std::monostate, std::int64_t, std::string>;

// The value between two others; progress may leave 0 to 1.
template <class T>
T Blend(const T& from, const T& to, float progress) {
  if constexpr (std::is_integral_v<T>)
    return static_cast<T>(std::lround(from + (to - from) * static_cast<double>(progress)));
  else return from + (to - from) * progress;
}
inline Color Blend(const Color& from, const Color& to, float progress) {
  auto part = [progress](float a, float b) { return a + (b - a) * progress; };
  return {part(from.r, to.r), part(from.g, to.g), part(from.b, to.b), part(from.a, to.a)};
}

// What a tween changes.
struct TweenTrack {
  virtual ~TweenTrack() = default;
  // Reads the value from which it starts.
  virtual void Begin() {}
  // Shows the state at a progress: 0 the start, 1 the end.
  virtual void Show(float progress) = 0;
};

// A started tween. Copies stand for the same one; keeping none does not stop it.
class Tween {
 public:
  Tween() = default;

  // Moves a value in so many seconds: `from` is a value, or a function that reads it when the movement
  // starts. 0 seconds: the end value is there at once. The target may be null for what belongs to nobody.
  template <class From, class Value, class Set>
  static Tween To(Referable* target, From from, Value to, float seconds, Set set);
  static Tween Start(Referable* target, float seconds, std::unique_ptr<TweenTrack> track);

  // --- Options, set right where the tween is started ---
  Tween& Ease(engine::Ease ease);  // OutQuad unless set
  Tween& Ease(Curve curve);
  // With a delay the start value is read when it is over.
  Tween& Delay(float seconds);
  Tween& Loops(int count, Loop mode = Loop::Restart);
  Tween& Endless(Loop mode = Loop::Restart) { return Loops(-1, mode); }
  // Runs on while game time is paused.
  Tween& RealTime(bool real = true);
  Tween& Id(TweenId id);
  // Ends silently with this one too.
  Tween& Owner(Referable* owner);
  Tween& OnStart(std::function<void()> call);     // when the delay is over
  Tween& OnLoop(std::function<void()> call);      // at the end of each loop
  Tween& OnComplete(std::function<void()> call);  // not when it is killed

  // --- Control ---
  // Ends it where it stands, and nothing is called; or first jumps to the end as if the time had passed.
  void Kill(bool jumpToEnd = false);
  void Pause();
  void Resume();
  // Neither complete nor killed.
  bool IsActive() const;
  bool IsPaused() const;
  // Seconds with delay and loops; endless ones have infinity.
  float Length() const;
  float Elapsed() const;
  Referable* Target() const;
  const TweenId& GetId() const;
  // Ends with the tween: true when it was completed.
  std::shared_ptr<Completion> End() const;

 protected:
  friend class Sequence;
  friend struct Tweens;
  explicit Tween(std::shared_ptr<TweenState> state) : state_(std::move(state)) {}
  std::shared_ptr<TweenState> state_;
};

inline Wait operator co_await(const Tween& tween) { return Done(tween.End()); }

// All tweens and timers at once. What ends them answers how many there were.
struct Tweens {
  // Of an object and its components, or of one component alone.
  static int Kill(const Referable* target, bool jumpToEnd = false);
  static int KillId(const TweenId& id, bool jumpToEnd = false);
  // Of an object and everything below it.
  static int KillBelow(const Object* root, bool jumpToEnd = false);

  static std::vector<Tween> Playing();
  static std::vector<Tween> Paused();
  static bool IsPlaying(const Referable* target);

 private:
  static int KillWhere(const std::function<bool(const TweenState&)>& matches, bool jumpToEnd);
};

namespace tween {
// Calls once after so many seconds, or again and again.
// Timers are tweens: they have ids and can run in real time.
Tween After(Referable* owner, float seconds, std::function<void()> call);
Tween Every(Referable* owner, float seconds, std::function<void()> call);
}  // namespace tween

template <class From, class Value, class Set>
Tween Tween::To(Referable* target, From from, Value to, float seconds, Set set) {
  if constexpr (std::is_invocable_v<From>) {
    using Kept = std::remove_cvref_t<std::invoke_result_t<From>>;
    struct Track : TweenTrack {
      Track(From read, Kept to, Set set) : read(std::move(read)), to(to), set(std::move(set)) {}
      void Begin() override { from = read(); }
      void Show(float progress) override { set(progress == 1 ? to : Blend(from, to, progress)); }
      From read;
      Kept from{}, to;
      Set set;
    };
    return Start(target, seconds,
                 std::make_unique<Track>(std::move(from), static_cast<Kept>(to), std::move(set)));
  } else {
    return To(
        target, [from] { return static_cast<Value>(from); }, to, seconds, std::move(set));
  }
}

}  // namespace engine
