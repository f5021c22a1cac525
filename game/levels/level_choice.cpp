/*
 * Sets the shared state that describes the level to be played. Choose goes through PointAt, which
 * writes position, id and header, and then Cast, which draws the looks and, in a duel, the
 * opponent's scores. That order matters, because Cast reads the id that PointAt has set. MayStart
 * stands apart and changes none of it.
 */
#include "game/levels/level_choice.h"

#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

namespace {

// Returns a reference, so PointAt writes straight into the mode's own last level. Modes not named
// here share the single-player one.
int& LastLevelOf(GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return GameDatas::MultiPlayerEventID;
    case GameMode::SpecialEvents: return GameDatas::SpecialEventID;
    case GameMode::SpecialChallenge: return GameDatas::SpecialChallengeID;
    default: return GameDatas::SinglePlayerEventID;
  }
}

}  // namespace

void LevelChoice::Choose(int position) {
  Choose(position, GameDataManager::GetLevelOrder(CurrentLevel::mode, position));
}

void LevelChoice::Choose(int position, int levelId) {
  PointAt(position, levelId);
  Cast();
}

void LevelChoice::PointAt(int position, int levelId) {
  const GameMode mode = CurrentLevel::mode;
  CurrentLevel::position = position;
  LastLevelOf(mode) = CurrentLevel::id = levelId;
  GameDatas::AssignEventHeaderSprite(levelId, mode);
}

void LevelChoice::Cast() {
  const std::string model = QorvPlayerState::GetModelId();
  GameDataManager::GetRandomSkintoneAndInner(model);
  GameDataManager::GetRandomGroom(model);
  if (LevelRules::isMultiPlayerGameplay()) Qorv::GameManager::InitBotBestScores(CurrentLevel::id);
}

void LevelChoice::SetSource(const std::string& source) { RunState::LEVELSTARTSOURCE = source; }

bool LevelChoice::MayStart(int position) {
  // With GracePlay at 5, positions 0 to 4 start without the network being asked at all; from 5 on
  // it must be available.
  if (position < Saved::GracePlay || NetworkChecks::NetworkAvailable(false)) return true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  return false;
}
