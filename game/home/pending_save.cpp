/*
 * Supplies an empty, weak SavePlayerData that yields to an ordinary definition at link time.
 */
#include "game/gamedata/tables/game_data_manager.h"

[[gnu::weak]] void GameDataManager::SavePlayerData(bool) {}
