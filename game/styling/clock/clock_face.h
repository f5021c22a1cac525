#pragma once
// What the clock of a versus level shows for so many seconds.
#include <fmt/format.h>

#include <algorithm>
#include <string>

// "02:30"
inline std::string ClockText(int seconds) {
  seconds = std::max(seconds, 0);
  return fmt::format("{:02}:{:02}", seconds / 60, seconds % 60);
}

struct ClockFace {
  static constexpr int kLastStage = 3;  // in which it blinks

  float fill = 0;  // the share of the level's time that is gone
  int stage = 0;

  static ClockFace At(int secondsLeft, int levelSeconds) {
    const float fill =
        levelSeconds > 0 ? std::clamp(static_cast<float>(levelSeconds - secondsLeft) / levelSeconds, 0.f, 1.f)
                         : 1;
    return {fill, fill <= 0.4f ? 0 : fill <= 0.6f ? 1 : fill <= 0.75f ? 2 : kLastStage};
  }
};
