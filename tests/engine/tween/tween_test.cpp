/*
 * Drives easings, curves, tweens, paths and sequences by stepping time by hand. Frame advances the
 * world and ends the frame, and X reads the value that is usually being moved. Callbacks made by
 * Say add words to the shared story, which Told returns and empties, so a check sees only what
 * happened since the previous one. A test has to collect its words, or the next one finds them.
 */
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/tween/objects.h"
#include "engine/tween/path.h"
#include "engine/tween/sequence.h"

using namespace engine;

namespace {

std::string story;
std::string Told() { return std::exchange(story, ""); }
auto Say(std::string word) {
  return [word] { story += word + " "; };
}
void Frame(double seconds) {
  World::Step(seconds);
  World::EndFrame();
}
float X(const Object* object) { return object->LocalPosition().x; }
Tween Linear(Object* object, float to, float seconds) {
  return tween::MoveX(object, to, seconds).Ease(Ease::Linear);
}

TEST(Ease, AllBeginAndEndAndHaveTheirShape) {
  for (int number = 0; number <= 31; ++number) {
    EXPECT_NEAR(EaseAt(static_cast<Ease>(number), 0), 0, 1e-4) << number;
    EXPECT_NEAR(EaseAt(static_cast<Ease>(number), 1), 1, 1e-4) << number;
  }
  struct Case {
    Ease ease;
    float at, value;
  };
  // Unset behaves like a quadratic way out: 1 - 0.5 * 0.5 = 0.75. OutBounce first touches the end
  // at 1 / 2.75.
  for (auto [ease, at, value] : {Case{Ease::Unset, 0.5f, 0.75f}, Case{Ease::InQuad, 0.5f, 0.25f},
                                 Case{Ease::InOutCubic, 0.25f, 0.0625f}, Case{Ease::OutSine, 0.5f, 0.70711f},
                                 Case{Ease::InBack, 0.5f, -0.0877f}, Case{Ease::OutBack, 0.5f, 1.0877f},
                                 Case{Ease::OutBounce, 1 / 2.75f, 1}, Case{Ease::OutElastic, 0.3f, 0.875f},
                                 Case{Ease::InExpo, 0.5f, 0.03125f}, Case{Ease::OutCirc, 0.5f, 0.86603f}})
    EXPECT_NEAR(EaseAt(ease, at), value, 1e-3) << NameOf(ease);
  // The number itself matters here, so a value inserted before OutBounce breaks this check.
  EXPECT_EQ(static_cast<int>(Ease::OutBounce), 30);
}

TEST(Curve, PassesItsPointsAndNeverOvershoots) {
  Curve curve;
  ASSERT_TRUE(TypeOf<Curve>().parse(&curve, "0 0, 0.5 1.2, 1 1"));
  EXPECT_FLOAT_EQ(curve.At(0.5f), 1.2f);
  // Beyond its last point the curve keeps the last value.
  EXPECT_FLOAT_EQ(curve.At(2), 1);
  for (float t = 0; t < 1; t += 0.01f) EXPECT_LE(curve.At(t), 1.2f);
  // Two points at the same time are refused.
  EXPECT_FALSE(TypeOf<Curve>().parse(&curve, "0 0, 0 1"));
}

TEST(Tween, RunsFromItsPresentValueAndCompletesOnce) {
  Object* object = Object::Make("object");
  Linear(object, 10, 1).OnComplete(Say("done"));
  Frame(0.25);
  EXPECT_FLOAT_EQ(X(object), 2.5f);
  // This step goes far past the end, where the value must stop at 10. The next one shows that
  // "done" is not told twice.
  Frame(2);
  Frame(1);
  EXPECT_FLOAT_EQ(X(object), 10);
  EXPECT_EQ(Told(), "done ");
  EXPECT_TRUE(Tweens::Playing().empty());
}

TEST(Tween, DelayReadsTheStartLate) {
  Object* object = Object::Make("object");
  Linear(object, 10, 1).Delay(1).OnStart(Say("start"));
  // Moved during the delay, so the tween must start from 6, not 0. After 1.5 seconds it is half
  // way from 6 to 10, at 8.
  object->SetLocalPosition({6, 0, 0});
  Frame(0.5);
  EXPECT_EQ(Told(), "");
  Frame(1);
  EXPECT_EQ(Told(), "start ");
  EXPECT_FLOAT_EQ(X(object), 8);
}

TEST(Tween, NoTimeAppliesAtOnceAndStillCompletes) {
  Object* object = Object::Make("object");
  tween::MoveX(object, 3, 0).OnComplete(Say("done"));
  EXPECT_FLOAT_EQ(X(object), 3);
  // A delay holds back even a tween without length: y is still 0 now and becomes 3 only after the
  // second has passed.
  tween::MoveY(object, 3, 0).Delay(1);
  EXPECT_FLOAT_EQ(object->LocalPosition().y, 0);
  Frame(0.01);
  EXPECT_EQ(Told(), "done ");
  Frame(1);
  EXPECT_FLOAT_EQ(object->LocalPosition().y, 3);
}

TEST(Tween, LoopsInTheirThreeWays) {
  struct Case {
    Loop mode;
    float during, end;
  };
  // At 1.25 seconds the second round is a quarter done: Restart is again at 2.5, BackAndForth is
  // returning from 10 at 7.5, and Incremental goes on from 10 to 12.5. The last round also counts
  // as a loop, hence two of them before "done".
  for (auto [mode, during, end] : {Case{Loop::Restart, 2.5f, 10}, Case{Loop::BackAndForth, 7.5f, 0},
                                   Case{Loop::Incremental, 12.5f, 20}}) {
    Object* object = Object::Make("object");
    Linear(object, 10, 1).Loops(2, mode).OnLoop(Say("loop")).OnComplete(Say("done"));
    Frame(1.25);
    EXPECT_FLOAT_EQ(X(object), during) << NameOf(mode);
    Frame(1);
    EXPECT_FLOAT_EQ(X(object), end) << NameOf(mode);
    EXPECT_EQ(Told(), "loop loop done ");
  }
}

TEST(Tween, EndsSilentlyWithItsTargetOrOwner) {
  Ref<Object> target = Object::Make("target"), owner = Object::Make("owner"), other = Object::Make("other");
  tween::Scale(target.Get(), 2, 1).OnComplete(Say("target"));
  Linear(other.Get(), 1, 1).Owner(owner.Get()).OnComplete(Say("owner"));
  target->DestroyNow();
  owner->DestroyNow();
  Frame(2);
  EXPECT_EQ(Told(), "");
  // The moved object is still alive, but its tween ended with the owner before the first step.
  EXPECT_FLOAT_EQ(X(other.Get()), 0);
}

TEST(Tween, KilledOnesCallNothingUnlessTheyJumpToTheEnd) {
  Object* root = Object::Make("root");
  Object* child = Object::Make("child", root);
  Linear(child, 10, 1).OnComplete(Say("move"));
  tween::Scale(child, 2, 1).Id("pulse").OnComplete(Say("scale"));
  tween::After(root, 1, Say("timer")).Id("pulse");
  // The scaling and the timer share the id, so two are killed, without their callbacks.
  EXPECT_EQ(Tweens::KillId("pulse"), 2);
  EXPECT_EQ(Told(), "");
  // With true the remaining tween jumps to its end and calls back at once, before any frame.
  EXPECT_EQ(Tweens::KillBelow(root, true), 1);
  EXPECT_EQ(Told(), "move ");
  EXPECT_FLOAT_EQ(X(child), 10);
  Frame(2);
  EXPECT_EQ(Told(), "");
}

TEST(Tween, RealTimeGoesOnWhileTheGameIsPaused) {
  Object* object = Object::Make("object");
  Time::scale = 0;
  Linear(object, 10, 1);
  tween::Every(object, 0.5f, Say("tick")).RealTime().Id(7);
  Frame(1);
  EXPECT_FLOAT_EQ(X(object), 0);
  EXPECT_EQ(Told(), "tick tick ");
  // The repeating timer is still alive after its two ticks, so the id finds one to kill.
  EXPECT_EQ(Tweens::KillId(7), 1);
}

TEST(Tween, AFailingStepEndsOnlyItself) {
  Object* object = Object::Make("object");
  // This step throws in the same frame in which the other tween runs. Only the thrower may vanish,
  // leaving one playing.
  Tween::To(nullptr, 0.0f, 1.0f, 1, [](float) { throw std::runtime_error("broken"); });
  Linear(object, 10, 1);
  Frame(0.5);
  EXPECT_FLOAT_EQ(X(object), 5);
  EXPECT_EQ(Tweens::Playing().size(), 1u);
}

TEST(Tween, PunchAndShakeComeBack) {
  Object* object = Object::Make("object");
  tween::PunchScale(object, {0.5f, 0.5f, 0}, 1);
  tween::ShakePosition(object, {3, 3, 0}, 1);
  Frame(0.02);
  EXPECT_GT(object->LocalScale().x, 1.1f);
  Frame(1);
  // Compared exactly, so both must put back the starting values and not merely come near them.
  EXPECT_EQ(object->LocalScale(), glm::vec3(1));
  EXPECT_EQ(object->LocalPosition(), glm::vec3(0));
}

TEST(Tween, PathTouchesItsPointsAtAnEvenSpeed) {
  // The gaps are 1 and 9 long. At an even speed half the time is half the length, near 5, and not
  // the middle point at 1.
  SmoothPath path({{0, 0, 0}, {1, 0, 0}, {10, 0, 0}});
  EXPECT_NEAR(path.At(0.5f).x, 5, 0.2f);
  EXPECT_FLOAT_EQ(path.At(1).x, 10);
  Object* object = Object::Make("object");
  tween::MovePath(object, {{5, 5, 0}, {10, 0, 0}}, 1);
  Frame(1.1);
  EXPECT_EQ(object->LocalPosition(), glm::vec3(10, 0, 0));
}

TEST(Sequence, PlaysItsPartsInTheirPlaces) {
  Object* object = Object::Make("object");
  Sequence sequence(object);
  sequence.Append(Linear(object, 10, 1).OnComplete(Say("first")))
      .Join(tween::ScaleX(object, 2, 0.5f).OnComplete(Say("joined")))
      .Interval(1)
      .Call(Say("call"))
      .Append(Linear(object, 20, 1))
      .Insert(0.75f, Say("inserted"))
      .OnComplete(Say("end"));
  // The move takes 0 to 1 and the joined scaling starts with it. The interval lasts until 2, where
  // the call sits, and the second move ends at 3. What is inserted at 0.75 adds no length.
  EXPECT_FLOAT_EQ(sequence.Length(), 3);
  Frame(0.5);
  EXPECT_FLOAT_EQ(X(object), 5);
  EXPECT_EQ(Told(), "joined ");
  Frame(1);
  // Both fell due within one frame, and "first" is told before "inserted" although its time, 1, is
  // later than 0.75.
  EXPECT_EQ(Told(), "first inserted ");
  Frame(1);
  EXPECT_FLOAT_EQ(X(object), 15);
  Frame(1);
  EXPECT_EQ(Told(), "call end ");
}

TEST(Sequence, RepeatsFromTheSameStart) {
  Object* object = Object::Make("heart");
  Sequence(object)
      .Append(Linear(object, 2, 1))
      .Append(Linear(object, 0, 1).OnComplete(Say("beat")))
      .Endless();
  // One round lasts 2 seconds. After 1.5 the second part is half way from 2 back to 0, and the
  // last half second closes the round, so each pass must look the same.
  for (int i = 0; i < 3; ++i) {
    Frame(1.5);
    EXPECT_FLOAT_EQ(X(object), 1) << i;
    Frame(0.5);
  }
  EXPECT_EQ(Told(), "beat beat beat ");
}

class Host : public Component {};

TEST(Tween, RoutinesWaitForIt) {
  Host* host = Object::Make("host")->Add<Host>();
  Tween killed = tween::MoveX(host->GetObject(), 1, 5);
  // The lambda captures nothing and takes parameters instead. Parameters are copied into the
  // coroutine's frame, while captures would die with this temporary lambda at the first
  // suspension.
  host->StartRoutine([](Object* object, Tween killed) -> Routine {
    // Waiting yields true for a tween that completed and false for one that was killed.
    story += (co_await tween::MoveY(object, 1, 0.5f)) ? "moved " : "?";
    story += (co_await killed) ? "?" : "killed ";
  }(host->GetObject(), killed));
  Frame(1);
  EXPECT_EQ(Told(), "moved ");
  killed.Kill();
  // No frame has run since Kill, so the kill itself must resume the routine.
  EXPECT_EQ(Told(), "killed ");
}

}  // namespace
