/*
 * The same shape as the scratch card's state, but with types of its own, so the two are kept
 * apart.
 */
#pragma once
#include "engine/core/describe.h"

// Where the player stands with the spin wheel's reward.
struct SpinWheelProgression {
  enum class SpinWheelRewardState { None, X_1, X_2, Play_Again, Next };
  SpinWheelRewardState spinWheelRewardState = SpinWheelRewardState::None;
  bool PlayAgainClicked = false;
};
using SpinWheelRewardState = SpinWheelProgression::SpinWheelRewardState;
// A new state belongs here as well as in the enum.
DESCRIBE_ENUM(SpinWheelRewardState, None, X_1, X_2, Play_Again, Next)
DESCRIBE(SpinWheelProgression, spinWheelRewardState, PlayAgainClicked)
