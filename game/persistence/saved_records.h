#pragma once
// The two saved records of this run. They exist from the start and hold their first values
// until they are loaded.
#include "game/persistence/records/game_data.h"
#include "game/persistence/records/player_state.h"

struct SavedRecords {
  static PlayerStateScriptObj& PlayerState();
  static GameDataScriptObj& GameData();

  // The field that a member pointer names, in the record that has it.
  template <auto field>
  static auto& Field() {
    return Of(field);
  }

 private:
  template <class Type>
  static Type& Of(Type PlayerStateScriptObj::*field) {
    return PlayerState().*field;
  }
  template <class Type>
  static Type& Of(Type GameDataScriptObj::*field) {
    return GameData().*field;
  }
};
