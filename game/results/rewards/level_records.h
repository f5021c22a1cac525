#pragma once
// What the end of a level leaves in the player's records and in the reports. Nothing here saves.
#include "game/results/rewards/level_reward.h"

// Of the level that has just ended.
LevelOutcome CurrentOutcome();
// Lets the reward of a submitted look wait in the saved records until the result pays it. If the game ends before,
// its next start does.
void PromiseReward(const LevelOutcome& outcome);
// For the result. The reward of a level that has ended without a look waits from now on.
LevelReward PromisedReward(const LevelOutcome& outcome);

// Counters, totals and achievements of its mode.
void RecordLevel(const LevelOutcome& outcome);
// The submitted look, with all that it was made of.
void ReportLevel(const LevelOutcome& outcome, const LevelReward& reward);
