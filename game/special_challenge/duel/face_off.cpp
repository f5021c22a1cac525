/*
 * Lets developers see both scores to one decimal and try other looks on the opponent. A step picks
 * one of the best-scoring looks of the current level, writes it to GameDatas::BotLook[0] and
 * starts a routine that replaces the model, computes the opponent's score anew and shows the panel
 * again. A new step is refused while that routine runs, because both work on the same look and
 * model.
 */
#include "game/special_challenge/duel/face_off.h"

#include <fmt/format.h>

#include "game/foundation/levels/level_source.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/results/compare/look_stage.h"
#include "game/results/opponent/bot_preloader_assets.h"

using namespace engine;

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(SpecialChallengeCompareScreen, MPCCompanionCompareScreen,
                  (d_scorePanel, d_playerScoreText, d_botScoreText),
                  (OnClickDebugScoreButton, OnClickNextDebugButton, OnClickPreviousDebugButton))

void SpecialChallengeCompareScreen::OnClickDebugScoreButton() {
  d_scorePanel->SetActive(!d_scorePanel->IsActive());
  d_playerScoreText->SetText(fmt::format("{:.1f}", GameDatas::myCurrentScore));
  d_botScoreText->SetText(fmt::format("{:.1f}", GameDatas::botScore));
}

void SpecialChallengeCompareScreen::TryLook(int step) {
  const auto looks = GameDataManager::EventsContest(CurrentLevel::mode).BestScoreList(CurrentLevel::id, 1);
  const auto count = static_cast<int>(looks.size());
  if (count == 0 || dressing_.IsRunning()) return;
  // Adding count first keeps a step back from going negative: with 5 looks, -1 from index 0 gives
  // (0 + 5 - 1) % 5 = 4.
  CURRENTINDEX = (CURRENTINDEX + count + step) % count;
  GameDatas::BotLook[0].clear();
  for (const std::string& item : looks[static_cast<std::size_t>(CURRENTINDEX)])
    GameDatas::BotLook[0].emplace_back(item);
  dressing_ = StartRoutine(DressTheOpponentAgain());
}

Routine SpecialChallengeCompareScreen::DressTheOpponentAgain() {
  // Hidden first, because the routine ends with the button's toggle, which then opens the panel
  // with the new score.
  d_scorePanel->SetActive(false);
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  co_await Until([] { return BotPreLoaderAssets::Instance->isInitialized; });
  LookStage& stage = Stage(false);
  stage.Model().GetObject()->Destroy();
  stage.InitCharacterModel();
  stage.MoveModelIn(0);
  GameDatas::botScore = ScoreCalculator::CalculateScoreV2(true, false);
  OnClickDebugScoreButton();
}

}  // namespace Qorv::SpecialChallenge
