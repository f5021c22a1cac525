/*
 * Each record is built on its first request, so static references elsewhere can bind to its
 * fields.
 */
#include "game/persistence/saved_records.h"

PlayerStateScriptObj& SavedRecords::PlayerState() {
  static PlayerStateScriptObj record;
  return record;
}

GameDataScriptObj& SavedRecords::GameData() {
  static GameDataScriptObj record;
  return record;
}
