/*
 * Decides which places in a mode's order can be played, and marks early ones as done. Places
 * become level ids through GameDataManager, and results come from QorvPlayerState. For the diary,
 * the counter in Saved links both methods: PassOver raises LevelsPlayed, and IsOpen opens places
 * up to it.
 */
#include "game/gamedata/levels/level_access.h"

#include <utility>

#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"

using MyGame::EventCategory;

bool LevelAccess::IsOpen(GameMode mode, int position) {
  if (mode == GameMode::Multiplayer) return StyleEventAccess::IsOpenNow(position);
  // With LevelsPlayed at 4, places 0 to 4 are open. Beyond both limits, a diary score above 0
  // still opens a place.
  if (position <= Saved::LevelsPlayed || position < Saved::DefaultLevelsUnlocked) return true;
  const int id = GameDataManager::GetLevelOrder(mode, position);
  const auto look = QorvPlayerState::GetEventInfo(EventCategory::StyleDiary, id, true);
  return look && look->score > 0;
}

void LevelAccess::PassOver(GameMode mode, int position) {
  const bool isVersus = mode == GameMode::Multiplayer;
  if (!isVersus && mode != GameMode::SinglePlayer) return;
  const int openFromStart = isVersus ? Saved::Default_MP_LevelsUnlocked : Saved::DefaultLevelsUnlocked;
  // If 3 are open from the start, places 0 and 1 go on and place 2 returns here.
  if (position >= openFromStart - 1) return;
  const int id = GameDataManager::GetLevelOrder(mode, position);
  const auto looks = isVersus ? EventCategory::OnlineContest : EventCategory::StyleDiary;
  const auto look = QorvPlayerState::GetEventInfo(looks, id, false);
  if (look->isCracked) return;
  look->levelComplete(0);
  if (isVersus) Saved::MultiPlayerLevelsPlayed = Saved::MultiPlayerLevelsPlayed + 1;
  else Saved::LevelsPlayed = Saved::LevelsPlayed + 1;
}
