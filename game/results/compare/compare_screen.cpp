/*
 * Runs the end of a duel, from the countdown through the reveal to a closer look, and then books
 * the result. OnStart gives the reveal its scores and starts Run, which prepares both models while
 * the countdown is on. The two looks are held by the reveal's sides, and the view methods reach
 * them through Stage to move them between windows. isPlayerZoomed remembers whose look fills the
 * screen, for the reports and for CloseFullView. SwitchToEndScreen is the way out, reached
 * directly or after the make-over.
 */
#include "game/results/compare/compare_screen.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/level_submission.h"
#include "game/analytics/events/special_challenges.h"
#include "game/analytics/events/zoom.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/results/compare/count_down.h"
#include "game/results/compare/face_off_reveal.h"
#include "game/results/look_items/asset_purchase.h"
#include "game/results/opponent/bot_preloader_assets.h"
#include "game/results/opponent/contestant.h"
#include "game/results/show.h"

using namespace engine;

namespace Qorv::SpecialChallenge {

COMPONENT(MPCCompanionCompareScreen,
          (countDown, reveal, canPlayAnimation, levelText, mainPanel, fullViewCloseBtn, tapToContinue,
           fullViewWindow),
          (OnClickNextButton, SwitchToEndScreen, OpenFullViewOfModel, CloseFullView, OnClickBotItemsButton))

bool MPCCompanionCompareScreen::IsPlayerWin() { return GameDatas::myCurrentScore > GameDatas::botScore; }

void MPCCompanionCompareScreen::OnCreate() {
  instance = this;
  RunState::purchasedTime = 0;
  // The way on is Next.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    if (fullViewCloseBtn->IsActive()) CloseFullView();
    return true;
  });
}

void MPCCompanionCompareScreen::OnStart() {
  // Init comes before Run, because both of its endings, StartAnimation and DisplayFinalScore, show
  // the scores and the winner set here.
  reveal->Init(GameDatas::myCurrentScore, GameDatas::botScore);
  ContestantView::ShowBoth(*GetObject());
  show::LevelName(levelText.Get());
  engine::Settings::Save();
  QorvPlayerState::Save(false);
  StartRoutine(Run());
  QorvFireBaseEvents::FaceOffScreen("shown", "");
  RunState::tutorialVisible = true;
}

Routine MPCCompanionCompareScreen::Run() {
  const RoutineHandle counting = StartRoutine(countDown->StartCountDownTime(Saved::TotalCountDownTime_MP));
  // Behind the countdown. A model that cannot be made must not keep the player from the result.
  Guard("The player's look", [this] { Stage(true).InitCharacterModel(); });
  // The wait ends as soon as the opponent's assets are ready, there is no preloader, or the
  // countdown is over. Slow loading therefore cannot hold the player up; the look is then made
  // with what is there.
  co_await Until([&] {
    return !counting.IsRunning() || !BotPreLoaderAssets::Instance ||
           BotPreLoaderAssets::Instance->isInitialized;
  });
  Guard("The opponent's look", [this] { Stage(false).InitCharacterModel(); });
  // Both models may be done early, but the reveal still waits for the countdown.
  co_await counting;
  if (canPlayAnimation) reveal->StartAnimation();
  else reveal->DisplayFinalScore();
}

// --- The stage of the models ---

LookStage& MPCCompanionCompareScreen::Stage(bool isPlayer) const {
  return *(isPlayer ? reveal->player : reveal->bot).stage;
}

SpriteRenderer* MPCCompanionCompareScreen::BackgroundOf(bool isPlayer) const {
  return Stage(isPlayer).background.Get();
}

SpriteRenderer* MPCCompanionCompareScreen::CompanionOf(bool isPlayer) const {
  return Stage(isPlayer).companion.Get();
}

void MPCCompanionCompareScreen::PlaceCompanion(SpriteRenderer& companion) {
  // Any renderer that is not the player's companion is taken for the opponent's.
  Stage(&companion == CompanionOf(true)).SetupCompanionCoordinates();
}

// --- A closer look ---

void MPCCompanionCompareScreen::ShowAlone(bool isPlayer) {
  // The reports and CloseFullView read this later, so it must change together with the view.
  isPlayerZoomed = isPlayer;
  mainPanel->SetActive(false);
  Stage(isPlayer).ShowIn(fullViewWindow.Get());
  Stage(isPlayer).ShowVerdict({});
  Stage(!isPlayer).ShowIn(nullptr);
}

void MPCCompanionCompareScreen::OpenFullViewOfModel(bool isPlayer) {
  ShowAlone(isPlayer);
  fullViewCloseBtn->SetActive(true);
  ReportFullView(true);
}

void MPCCompanionCompareScreen::CloseFullView() {
  fullViewCloseBtn->SetActive(false);
  mainPanel->SetActive(true);
  reveal->ShowSideBySide();
  // The comparison is true for the winner's look, whoever is zoomed: with the opponent zoomed and
  // the player beaten, false equals false. At 70 to 70 IsPlayerWin is false, so the opponent has
  // the win, as in FaceOffReveal::Init.
  Stage(isPlayerZoomed).ShowVerdict(isPlayerZoomed == IsPlayerWin());
  ReportFullView(false);
}

void MPCCompanionCompareScreen::ReportFullView(bool isOpen) const {
  QorvFireBaseEvents::LogZoomFeatureAccessInCompareScreen(isOpen ? GameAction::zoom_in : GameAction::zoom_out,
                                                          isPlayerZoomed ? "you" : "bot", "preview");
  ReportFullScreen(isOpen);
}

void MPCCompanionCompareScreen::ReportFullScreen(bool isOpen) const {
  QorvFireBaseEvents::LogFullScreenEvent(
      isOpen ? GameAction::full_screen_open : GameAction::full_screen_close,
      isPlayerZoomed ? "you_result" : "bot_result");
}

// Of several accessories or jewels she wears the last.
void MPCCompanionCompareScreen::OnClickBotItemsButton() {
  // The filter works on a copy, so BotLook stays whole. If items 3 and 5 of one category are
  // listed and the look has 5, then 3 is dropped. Without an opponent's event the list opens
  // unfiltered.
  std::vector<Table> worn = GameDatas::BotLook[0];
  if (const auto& look = GameManager::currentOpponentEvent)
    std::erase_if(worn,
                  [&](const Table& item) { return look->getDressIndex(item.Category) != item.Index(); });
  AssetPurchase::Open(worn, "se_end");
}

// --- Leaving ---

void MPCCompanionCompareScreen::OnClickNextButton() {
  QorvFireBaseEvents::MPCCompareScreen("tap", "final screen", "", -1, "", "next", -1, -1);
  // The make-over does not leave by itself; it ends by showing tapToContinue.
  if (HasMakeOver()) StartRoutine(AnimatemakeOver());
  else SwitchToEndScreen();
}

bool MPCCompanionCompareScreen::HasMakeOver() const {
  return QorvPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
}

Routine MPCCompanionCompareScreen::AnimatemakeOver() {
  Stage(true).StepBack();
  ShowAlone(true);
  // It completes her look: what the player has chosen stays.
  EventInfo& look = *GameManager::currentPlayerEvent;
  std::vector<BotSpriteHolder> items;
  if (BotPreLoaderAssets::Instance) items = BotPreLoaderAssets::Instance->makeOverSpriteHolderList;
  // This must run before CopyItemsFormOther. An index above 0 counts as the player's choice, and
  // once the copy had filled the empty categories, their sprites would be erased as well. The
  // preloader's own list is untouched, since items is a copy.
  std::erase_if(items, [&](const BotSpriteHolder& item) { return look.getDressIndex(item.category) > 0; });
  look.CopyItemsFormOther(GameManager::makeOverlook.get());
  co_await Seconds(0.5);
  Stage(true).Model().ApplyTheCharacterMakeOverItems(items);
  tapToContinue->SetActive(true);
}

void MPCCompanionCompareScreen::SwitchToEndScreen() {
  // A second call would count the event and add the stars again.
  if (std::exchange(hasEnded_, true)) return;
  const float stars = GameDatas::myCurrentScore / 10;
  if (const auto& look = GameManager::currentPlayerEvent) {
    if (!look->isCracked) ++Saved::EventsParticipated;
    // The look receives its stars before it is set back to its default. A score of 80 gives 8.
    look->levelComplete(stars);
    look->setBackToDefault();
  }
  if (GameManager::currentOpponentEvent) GameManager::currentOpponentEvent->setBackToDefault();
  Saved::TotalMultiplayerScore += stars;
  RunState::tutorialVisible = RunState::goAloneCompanion = RunState::goWithoutMusic = false;
  QorvFireBaseEvents::PersistNoneSelectionsForAnalytics();
  LevelLoader::LoadLevel(Strings::SCENE_SCORE_SCENE, Strings::SCENE_MAIN_MENU);
}

}  // namespace Qorv::SpecialChallenge
