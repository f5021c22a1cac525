/*
 * Leads from the result screen to the home screen, to a list of levels or to the duels, and
 * answers the back button. Home, the level button and the back button first call
 * ResetLevelDetails, because a Next that came to nothing may have left CurrentLevel on another
 * level. The ways to a list meet in LeaveToList, which asks ListOf for the place.
 */
#include "game/analytics/context.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"
#include "game/services/rating/internal_app_rater.h"
#include "game/ui/popups/popup.h"
#include "game/ui/tips/bonus_info.h"
#include "game/ui/tips/rate_us.h"

// Goes by played_, so it names the level just finished even when CurrentLevel has moved on. Modes
// other than duels and the special challenge count as single player, and position 0 is reported as
// level 1.
void ScoreHandlerScript::ReportLeaving(std::string_view select) const {
  const GameMode mode = played_.mode;
  analytics::Report("home_level")
      .Add("select", select)
      .ContentName()
      .Add("chapter_name", mode == GameMode::Multiplayer        ? QorvFireBaseEvents::MULTIPLAYER_NAME
                           : mode == GameMode::SpecialChallenge ? QorvFireBaseEvents::SPECIAL_CHALLENGE
                                                                : QorvFireBaseEvents::SINGLEPLAYER_NAME)
      .Add("level", played_.position + 1)
      .Add("source", "level_end")
      .ModelType()
      .LevelName()
      .Send();
}

void ScoreHandlerScript::onClickHome() {
  ResetLevelDetails();
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", QorvFireBaseEvents::CurrentMode(),
                                       "home_endscreen");
  ReportLeaving("home");
  GoStraightTo(Place::home);
  ReportPage(GameScreen::chapter_endscreen_2, "tap", "home");
}

void ScoreHandlerScript::OnClickLevelSelectionButton() {
  ResetLevelDetails();
  // Tells ListOf that the player asked for the levels, so a chapter that still lacks stars does
  // not lead to the choice of chapters instead.
  fromLevelSelect = true;
  if (!Chapter::IsMode(played_.mode)) ReportLeaving("select_level");
  LeaveByButton();
  ReportPage(GameScreen::chapter_endscreen_2, "tap", "levelselect");
}

void ScoreHandlerScript::OnClickMilestonePlaynow() {
  // There must be an unlock by now: value() throws on an empty one.
  QorvFireBaseEvents::LogMultiplayerEarnedUnlock(GameAction::tap, unlock_.value().SplitUp());
  GameDataManager::SetHasUnplayedMultiplayerMilestones(false);
  // The tap was on the milestone and not on the way to a next level, so nothing is reported as
  // leaving.
  onClickStyleEvent(false);
}

void ScoreHandlerScript::onClickStyleEvent(bool hasTappedNextLevel) {
  if (hasTappedNextLevel) ReportLeaving("select_level");
  // LeaveToList takes its facts from CurrentLevel, so entering the mode first is what makes it
  // open the list of duels. The report above still names the old mode, as played_ does not change.
  CurrentLevel::Enter(GameMode::Multiplayer);
  LeaveToList();
}

void ScoreHandlerScript::LeaveByButton() {
  if (CurrentLevel::mode == GameMode::SpecialChallenge)
    QorvFireBaseEvents::DisplayEndScreenEvents("next_level_button", "tap");
  LeaveToList();
}

void ScoreHandlerScript::LeaveToList() {
  const auto list = ListOf(Facts(), fromLevelSelect);
  // A mode without a list leaves the player on this screen.
  if (list) GoStraightTo(*list, {.from = "levelend", .isFromLevel = true});
}

// One press closes one thing, and whatever lies on top goes first: the bonus info, then the two
// rating panels. Only with none of them open does it leave for the list. During the reveal and
// while a level loads, the press is dropped.
void ScoreHandlerScript::HandleBackButton() {
  if (isAnimationPlaying || loadingPatch->IsActive()) return;
  if (bonusInfo->bonusInfoPanel->IsActive()) return bonusInfo->OnBackButtonClicked();
  if (appRater->ActiveSelf()) return appRater->SetActive(false);
  if (internalAppRater->IsShown()) return internalAppRater->HideInternalAppRater();
  // On the claim page the press does nothing, so that it cannot carry the player past the claim.
  if (pages->interimScreenUIObject->IsActive()) return;
  ResetLevelDetails();
  LeaveToList();
}

// An open popup gets the press first. A real press ends there; a call with false goes on to the
// back button's own handling as well.
void ScoreHandlerScript::onBackPressed(bool isButtonPress) {
  if (PopUp::instance) {
    PopUp::instance->OnBackButtonHandler();
    if (isButtonPress) return;
  }
  BackButtonScript::backButtonPressed(isButtonPress);
}
