#include "game/economy/prizes/free_rewards.h"

#include "game/analytics/events.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/sections/home_screen_manager.h"

void LeaveFreeReward(const char* scene, bool tellHome) {
  LevelLoader::UnloadAdditive(scene);
  if (engine::Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT))
    QorvFireBaseEvents::LogFreeRewardList(GameAction::shown, "minigame");
  else if (tellHome && Qorv::HomeScreenManager::Instance)
    Qorv::HomeScreenManager::Instance->OnReturnedToHome();
  RunState::OpenMiniGameFromHomeBanner = false;
}
