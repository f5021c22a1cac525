/*
 * Unloads the given scene, then tells either the open hub or the home screen, the latter only if
 * the caller asks for it.
 */
#include "game/economy/prizes/free_rewards.h"

#include "engine/scene/scenes.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"

void LeaveFreeReward(const char* scene, bool tellHome) {
  LevelLoader::UnloadAdditive(scene);
  if (engine::Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT)) backInHub.Raise();
  else if (auto* home = OpenScreen<HomeScreen>(); home && tellHome) home->OnReturnedToHome();
}
