#pragma once
// Time as the game sees it. All of it can be set in tests.
#include <cstdint>

namespace engine {

struct Time {
  // Seconds of game time since start; stands still while the scale is 0.
  static double Now();
  // Seconds of real time since start, as of this frame.
  static double RealNow();
  // Length of this frame in seconds, scaled and unscaled.
  static float Delta();
  static float RealDelta();
  // Speed of game time: 1 normal, 0 paused.
  static inline float scale = 1;
  // Length of a fixed step in seconds of game time.
  static inline float fixedDelta = 0.02f;
  // Frames since start.
  static std::int64_t Frame();

  // Begins a frame of this many real seconds. The main loop and the test harness call it.
  static void Advance(double seconds);
};

// The device's wall clock. Tests replace it.
struct WallClock {
  // Microseconds since 1970-01-01 UTC.
  static std::int64_t UtcMicroseconds();
  // Offset of local time from UTC at that moment, in seconds.
  static int OffsetSeconds(std::int64_t utcMicroseconds);

  // Fixes the clock at a moment and offset; it then moves only with Time::Advance.
  static void Set(std::int64_t utcMicroseconds, int offsetSeconds = 0);
};

}  // namespace engine
