#pragma once
// A screen that leads home may ask the home screen to go on to a list of levels.
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"

// After this it opens none of the regular modes by itself.
inline void ForgetOpenRequests() {
  using Qorv::GameManager;
  GameManager::doOpenStyleDiary = GameManager::doOpenStyleEvent = false;
  GameManager::doOpenVoting = GameManager::doOpenWinner = false;
  RunState::clickedOnStyleEvent = RunState::clickedOnStyleDiary = false;
}
