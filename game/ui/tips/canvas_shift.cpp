/*
 * Moves the panel of canvases to the other side and closes the popup. One showing takes one
 * answer: OnEnable sets isActive_, and the first Leave clears it.
 */
#include "game/ui/tips/canvas_shift.h"

#include <utility>

#include "game/analytics/events.h"
#include "game/persistence/saved_properties.h"
#include "game/ui/popups/popup.h"
#include "game/ui/screens.h"

using Saved = SavedProperties;

COMPONENT(CanvasShiftPopup, (handClick), (OnClickShiftBtn, OnClickLaterBtn, OnClickCloseBtn))

void CanvasShiftPopup::OnEnable() {
  isActive_ = true;
  handClick->SetActive(Saved::FTUECanvasShiftPopup == 0);
  Saved::FtueCanvasPanelShift = true;
}

void CanvasShiftPopup::OnClickShiftBtn() {
  // Leave checks this too, but only after the saved side would have been turned back by a second
  // tap.
  if (!isActive_) return;
  Saved::ToggleCanvasPanelShift = !Saved::ToggleCanvasPanelShift;
  Leave(Saved::ToggleCanvasPanelShift ? "canvas_panel_shift_right" : "canvas_panel_shift_left");
  if (auto* styling = OpenScreen<StylingScreen>()) styling->SetCanvasPanelPos();
}

void CanvasShiftPopup::Leave(const char* button) {
  if (!std::exchange(isActive_, false)) return;
  // Chosen before the flag becomes 1, so that the first answer goes out as the FTUE report.
  auto report = Saved::FTUECanvasShiftPopup != 0 ? &QorvFireBaseEvents::DisplayCanvasShiftPopup
                                                 : &QorvFireBaseEvents::DisplayFTUECanvasShiftPopup;
  report(GameScreen::ingame, button, GameAction::tap);
  Saved::FTUECanvasShiftPopup = 1;
  handClick->SetActive(false);
  PopUp::instance->CloseWithTransition();
}
