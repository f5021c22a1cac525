#pragma once
// The saved progress of the player. It travels to other devices through the cloud.
#include <climits>
#include <deque>
#include <memory>

#include "game/BoutiqueGameplay/MYD/progression.h"
#include "game/CatalogSystem/progression.h"
#include "game/FreshArrivalSystem/progression.h"
#include "game/MiniGames/ScratchCardGame/progression.h"
#include "game/MiniGames/SpinWheel/progression.h"
#include "game/SpecialChallenge/progression.h"
#include "game/SpecialEvents/progression.h"
#include "game/SpotTheDifference/progression.h"
#include "game/economy/RewardSystem/surprise_progress.h"
#include "game/gamedata/items/progression.h"
#include "game/persistence/records/base.h"
#include "game/services/Achievements/save_data.h"

// Its fields stand in player_state.fields: one list for the members, their first values and the JSON.
struct PlayerStateScriptObj : BaseScriptableObject {
  PlayerStateScriptObj() { fileName = "PlayerState"; }

#define FIELD(type, name, value) type name = value;
#define LIMITED(name, low, high) int name = 0;
#define AMOUNT(name, value) int name = value;
#define LEGACY FIELD
#define TWIN FIELD
#include "game/persistence/records/player_state.fields"
#undef TWIN
#undef LEGACY
#undef AMOUNT
#undef LIMITED
#undef FIELD
};
DESCRIBE_DECLARED(PlayerStateScriptObj)
