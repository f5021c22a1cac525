// From canvas to canvas.
#include "game/ai_stylist/panel/canvas_button.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/canvas_options.h"
#include "game/styling/tray/locked_item_panel.h"

using MyGame::Category;

// Neither argument is used; the state is read afresh.
void InGameScript::UpdateMandatoryItem(bool, int) {
  NoteMandatoryItems();
  if (Saved::PreviewGreyButtonActive == 1) InitPreviewButton();
  // The flag holds for one call only: reading it clears it, so the score is skipped once and
  // calculated again next time.
  if (!std::exchange(DoNotSetMentorScore, false)) ScoreCalculator::CalculateScoreV2(false, true);
}

// ---------------------------------------------------------------------------------------------- the buttons

void InGameScript::onClickPreviewButton() {
  // The tap that closes the cycle of a companion level only brings the button for the companion's step.
  if (!AllCanvasesVisited() && (!StepOn() || AwaitingCompanionEntry())) return;
  // Reached only if all canvases were visited before the tap, or if StepOn has just closed the
  // cycle and no companion step is waiting. Otherwise the tap has been spent on moving to the next
  // canvas.
  CallPreviewScreen();
  RunState::tutorialVisible = true;
}

void InGameScript::onClickNextButton() {
  // A locked item comes before everything else: the player has to deal with it before moving on.
  if (lockedItemApplied) showTogglePreviewLockPopup();
  else if (AllCanvasesVisited() || !DoneButtonShouldBeGreen()) ShowSideCanvas();
  else StepOn();
}

// True only when no canvas was left to open and the cycle is complete. False covers both a canvas
// that has just opened and a cycle that is still incomplete.
bool InGameScript::StepOn() {
  ShowSideCanvas();
  if (TryOpenNextUnvisitedCanvas()) return false;
  // Brings the completion up to date before it is asked for in the next line.
  UpdateCycleCompletion();
  if (!AllCanvasesVisited()) return false;
  if (Saved::PreviewGreyButtonActive == 1) InitPreviewButton();
  return true;
}

void InGameScript::LetsStyle() {
  ShowSideCanvas();
  // Under the rule for all canvases, the open canvas comes first if nothing on it is used, then
  // the candidates after it.
  bool isOpened = TrayRules::IsDoneAfterAllCanvasesActive() &&
                  ((!IsCategoryUsed(m_openCanvas) && TryOpenAdvanceTarget(m_openCanvas)) ||
                   TryAdvanceToNextCandidate(m_openCanvas));
  // Goes through the missing items even when that rule is off. Once something has opened, the
  // short circuit keeps further tabs from being clicked.
  for (Category missing : MissingMandatoryItems()) isOpened = isOpened || TryOpenAdvanceTarget(missing);
  if (isOpened) TriggerFirebaseEventToastPopup(true);
}

// ---------------------------------------------------------------------------------------------- the search

bool InGameScript::TryOpenNextUnvisitedCanvas() {
  if (IsLockedPanelShown()) return false;
  // The anchor is the last resort, tried only when no candidate opens and it is not the open
  // canvas already.
  return TryAdvanceToNextCandidate(m_openCanvas) ||
         (m_openCanvas != CycleAnchorCanvas() && TryOpenAdvanceTarget(CycleAnchorCanvas()));
}

void InGameScript::TryAdvanceAfterNone(Category from) {
  if (!bottomHolder->IsActive() || IsAfterTheLook(from)) return;
  // The search in this condition already opens a canvas if it finds one; what follows deals only
  // with an empty search.
  if (IsLockedPanelShown() || TryAdvanceToNextCandidate(from) || m_cycleCompleted) return;
  const Category anchor = CycleAnchorCanvas();
  if (anchor == Category::None) return;
  // The cycle closes only at the anchor and with all canvases seen. From any other canvas the way
  // leads to the anchor first; at the anchor with canvases unseen, nothing happens.
  if (AreAllCanvasesSeen() && (from == anchor || m_openCanvas == anchor)) CloseCycle();
  else if (from != anchor) TryOpenAdvanceTarget(anchor);
}

bool InGameScript::TryAdvanceToNextCandidate(Category from) {
  // The order of the candidates decides, and the first that opens ends the search.
  for (Category candidate : CandidatesAfter(from))
    if (TryOpenAdvanceTarget(candidate)) return true;
  return false;
}

bool InGameScript::TryOpenAdvanceTarget(Category target) {
  CanvasOptions* tab = m_sidePanelUIHandler->TabOf(target);
  // All refusals come before the first change, so callers can try one target after another without
  // side effects.
  if (!tab || tab->IsDisabled() || !IsEligibleAdvanceTarget(target)) return false;
  // The panel that holds the tab has to be up before the tab is clicked.
  EnsureMakeupDressPanelFor(target);
  tab->clickedButton();
  ShowSideCanvas();
  return true;
}

void InGameScript::EnsureMakeupDressPanelFor(Category target) {
  // Toggles only if the other panel is showing; makeup and timed levels are left alone.
  if (IsMakeupLevel() || IsTimedLevel() || UsesMakeupSidePanel(target) == isMakeupOpen) return;
  // Raised just for the toggle, so that the panel does not pick a tab of its own before the target
  // is clicked.
  SuppressSidePanelAutoSelect = true;
  ToggleMakeup();
  SuppressSidePanelAutoSelect = false;
}

bool InGameScript::IsLockedPanelShown() const { return lockedPopUpPanel->IsActive(); }

// ---------------------------------------------------------------------------------------------- the stylist

bool InGameScript::IsAiCanvasCycleSkipOpen() const {
  return TrayRules::IsDoneAfterAllCanvasesActive() &&
         (m_openCanvas == Category::AI2DStylist || isAiModeSelected);
}

void InGameScript::NotifyAiCanvasOpened() {
  // Comes first because the refresh below does nothing once all canvases are visited.
  UpdateCycleCompletion();
  TryRefreshAiCanvasCycleNext();
}

bool InGameScript::TryRefreshAiCanvasCycleNext() {
  if (!IsAiCanvasCycleSkipOpen() || AllCanvasesVisited()) return false;
  if (Saved::PreviewGreyButtonActive == 1) InitPreviewButton();
  // True means that the skip applies, even if the setting left the preview button untouched.
  return true;
}

void InGameScript::DismissCuratedLookCanvasCheckmark() {
  if (!HasAnyAiLookApplied()) return;
  // Cleared before the button refreshes its checkmark; the button itself may be absent.
  RunState::hasUsedAILook = false;
  if (aIStylistCanvasButton) aIStylistCanvasButton->RefreshCheckMarkVisibility();
}
