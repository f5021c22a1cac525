#pragma once
// The saved progress of the player. It travels to other devices through the cloud.
#include <climits>
#include <deque>
#include <memory>

#include "game/gamedata/items/progression.h"
#include "game/persistence/records/base.h"
#include "game/persistence/records/progress/achievements.h"
#include "game/persistence/records/progress/catalogues.h"
#include "game/persistence/records/progress/designs.h"
#include "game/persistence/records/progress/fresh_arrivals.h"
#include "game/persistence/records/progress/scratch_card.h"
#include "game/persistence/records/progress/special_challenges.h"
#include "game/persistence/records/progress/special_events.h"
#include "game/persistence/records/progress/spin_wheel.h"
#include "game/persistence/records/progress/spot_the_difference.h"
#include "game/persistence/records/progress/surprise.h"

// Its fields stand in player_state.fields: one list for the members, their first values and the JSON.
struct PlayerStateScriptObj : BaseScriptableObject {
  PlayerStateScriptObj() { fileName = "PlayerState"; }

#define FIELD(type, name, value) type name = value;
#define AMOUNT(name, value) int name = value;
#define LEGACY FIELD
#define TWIN FIELD
#include "game/persistence/records/player_state.fields"
#undef TWIN
#undef LEGACY
#undef AMOUNT
#undef FIELD
};
DESCRIBE_DECLARED(PlayerStateScriptObj)
