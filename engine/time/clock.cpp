/*
 * Holds the times of the current frame, which change in Advance alone, so all readers within a
 * frame see the same values. The wall clock asks the system at each call until Set fixes it; from
 * then on it too moves with Advance.
 */
#include "engine/time/clock.h"

#include <chrono>
#include <ctime>
#include <optional>

namespace engine {

namespace {
struct State {
  double now = 0, realNow = 0;
  float delta = 0, realDelta = 0;
  std::int64_t frame = 0;
  std::optional<std::int64_t> wall;  // set by tests
  int offset = 0;
} state;
}  // namespace

double Time::Now() { return state.now; }
double Time::RealNow() { return state.realNow; }
float Time::Delta() { return state.delta; }
float Time::RealDelta() { return state.realDelta; }
std::int64_t Time::Frame() { return state.frame; }

void Time::Advance(double seconds) {
  ++state.frame;
  state.realDelta = static_cast<float>(seconds);
  state.delta = static_cast<float>(seconds * scale);
  state.realNow += seconds;
  state.now += seconds * scale;
  // Uses the unscaled seconds: a frame of 0.5 adds 500000 microseconds even while the game is
  // paused.
  if (state.wall) *state.wall += static_cast<std::int64_t>(seconds * 1e6);
}

std::int64_t WallClock::UtcMicroseconds() {
  if (state.wall) return *state.wall;
  using namespace std::chrono;
  return duration_cast<microseconds>(system_clock::now().time_since_epoch()).count();
}

int WallClock::OffsetSeconds(std::int64_t utcMicroseconds) {
  // A fixed clock has one offset for all moments, without daylight saving.
  if (state.wall) return state.offset;
  std::time_t seconds = utcMicroseconds / 1'000'000;
  std::tm local{};
  localtime_r(&seconds, &local);
  return static_cast<int>(local.tm_gmtoff);
}

void WallClock::Set(std::int64_t utcMicroseconds, int offsetSeconds) {
  state.wall = utcMicroseconds;
  state.offset = offsetSeconds;
}

}  // namespace engine
