#pragma once
// What belongs to this installation: remotely tuned values, first-time flags and counters. It never leaves
// the device.
#include <climits>
#include <deque>

#include "game/persistence/records/base.h"
#include "game/persistence/records/progress/achievements.h"
#include "game/persistence/records/progress/fresh_arrivals.h"

// Its fields stand in game_data.fields: one list for the members, their first values and the JSON.
struct GameDataScriptObj : BaseScriptableObject {
  GameDataScriptObj() { fileName = "GameData"; }

#define FIELD(type, name, value) type name = value;
#define LIMITED(name, low, high) int name = 0;
#define PLAIN_ID(name) std::string name;
#include "game/persistence/records/game_data.fields"
#undef PLAIN_ID
#undef LIMITED
#undef FIELD
};
DESCRIBE_DECLARED(GameDataScriptObj)
