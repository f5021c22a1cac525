#include "game/economy/prizes/free_rewards.h"

#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/mini_games/hub/mini_game_level_select.h"

void LeaveFreeReward(const char* scene, bool tellHome) {
  LevelLoader::UnloadAdditive(scene);
  if (MiniGameLevelSelect::Instance) MiniGameLevelSelect::ReportShownAgain();
  else if (auto* home = OpenScreen<HomeScreen>(); home && tellHome) home->OnReturnedToHome();
}
