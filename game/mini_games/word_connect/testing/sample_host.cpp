/*
 * A small host that lets the puzzle run alone, and the popup that shows its results. At the start
 * it takes the rewards, fills the purse and launches the current level through the UI controller.
 * From then on the puzzle calls back: coins found or won are added, hints are paid from the same
 * balance, and the end of a level opens the popup, whose buttons lead to the next level or the
 * packs.
 */
#include "game/mini_games/word_connect/testing/sample_host.h"

#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT_DERIVED(LevelCompletePopup, Popup,
                  (packNameText, levelText, categoryText, extraWordsText, nextLevelButtonText, gamePointsText,
                   categoryProgressSlider),
                  ())
COMPONENT(MiniGameHandlerSample,
          (uiController, levelCompletePopup, coinBalanceText, hintSelectOverlay, coinsToStart), ())

void LevelCompletePopup::Fill(const LevelCompleteData& data) {
  const LevelPlace& place = data.level.place;
  const int level = place.GameLevelNumber, extra = data.level.puzzle.Progress().extraWords;
  packNameText->SetKey(place.packInfo->packName);
  levelText->SetText(Translated("wc_level_completed", level));
  nextLevelButtonText->SetText(Translated(data.isLastLevel ? "wc_home" : "wc_play_level", level + 1));
  gamePointsText->SetText(std::to_string(data.currentGamePoints));
  // A replayed level earns no category progress, so the labels and slider for it are hidden and
  // the method ends early.
  categoryText->GetObject()->SetActive(!data.wasCompletedBefore);
  categoryProgressSlider->GetObject()->SetActive(!data.wasCompletedBefore);
  extraWordsText->GetObject()->SetActive(!data.wasCompletedBefore && extra > 0);
  if (data.wasCompletedBefore) return;

  categoryText->SetText(fmt::format("{} {} / {}", TextLocalization::Get(place.categoryInfo->displayName),
                                    place.CategoryLevelNumber(), place.categoryInfo->Count()));
  extraWordsText->SetText(fmt::format("+ {} {}", extra, TextLocalization::Get(ExtraWords::KeyFor(extra))));
  // The slider starts at the progress before this level and moves to the one that includes it, one
  // second later.
  categoryProgressSlider->SetValue(place.categoryInfo->Progress(level - 1));
  // Counts up from the old total: with 120 points and 30 awarded it waits half a second, then runs
  // from 120 to 150.
  Tween::To(this, data.currentGamePoints, data.currentGamePoints + data.awardedGamePoints, 0.5f,
            [this](int points) { gamePointsText->SetText(std::to_string(points)); })
      .Delay(0.5f);
  tween::Slide(categoryProgressSlider.Get(), place.categoryInfo->Progress(level), 0.5f).Delay(1);
}

void MiniGameHandlerSample::OnStart() {
  // If the asset is missing, the default rewards stay in use.
  if (const auto* shipped = Resources::Get<RewardConfig>(RewardConfig::ASSET_PATH)) rewardConfig_ = *shipped;
  Add(coinsToStart);
  GameController& game = *uiController->gameController;
  game.selectingHintChanged.Add(this,
                                [this, &game] { hintSelectOverlay->SetActive(game.PlayerSelectingHint()); });
  // Has to come before the level starts, as it attaches the listener that sets title and
  // background.
  uiController->Initialise(*this);
  uiController->OnMainScreenPlayClicked();
}

void MiniGameHandlerSample::OnGameEnd(const LevelCompleteData& data) {
  Add(data.Coins());
  // The level number is copied because the popup's answer comes after the data may be gone. An
  // answer without a button matches neither case, so nothing follows.
  levelCompletePopup->Show([this, level = data.level.place.GameLevelNumber](const Popup::Button& button) {
    if (button == "play_next") uiController->gameController->StartNextLevel(level);
    if (button == "show_categories") uiController->screenManager->Show("pack");
  });
  levelCompletePopup->Fill(data);
}

void MiniGameHandlerSample::OnCoinedWordFoundCallback(const std::vector<Object*>& markers, int coinsEach) {
  Log("OnCoinedWordFound");
  // Pays per marker: three markers at 5 coins each add 15.
  Add(coinsEach * static_cast<int>(markers.size()));
}

void MiniGameHandlerSample::Log(const char* member) { LogInfo("MiniGameHandlerSample: {}", member); }

// The one place where the balance changes, so the label stays in step with it. A hint's price
// arrives as a negative amount.
void MiniGameHandlerSample::Add(int coins) {
  coinBalanceText->SetText(std::to_string(coinBalance_ += coins));
}

}  // namespace QorvPlugin::WordConnect
