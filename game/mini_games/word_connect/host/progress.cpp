/*
 * Connects the puzzle to the player's saved state. The controller reports starts, progress, coins
 * and results through the callbacks here, which pay, store and report them, while the controller
 * asks for the balance and the last level through the getters. OnStart prepares the rewards and
 * listeners before it lets the first level begin.
 */
#include "engine/resources/resources.h"
#include "game/analytics/events/home.h"
#include "game/analytics/events/word_puzzle.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/back_button.h"
#include "game/mini_games/word_connect/host/mini_game_handler.h"
#include "game/mini_games/word_connect/screens/fading.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(MiniGameHandler,
          (gameController, uiController, screenManager, popupManager, resultScreen, helpers, popupPanel,
           m_CoinAnimation, hintRVIcon, freeHintCounterText, skipLevelCounterText),
          (ShowHint, ShuffleLetters, SkipLevel, WatchVideoForHint, OnClickHowToPlay, OnClickBackButton,
           OnClickCloseButton))

void MiniGameHandler::OnCreate() {
  Instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    HandleDeviceBackButton();
    return true;
  });
}

void MiniGameHandler::OnStart() {
  // The shipped rewards come first and the tunable ones are applied over them; when the tunable
  // text is empty, the shipped ones stand.
  if (const auto* shipped = Resources::Get<RewardConfig>(RewardConfig::ASSET_PATH)) rewardConfig_ = *shipped;
  if (!Tunables::DefaultRewards.empty()) rewardConfig_.JsonToSO(Tunables::DefaultRewards);
  // Has to be read before the help is opened at the end of this method.
  isFromFtue_ = !popupManager->IsPopupShown("how_to_play");
  // Added before the controller and its screens get going, so that the helpers also follow the
  // first screen shown.
  screenManager->OnShowingScreen.Add(
      this, [this](const std::string& id) { FadeShown(*helpers, id == "game", Screen::kTransitionTime); });
  uiController->Initialise(*this);
  uiController->OnMainScreenPlayClicked();
  // Comes after the play call, because OnClickHowToPlay does nothing unless a level is running.
  if (isFromFtue_) OnClickHowToPlay();
}

int MiniGameHandler::LastCompletedLevel() const { return Saved::LastCompletedWordConnectLevel; }
int MiniGameHandler::Coins() const { return Saved::CoinBalance; }

void MiniGameHandler::OnGameStart(const std::string& reason) {
  // On the first visit the start is reported when the help closes, in OnClickHowToPlay.
  if (!isFromFtue_) ReportStart(reason.empty() ? "word_connect" : reason);
  // Free hints are refilled at each start and not carried over from the level before.
  freeHintCount_ = Tunables::DefaultFreeHintCounter;
  ShowCounters();
}

void MiniGameHandler::ReportStart(const std::string& buttonName) {
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay("tap", "start", Level(), buttonName);
  QorvFireBaseEvents::LogMiniGameStartLevel("word_connect", Level());
}

void MiniGameHandler::ShowCounters() {
  auto show = [](Label& counter, int left) {
    counter.SetText(std::to_string(left));
    // The parent is the badge, which disappears as a whole when nothing is left.
    counter.GetObject()->Parent()->SetActive(left > 0);
  };
  show(*freeHintCounterText, freeHintCount_);
  hintRVIcon->SetActive(freeHintCount_ <= 0);
  show(*skipLevelCounterText, RewardRules::SkipCounter());
}

void MiniGameHandler::OnGameProgress(const ActiveLevel& level, bool isReplay) {
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay("tap", isReplay ? "replay" : "in_progress", Level(), "",
                                                 Summary(level, true));
}

void MiniGameHandler::OnGameEnd(const LevelCompleteData& data) {
  // The result arrives a second after the last word, and the player may have opened a popup in
  // between.
  popupManager->CloseActivePopup();
  // The level number is stored in the payout's callback, so that progress and coins are claimed
  // together.
  Payout({.coins = data.Coins()}, [this] {
    Saved::LastCompletedWordConnectLevel = gameController->LastCompletedLevelNumber;
  }).Claim();
  resultScreen->Present(data);
}

void MiniGameHandler::OnExtraWordFound() { ExplainOnce("extra_words"); }

void MiniGameHandler::OnCoinedWordFoundCallback(const std::vector<Object*>& markers, int coinsEach) {
  // Paid in one sum before the animation: three markers at 2 coins pay 6, and each marker then
  // carries 2 for show.
  Payout({.coins = coinsEach * static_cast<int>(markers.size())}).Claim();
  for (Object* marker : markers) m_CoinAnimation->Carry({MyGame::CurrencyType::Coin, coinsEach}, marker);
}

void MiniGameHandler::OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) {
  QorvFireBaseEvents::LevelClearedScreen(Level(), "tap", categoryName, {{"category", packName}});
}

}  // namespace QorvPlugin::WordConnect
