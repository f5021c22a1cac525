#pragma once
// Limits hold for what a file says as for what is assigned.

struct GameDataScriptObj;
struct PlayerStateScriptObj;

void BringIntoRange(GameDataScriptObj& record);
void BringIntoRange(PlayerStateScriptObj& record);

// A count as it was read, small enough for sums of several and not below 0.
int CountInRange(int count);
