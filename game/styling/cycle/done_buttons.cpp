// One place above the tray holds the button that leads on: "Next" through the cycle and "Done" after it, grey
// while it cannot, and others for the steps of companion and filter.
#include "engine/render/sprite_renderer.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/notch.h"

using namespace engine;
using MyGame::Category;

// ---------------------------------------------------------------------------------------------- green or grey

bool InGameScript::CurrentCanvasHasSelection() const {
  // With no canvas open there is nothing to go on from, so the button stays grey.
  if (m_openCanvas == Category::None) return false;
  // A canvas that takes no part in the cycle must not hold the player up, so it counts as having a
  // selection.
  return IsAiCanvasCycleSkipOpen() || !IsEligibleAdvanceTarget(m_openCanvas) || IsCategoryUsed(m_openCanvas);
}

// Only a locked item that belongs to the open canvas counts. One left on another canvas does not
// stop "Next", but CanProceedToPreview does not let it through at the end.
bool InGameScript::HasPendingLockedPurchaseOnOpenCanvas() const {
  return lockedItemApplied && lockedItemCategory &&
         MyGame::GameVariables::GetCategoryFromItemName(lockedItemCategory->itemName) == m_openCanvas;
}

bool InGameScript::CanProceedToPreview() {
  // The mandatory items are asked first. If one is missing, AllCanvasesVisited is not called, and
  // it can close the cycle as it answers.
  return AllMandatoryItemApplied() && AllCanvasesVisited() && !lockedItemApplied;
}

// Two measures, before and after closing. Say a locked item lies on canvas A while B is open and
// used: during the cycle the button is green, after it the same item turns it grey.
bool InGameScript::DoneButtonShouldBeGreen() {
  if (AllCanvasesVisited()) return CanProceedToPreview();
  return CurrentCanvasHasSelection() && !HasPendingLockedPurchaseOnOpenCanvas();
}

// ---------------------------------------------------------------------------------------------- which one

bool InGameScript::IsSidePanelAway() const { return SideCanvasNotchEnabled() && !sideCanvasNotch->IsShown(); }

void InGameScript::InitPreviewButton() {
  // Asked once, so that label and branch cannot disagree even if this very call closes the cycle.
  const bool isVisited = AllCanvasesVisited();
  SetDoneButtonLabel(!isVisited);
  // The steps of companion and filter have buttons of their own and so go before the state of the
  // cycle.
  if (InCompanionOrFilterSubScreen()) RefreshLoadedCompanionOrFilterDoneSlot();
  else if (!isVisited) ShowCyclingDoneSlot();
  else if (IsSidePanelAway()) RefreshNextDoneButton();
  else ShowPostCycleDoneSlot();
}

// Unless the saved setting is 1, no grey button is shown. TogglePreviewButton may switch it on
// during the cycle, which is why it is hidden afterwards.
void InGameScript::RefreshDoneButtons() {
  if (Saved::PreviewGreyButtonActive == 1) return InitPreviewButton();
  TogglePreviewButton(true);
  PreviewButtonGrey->SetActive(false);
}

// The camXNextButton stands in for the others only after the cycle, with the side panel away.
// During the cycle the normal "Next" keeps its place even without the panel.
void InGameScript::RefreshNextDoneButton() {
  if (!SideCanvasNotchEnabled() || InCompanionOrFilterSubScreen()) {
    camXNextButton->SetActive(false);
  } else if (!AllCanvasesVisited()) {
    ShowCyclingDoneSlot();
  } else if (IsSidePanelAway()) {
    SetDoneButtonsActive(false, false);
    HideCompanionFilterDoneSlotButtons();
    // Comes after the other buttons are hidden, so that two do not share the one place.
    camXNextButton->SetActive(true);
  } else if (camXNextButton->IsActive()) {
    // The panel is back: the place is handed over only if camXNextButton still held it. Otherwise
    // the buttons stay as they were.
    ShowPostCycleDoneSlot();
  }
}

void InGameScript::ShowCyclingDoneSlot() {
  camXNextButton->SetActive(false);
  HideCompanionFilterDoneSlotButtons();
  SetDoneButtonLabel(true);
  // Grey is always asked for, because SetDoneButtonsActive drops it when green is on.
  SetDoneButtonsActive(DoneButtonShouldBeGreen(), true);
}

// Exactly one of three shows: grey if the look cannot go on, the companion's button if it can and
// the companion step is still to come, otherwise "Done".
void InGameScript::ShowPostCycleDoneSlot() {
  const bool green = DoneButtonShouldBeGreen();
  camXNextButton->SetActive(false);
  HideCompanionFilterDoneSlotButtons();
  SetDoneButtonLabel(false);
  SetDoneButtonsActive(green && !AwaitingCompanionEntry(), !green);
  companionDoneButton->SetActive(green && AwaitingCompanionEntry());
}

// By the look: her picture comes a few frames after the tap.
static bool HasChosenCompanion() {
  return InGameScript::myEvent().getDressIndex(MyGame::Category::Companion) > 0;
}

// A locked item shows the common grey button, chosen or not. Without one, a missing choice shows
// the grey button of this step, and a choice shows "Done" or, when the filter step comes next, the
// filter's button.
void InGameScript::RefreshLoadedCompanionOrFilterDoneSlot() {
  camXNextButton->SetActive(false);
  HideCompanionFilterDoneSlotButtons();
  const bool isChosen =
      m_isFilterLoaded ? FilterTrayHasProceedSelection() : RunState::goAloneCompanion || HasChosenCompanion();
  const bool mayGoOn = isChosen && !lockedItemApplied;
  // Only the companion step can lead to the filter; in the filter step itself "Done" is the way
  // out.
  const bool filterFollows = !m_isFilterLoaded && RunState::IsFilterModeGameplay;
  SetDoneButtonsActive(mayGoOn && !filterFollows, lockedItemApplied);
  filterDoneButton->SetActive(mayGoOn && filterFollows);
  (m_isFilterLoaded ? filterGreyButton : companionGreyButton)->SetActive(!isChosen && !lockedItemApplied);
  filterBackButton->SetActive(m_isFilterLoaded);
  companionBackButton->SetActive(!m_isFilterLoaded);
}

void InGameScript::TogglePreviewButton(bool canActivate) {
  // Read before anything else, because ShowCyclingDoneSlot switches camXNextButton off.
  const bool isNextShown = camXNextButton->IsActive();
  if (!AllCanvasesVisited()) {
    // If going on is allowed and camXNextButton holds the place, nothing is touched.
    if (!canActivate || !isNextShown) ShowCyclingDoneSlot();
  } else if (AwaitingCompanionEntry()) {
    companionDoneButton->SetActive(canActivate && !isNextShown);
    SetDoneButtonsActive(false, false);
  } else if (RunState::IsFilterModeGameplay && m_isCompanionLoaded && !m_isFilterLoaded) {
    // To go alone is a choice as well, so it opens the way to the filter without a companion in
    // the look.
    const bool mayGoOn = canActivate && (RunState::goAloneCompanion || HasChosenCompanion());
    filterDoneButton->SetActive(mayGoOn);
    companionGreyButton->SetActive(!mayGoOn);
    SetDoneButtonsActive(false, false);
  } else if (!canActivate) {
    // Only the green button goes. Whoever wants the grey one in its place must switch it on
    // afterwards, as ExplainLockedItem does.
    PreviewButton->SetActive(false);
  } else if (!isNextShown) {
    SetDoneButtonLabel(false);
    SetDoneButtonsActive(true, false);
  }
}

// Green wins: (true, true) shows green alone, (false, true) grey, and (false, false) leaves the
// place to another button.
void InGameScript::SetDoneButtonsActive(bool green, bool grey) {
  PreviewButton->SetActive(green);
  PreviewButtonGrey->SetActive(grey && !green);
}

void InGameScript::HideCompanionFilterDoneSlotButtons() {
  for (const auto& button : {companionDoneButton, companionGreyButton, filterDoneButton, filterGreyButton})
    button->SetActive(false);
}

// Both buttons are changed, whichever is visible, so that a later switch between green and grey
// shows the right word. Each needs a label and children named "Icon" and "IconAfter", which are
// used without a test.
void InGameScript::SetDoneButtonLabel(bool cycling) {
  for (const auto& button : {PreviewButton, PreviewButtonGrey}) {
    button->GetInChildren<Label>()->SetKey(cycling ? "nextbutton" : "done_text");
    button->FindDeep("Icon")->SetActive(!cycling);
    button->FindDeep("IconAfter")->SetActive(cycling);
  }
  // Only the green button changes its picture.
  PreviewButton->Get<Image>()->SetSprite((cycling ? nextLook : doneLook).Get());
}
