#pragma once
// The two saved records of this run. They exist from the start and hold their first values until they are loaded.
#include "game/persistence/records/game_data.h"
#include "game/persistence/records/player_state.h"

struct SavedRecords {
  static PlayerStateScriptObj& PlayerState();
  static GameDataScriptObj& GameData();
};
