/*
 * Handles what the player taps around the puzzle: help, skipping and leaving. The help buttons
 * first check that a level is running with no popup open, then go through ExplainOnce, which
 * either shows an explanation and does the work when that closes, or leaves the work to the
 * caller. Both hardware back and the back and close buttons end up in Leave, which decides by the
 * current screen whether to step back, ask the player or close the result.
 */
#include <algorithm>

#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/word_puzzle.h"
#include "game/economy/prizes/free_rewards.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/mini_games/word_connect/host/mini_game_handler.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

// --- Help ---

bool MiniGameHandler::ExplainOnce(const std::string& type, std::function<void()> then) {
  // False means that nothing was shown and that the work was not done, so the caller has to do it.
  // After true the caller must not, as the popup does it on closing.
  if (popupManager->IsPopupShown(type + "_toast")) return false;
  // The level is captured when the popup opens, because skipping starts another level before the
  // report below is sent.
  popupManager->Show(type + "_toast", [level = Level(), type, then](const Popup::Button& button) {
    // A hint that was asked for comes in any case; to lose a level the player has to agree.
    if (then && (button == "okay" || type != "skip_level")) then();
    QorvFireBaseEvents::DisplayToastPopup("tap", level, type, button.value_or("back"));
  });
  QorvFireBaseEvents::DisplayToastPopup("shown", Level(), type, "");
  return true;
}

void MiniGameHandler::ShowHint() {
  if (!CanAct()) return;
  // Read before the hint is given, hence the one added: the first hint of a level is reported as
  // number 1.
  const int number = gameController->CurrentActiveLevel()->puzzle.Progress().hintsUsed + 1;
  // Also read beforehand, since the hint lowers the count: with one left, this is still a free
  // hint although the counter then shows none.
  const bool isFree = freeHintCount_ > 0;
  auto hint = [this] {
    gameController->ShowHint(true);
    freeHintCount_ = std::max(freeHintCount_ - 1, 0);
    ShowCounters();
  };
  const bool isExplained = ExplainOnce("hint", hint);
  if (!isExplained) hint();
  QorvFireBaseEvents::TapScreenButton(isFree || isExplained ? "free_hint" : "hint", Level(),
                                      {{"hint_number", number}});
}

void MiniGameHandler::WatchVideoForHint() {
  constexpr const char* kPlacement = "rv_hint_word_connect";
  if (!CanAct() || !NetworkChecks::NetworkAvailableMiniGames(true)) return;
  QorvAdHelper::PrepareForMiniGame("word_connect", Level(), kPlacement);
  // The hint is given in the pay callback and not on the tap, and it leaves the count of free
  // hints alone.
  WatchVideo(this, {.placement = kPlacement, .pay = [this] {
                      gameController->ShowHint(true);
                      GameDatas::ManageNoAdByVideo();
                      for (bool isAttempt : {false, true})
                        QorvFireBaseEvents::WatchVideo(isAttempt, Level(), kPlacement, 0,
                                                       NameOf(QorvFireBaseEvents::MinigamePopupSource));
                    }});
}

void MiniGameHandler::ShuffleLetters() {
  if (!CanAct()) return;
  auto shuffle = [this] {
    gameController->ShuffleLetters();
    // Read after the shuffle, unlike the hint number, so nothing is added to it.
    const int number = gameController->CurrentActiveLevel()->puzzle.Progress().shuffleUsed;
    QorvFireBaseEvents::TapScreenButton("shuffle", Level(), {{"shuffle_number", number}});
  };
  if (!ExplainOnce("shuffle", shuffle)) shuffle();
}

void MiniGameHandler::SkipLevel() {
  if (!CanAct()) return;
  // Kept because SkipLevelInternal starts the next level, after which Level() gives another
  // number.
  const int level = Level();
  if (!ExplainOnce("skip_level", [this] { SkipLevelInternal(); })) {
    SkipLevelInternal();
    const bool isFree = Saved::SkipLevelCounterWC < Tunables::DefaultFreeSkipCounter;
    for (const char* button : {isFree ? "skip_free" : "skip_video_prompt", "skip_level"})
      QorvFireBaseEvents::TapScreenButton(button, level);
  }
}

void MiniGameHandler::SkipLevelInternal() {
  // Reported first, while Level() still names the level that is being skipped.
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay("tap", "skip", Level(), "skip_level");
  // The counter stops at the number of free skips. It is raised before the skip, because the level
  // that starts calls OnGameStart, which redraws the badges.
  if (Saved::SkipLevelCounterWC < Tunables::DefaultFreeSkipCounter) ++Saved::SkipLevelCounterWC;
  gameController->SkipLevel();
  // Copied only after the controller has raised its own number, and before the save that has to
  // include it.
  Saved::LastCompletedWordConnectLevel = gameController->LastCompletedLevelNumber;
  QorvPlayerState::Save(true);
}

void MiniGameHandler::OnClickHowToPlay() {
  if (!CanAct()) return;
  popupManager->Show("how_to_play", [this](const Popup::Button& button) {
    if (button) QorvFireBaseEvents::HowToPlayScreen("gameplay_screen", "tap", Level(), *button);
    // On the first visit OnGameStart holds its report back until this popup closes. The exchange
    // clears the flag, so later visits to the help do not report a start again.
    if (std::exchange(isFromFtue_, false)) ReportStart(button.value_or("back"));
  });
  QorvFireBaseEvents::HowToPlayScreen("gameplay_screen", "shown", Level());
}

// --- The way out ---

void MiniGameHandler::HandleDeviceBackButton() {
  // One press undoes one thing, the topmost first: the question whether to leave, then an open
  // popup, and only then the screen.
  if (dontGiveUpPopup_) CloseQuestion();
  else if (!popupManager->CloseActivePopup()) OnClickBackButton();
}

void MiniGameHandler::Leave(const std::string& button) {
  const std::string screen = screenManager->CurrentScreenId();
  // The screen gives the prefix and the button the rest: "back" on the screen "pack" becomes
  // "allcategories_back".
  const std::string name = (screen == "level_complete" ? "levelcleared_"
                            : screen == "game"         ? "ingame_"
                            : screen == "pack"         ? "allcategories_"
                                                       : "category_level_") +
                           button;
  // The result of a completed level comes within a second, and brings its coins.
  const bool isResultComing =
      screen == "game" && gameController->CurrentActiveLevel() && !gameController->IsPlaying();
  if (isResultComing || popupManager->IsActivePopup()) return;
  if (screen == "level_complete") {
    // The mini-game closes in the callback, once the result screen has finished its own closing.
    resultScreen->OnClickCloseSilently([this, name] { CloseMiniGame(name); });
    resultScreen->TriggerFirebaseEvent("tap", name);
  } else if (screen == "game" || !screenManager->Back()) {
    // Reached from the game itself, or from another screen that has nothing to go back to;
    // elsewhere Back() has already done the work.
    CloseWithPopup(name);
  }
  QorvFireBaseEvents::LogDisplayMiniGameAbandon("tap", Level(), name);
}

void MiniGameHandler::CloseWithPopup(const std::string& buttonName) {
  // A second press while the question is open must not put another one on top and lose the
  // reference to the first.
  if (dontGiveUpPopup_) return;
  auto yes = [this] {
    CloseQuestion();
    // With a screen to return to, the player stays in the mini-game; it is closed only when there
    // is none.
    if (screenManager->Back()) return;
    CloseMiniGame("backbutton");
    QorvFireBaseEvents::LogAbandonLevelPopup("tap", Level(), "yes");
  };
  auto no = [this] {
    CloseQuestion();
    QorvFireBaseEvents::LogAbandonLevelPopup("tap", Level(), "no");
  };
  dontGiveUpPopup_ = DontGiveUpGenericPopup::ShowPopup(yes, no, popupPanel.Get(), "_WordConnect");
  QorvFireBaseEvents::LogAbandonLevelPopup("shown", Level(), buttonName);
}

void MiniGameHandler::CloseQuestion() {
  // The reference is emptied before the popup is destroyed, so a new question can be asked
  // afterwards. Without an open question this does nothing.
  if (auto question = std::exchange(dontGiveUpPopup_, nullptr)) question->GetObject()->Destroy();
}

void MiniGameHandler::CloseMiniGame(const std::string& buttonName) {
  QorvAdHelper::PrepareForMiniGame("word_connect", Level(), "int_abondon_word_connect");
  QorvAdHelper::CheckForInterstitial({}, buttonName);
  if (auto* home = OpenScreen<HomeScreen>();
      home && QorvFireBaseEvents::MinigamePopupSource == GameScreen::home_banner)
    home->ComeBack();
  LeaveFreeReward(Strings::SCENE_MINI_GAME_WORD_CONNECT, RunState::OpenMiniGameFromHomeBanner);
}

}  // namespace QorvPlugin::WordConnect
