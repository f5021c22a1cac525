/*
 * Starts coroutines on a host object and checks, through story, when they run, wait, stop and
 * clean up. A routine runs inside StartRoutine up to its first wait, and World::Step or
 * World::EndFrame carries it on. The Host matters as the owner: hiding it, destroying it or
 * stopping its routines ends them.
 */
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

using namespace engine;

namespace {

std::string story;
std::string Told() { return std::exchange(story, ""); }
void Frame(double seconds = 0.1) {
  World::Step(seconds);
  World::EndFrame();
}

// Writes its word when the routine's local variables are destroyed, whether the routine came to
// its end or was stopped.
struct CleanUp {
  const char* word;
  ~CleanUp() { story += word; }
};

class Host : public Component {};

Host* MakeHost() { return Object::Make("host")->Add<Host>(); }

Routine Part() {
  story += "part ";
  co_await NextFrame();
  story += "part2 ";
}

Routine Whole() {
  story += "begin ";
  co_await Part();
  story += "end ";
}

TEST(Routine, RunsAtOnceAndPartsGoOnWithoutALostFrame) {
  RoutineHandle handle = MakeHost()->StartRoutine(Whole());
  EXPECT_EQ(Told(), "begin part ");
  Frame();
  // The end of the part carries on the whole in the same frame.
  EXPECT_EQ(Told(), "part2 end ");
  EXPECT_FALSE(handle.IsRunning());
}

// The word is taken by value, since the routine still needs it after the caller's temporary is
// gone.
Routine Timed(double seconds, std::string word) {
  CleanUp cleanUp{"cleaned "};
  co_await Seconds(seconds);
  story += word;
}

// Waiting for a handle gives true if the other routine ran to its end, and false if it was stopped
// or failed.
Routine Waiter(RoutineHandle other) { story += (co_await other) ? "finished " : "stopped "; }

TEST(Routine, StoppedOneCleansUpAndItsWaiterGoesOn) {
  Host* host = MakeHost();
  RoutineHandle timed = host->StartRoutine(Timed(1, "never "));
  host->StartRoutine(Waiter(timed));
  timed.Stop();
  // Stopping does both at once, without a frame: first the clean-up, then the waiter.
  EXPECT_EQ(Told(), "cleaned stopped ");
  host->StartRoutine(Waiter(host->StartRoutine(Timed(0.15, "done "))));
  Frame();
  // 0.1 of the 0.15 seconds have passed; the second frame reaches 0.2.
  EXPECT_EQ(Told(), "");
  Frame();
  EXPECT_EQ(Told(), "done cleaned finished ");
}

TEST(Routine, ThoseThatEndTogetherDoNotHearOfEachOther) {
  Host *host = MakeHost(), *other = MakeHost();
  host->StartRoutine(Waiter(host->StartRoutine(Timed(1, "never "))));
  host->StopRoutines();
  // The waiter was stopped in the same go, so it must not wake and tell "stopped ".
  EXPECT_EQ(Told(), "cleaned ");
  other->StartRoutine(Waiter(host->StartRoutine(Timed(1, "never "))));
  World::Quit();
  EXPECT_EQ(Told(), "cleaned ");
}

Routine HideMe(Host* host) {
  host->GetObject()->SetActive(false);
  story += "still here ";
  co_await NextFrame();
  story += "never ";
}

TEST(Routine, MayHideItsOwnObjectAndRunsToItsNextWait) {
  Host* host = MakeHost();
  host->StartRoutine(HideMe(host));
  // Showing the object again does not bring the stopped routine back.
  host->GetObject()->SetActive(true);
  Frame();
  EXPECT_EQ(Told(), "still here ");
}

struct Hides {
  Object* object;
  ~Hides() { object->SetActive(false); }
};

Routine HidesAtItsEnd(Host* host) {
  CleanUp cleanUp{"cleaned "};
  // Destroyed before cleanUp, as locals go in reverse order. It hides the host while the routine
  // is being torn down, and that must not tear it down a second time.
  Hides hides{host->GetObject()};
  co_await NextFrame();
}

TEST(Routine, CleanUpMayHideItsOwnObject) {
  Host* host = MakeHost();
  host->StartRoutine(HidesAtItsEnd(host)).Stop();
  EXPECT_EQ(Told(), "cleaned ");
  EXPECT_FALSE(host->GetObject()->IsActive());
}

Routine DestroyMe(Host* host) {
  host->GetObject()->DestroyNow();
  story += "still here ";
  co_await EndOfFrame();
  story += "never ";
}

TEST(Routine, MayDestroyItsOwnObject) {
  Host* host = MakeHost();
  host->StartRoutine(DestroyMe(host));
  Frame();
  EXPECT_EQ(Told(), "still here ");
}

Routine Fails() {
  co_await NextFrame();
  throw std::runtime_error("broken");
}

TEST(Routine, AnErrorEndsOnlyThatOne) {
  Host* host = MakeHost();
  host->StartRoutine(Waiter(host->StartRoutine(Fails())));
  host->StartRoutine(Timed(0.1, "other "));
  Frame();
  // The failed routine counts as stopped for its waiter, and the other one on the same host goes
  // on.
  EXPECT_EQ(Told(), "stopped other cleaned ");
}

TEST(Routine, GameTimeStandsStillWhilePausedAndRealTimeDoesNot) {
  Host* host = MakeHost();
  Time::scale = 0;
  host->StartRoutine(Timed(0.1, "game "));
  // The lambda captures nothing, so it may vanish right after the call while its routine waits.
  host->StartRoutine([]() -> Routine {
    co_await RealSeconds(0.1);
    story += "real ";
  }());
  Frame();
  EXPECT_EQ(Told(), "real ");
  // The scale is global, so it has to be set back for what follows.
  Time::scale = 1;
  Frame();
  EXPECT_EQ(Told(), "game cleaned ");
}

}  // namespace

// Some compilers destroy what is made inside the expression of a co_await twice; see CMakeLists.txt.
TEST(Routines, WhatAWaitHasCapturedIsGivenBackOnce) {
  const auto shared = std::make_shared<int>(0);
  // With shared itself these make five owners. A capture given back twice would lower the count to
  // four, and the spare owners keep the number alive meanwhile.
  const std::vector<std::shared_ptr<int>> others(4, shared);
  MakeHost()->StartRoutine([](const std::shared_ptr<int>& flag) -> Routine {
    // Captured by value, so the waiting condition is an owner too until the wait is over.
    co_await Until([flag] { return *flag == 1; });
  }(shared));
  Frame();
  *shared = 1;
  Frame();
  EXPECT_EQ(shared.use_count(), 5);
}
