// The running level, and the way into it.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/analytics/context.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/trace_logger.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"

namespace Qorv {

// Positions count from 0 and level numbers from 1, so position 4 is level 5. MakeYourDress goes by
// the level's id as it is.
int GameManager::GetCurrentLevel() {
  return CurrentLevel::mode == GameMode::MakeYourDress ? CurrentLevel::id : CurrentLevel::position + 1;
}

// A special challenge counts as single player here even if it is a versus one; GetScoring makes
// that distinction itself.
bool GameManager::IsSinglePlayer() { return CurrentLevel::mode != GameMode::Multiplayer; }

// Ends in one of three ways: the storage notice, the download scene, or the routine that prepares
// the level. That routine has no default in Owners, so its owner must have set it before a level
// starts.
void GameManager::StartLevel() {
  constexpr int kNeeded = 20;  // MB
  if (engine::Device::FreeStorage() < kNeeded) {
    QorvFireBaseEvents::TriggerDiskSpaceFullEvent("background", "shown");
    GameDatas::ShowStorageFull();
    return;
  }
  // The order is looked up from 0 and the content by number, hence the 1 taken off here and the 1
  // added below. At position 4 the number is 5, the order is asked for 4, and hasContent gets the
  // result plus 1.
  int level = GameDataManager::GetLevelOrder(CurrentLevel::mode, GetCurrentLevel() - 1);
  if (!Ask().hasContent(level + 1, CurrentLevel::mode)) {
    engine::LogInfo("[Qorv.GameManager:] HAVE TO DOWNLOAD.....");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  } else {
    // On the manager, since the scene that asked for the level is left on the way.
    Instance().StartRoutine(Ask().prepareLevel());
  }
}

// Clears what a level leaves behind in RunState, GameDatas and the manager itself. CurrentLevel is
// not touched, so the level already chosen stays chosen.
void GameManager::ForgetLastLevel() {
  RunState::isGamePaused = RunState::showTimeUpLoseScreen = false;
  RunState::purchasedTime = RunState::InGameVideoFrom = 0;
  RunState::goAloneCompanion = RunState::goWithoutMusic = false;
  RunState::IsCompanionGameplay = RunState::IsFilterModeGameplay = false;
  RunState::hasUsedAILook = RunState::isAiLevel = RunState::aiLookSelected = false;

  GameDatas::timeSpent = 0;
  QorvFireBaseEvents::IsTimeOverForMultiplayer = false;
  GameDatas::myCurrentScore = GameDatas::botScore = 0;
  GameDatas::purchasableItems.clear();
  GameDatas::sideCanvasSelected = GameDatas::lowerCanvasSelected = nullptr;
  // Emptied so that a handler of the last level does not answer a video watched in the next one.
  GameDatas::OnRewardVideoWatched = {};

  aiPlayerEvent = nullptr;
  totalReward = currentRewardedVideoCount = 0;
  InitUpdateCanvasScore();
  ResetModelAppliedItem();
  ResetPurchaseList();
  SetNoneSelectionsForAnalytics({}, 0);
  ReseteNewTagitem();
}

// The result is null until the configuration of that kind has loaded, so callers must test it. A
// special challenge is judged by its own level, and one without a source counts as single player.
QorvPlugin::Scoring* GameManager::GetScoring(GameMode gameMode) {
  if (gameMode == GameMode::SpecialChallenge) {
    const LevelSource* challenge = LevelSource::Of(gameMode);
    bool isVersus = challenge && challenge->IsMultiplayerGame(GameDatas::SpecialChallengeID);
    return isVersus ? scoringMP : scoringSP;
  }
  return gameMode == GameMode::Multiplayer     ? scoringMP
         : gameMode == GameMode::SpecialEvents ? scoringSE
                                               : scoringSP;
}

// The callback gets a null picture if no background is configured for the level's theme. Modes
// without a level source take their theme from the contest tables.
void GameManager::GetBGSprite(GameMode gameMode, int level, std::function<void(engine::Sprite*)> callback) {
  const LevelSource* source = LevelSource::Of(gameMode);
  MyGame::SubCategory theme =
      source ? source->GetSubCategory(level) : GameDataManager::EventsContest(gameMode).SubCategory(level);
  auto* config = engine::Resources::Get<DefaultBGConfig>(DefaultBGConfig::ASSETSPATH);
  if (const BGData* background = config ? config->GetBGData(theme) : nullptr) {
    // The callback is moved away here, so the return below is needed: the call at the end would
    // otherwise use an emptied function.
    Ask().loadBackground(*background, std::move(callback));
    return;
  }
  Trace::Logger::ForceLogError("Developer Attention! Cannot find DefaultBGConfig in Resources");
  callback(nullptr);
}

}  // namespace Qorv
