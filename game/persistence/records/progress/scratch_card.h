/*
 * A small saved state: the reward step and whether play again was clicked, both starting unset.
 */
#pragma once
#include "engine/core/describe.h"

// Where the player stands with the scratch card's reward.
struct ScratchCardProgression {
  enum class ScratchCardRewardState { None, X_1, X_2, Play_Again, Next };
  ScratchCardRewardState scratchCardRewardState = ScratchCardRewardState::None;
  bool PlayAgainClicked = false;
};
using ScratchCardRewardState = ScratchCardProgression::ScratchCardRewardState;
// Repeats the enumerators by hand, so a new state belongs in both lists.
DESCRIBE_ENUM(ScratchCardRewardState, None, X_1, X_2, Play_Again, Next)
DESCRIBE(ScratchCardProgression, scratchCardRewardState, PlayAgainClicked)
