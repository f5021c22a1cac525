#include "game/home/sections/free_rewards_patch.h"

#include "game/analytics/events.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"

COMPONENT(FreeRewardsPatch, (m_badge), (OnClickMiniGameButton))

void FreeRewardsPatch::OnClickMiniGameButton() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  QorvFireBaseEvents::MinigamePopupSource = GameScreen::home_thumbnail;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT);
}
