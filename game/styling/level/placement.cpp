// The side panel, and what changes sides with it; and the two steps after the look, which do without it.
#include "engine/ui/rect.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/events/styling_screen.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/side_panel/notch.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/timed/start_toast.h"
#include "game/ui/tips/closet_tip.h"
#include "game/ui/tips/timer_tutorial.h"

using namespace engine;

// Reads the saved side and lays everything out from it with absolute values, so it can run again
// at any time: OnStart calls it, a tap on the arrow does, and so does each arrival of remote
// settings.
void InGameScript::SetCanvasPanelPos() {
  const bool isRight = Saved::ToggleCanvasPanelShift;
  m_sidePanelUIHandler->MoveCanvas();
  if (SideCanvasNotchEnabled()) sideCanvasNotch->Configure(isRight);
  // These controls keep to the side away from the panel. With the panel on the right they hang at
  // the top left, 59 in from the edge; with it on the left, at the top right with -59, which is
  // again 59 inwards.
  for (const auto& control : headerCornerControls) {
    control->SetPreset(isRight ? AnchorPreset::TopLeft : AnchorPreset::TopRight);
    control->SetAnchoredX(isRight ? 59 : -59);
  }
  // A scale of -1 in x mirrors the one arrow picture, so no second picture is needed.
  canvasShiftButton->Find("Icon")->SetLocalScale({isRight ? -1 : 1, 1, 1});
  FashionScoreUIController::instance->ShiftPanel();
  RudedizaManager::Instance->ShiftPanel();
  RudeDizaToastManager::instance->ShiftPanel();
  // The clock of a duel stands beside the head, where it hides no hat.
  for (const auto& part :
       {TimeKeeper::instance->parentObject, ftueMPTutorialPopup->Get<FtueMPTutorialPopup>()->handPointer})
    part->GetRect()->SetAnchoredX(isRight ? 165 : -165);
  playAndEarnThumbnail->StopAnimationAndReset();
  if (MYDToastManager::Instance) MYDToastManager::Instance->RefreshAnchorPlacement();
}

void InGameScript::ShowCanvasShiftPopup() {
  // Until FtueCanvasPanelShift is set, a tap opens the explaining popup and moves nothing.
  if (!Saved::FtueCanvasPanelShift)
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_CANVAS_SHIFT);
  QorvFireBaseEvents::TriggerTapArrowGameplay(GameScreen::ingame, GameAction::tap);
  // SetCanvasPanelPos takes no side but reads the saved one, so the choice has to come first.
  TrayRules::ChooseCanvasSide(!Saved::ToggleCanvasPanelShift);
  SetCanvasPanelPos();
}

void InGameScript::SeedSideCanvasNotch() {
  m_canHideMenuCanvasEvent = MyGame::GameVariables::CanHideMenuCanvasEvent();
  // With the notch off, no listener is added, and the next and done buttons are not refreshed by
  // it.
  if (!SideCanvasNotchEnabled()) return sideCanvasNotch->SetFeatureDisabled();
  sideCanvasNotch->OnShownStateChanged.Add(this, [this](bool) { RefreshNextDoneButton(); });
  sideCanvasNotch->Configure(Saved::ToggleCanvasPanelShift);
}

void InGameScript::ShowSideCanvas() { sideCanvasNotch->Show(true); }
void InGameScript::HideSideCanvas() { sideCanvasNotch->Hide(true); }
void InGameScript::SuppressSideCanvasNotch(bool suppressed) {
  sideCanvasNotch->SetNotchSuppressed(suppressed);
}

void InGameScript::ToggleMakeup() {
  // On a single rail there is no second half to switch to, so the tap is dropped before the flag
  // changes or anything is reported.
  if (TrayRules::IsSingleRailSideCanvas()) return;
  isMakeupOpen = !isMakeupOpen;
  // The flag has already been turned, so the report names the half being opened: from false to
  // true gives "makeup".
  QorvFireBaseEvents::IngameButton(isMakeupOpen ? "makeup" : "dressup");
  m_sidePanelUIHandler->InitSidePanelToggle();
  sideCanvasNotch->Show(false);
  toggleClosetPopup->TogglePopup(false);
}

// ---------------------------------------------------------------------------------------------- after the look

void InGameScript::SetCompanionLoaded(bool isOpen) {
  m_isCompanionLoaded = isOpen;
  // Closing the companion does not bring the notch back while the filter is still loaded: false
  // here with m_isFilterLoaded true still suppresses it.
  SuppressSideCanvasNotch(isOpen || m_isFilterLoaded);
}

bool InGameScript::InCompanionOrFilterSubScreen() const {
  // The mode alone is not enough: its own tray must be loaded too. A loaded filter outside filter
  // mode does not count.
  return (IsCompanionMode && m_isCompanionLoaded) || (RunState::IsFilterModeGameplay && m_isFilterLoaded);
}

bool InGameScript::FilterTrayHasProceedSelection() const {
  // Choosing "none" is a choice as well and lets the player go on. An index of 0 or below counts
  // as nothing chosen, and so does the -1 that RestyleCanvas writes.
  return myEvent().getDressIndex(Category::Filters) > 0 || IsNoneChoice(Category::Filters);
}
