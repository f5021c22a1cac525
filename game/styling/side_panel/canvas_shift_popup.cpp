/*
 * Lets the player move the panel of canvases to the other side or decline. Every button ends in
 * Leave, which reports the tap and closes the popup once for each time it is enabled.
 */
#include "game/styling/side_panel/canvas_shift_popup.h"

#include <utility>

#include "game/analytics/events/styling_screen.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/ui/popups/popup.h"

COMPONENT(CanvasShiftPopup, (handClick), (OnClickShiftBtn, OnClickLaterBtn, OnClickCloseBtn))

void CanvasShiftPopup::OnEnable() {
  isActive_ = true;
  handClick->SetActive(Saved::FTUECanvasShiftPopup == 0);
  Saved::FtueCanvasPanelShift = true;
}

void CanvasShiftPopup::OnClickShiftBtn() {
  if (!isActive_) return;
  TrayRules::ChooseCanvasSide(!Saved::ToggleCanvasPanelShift);
  // The flag is read again after the choice, so the report names the side now chosen.
  Leave(Saved::ToggleCanvasPanelShift ? "canvas_panel_shift_right" : "canvas_panel_shift_left");
  if (InGameScript::instance) InGameScript::instance->SetCanvasPanelPos();
}

void CanvasShiftPopup::Leave(const char* button) {
  if (!std::exchange(isActive_, false)) return;
  // Picked before the flag below is set, or the first visit would be reported as a later one.
  auto report = Saved::FTUECanvasShiftPopup != 0 ? &QorvFireBaseEvents::DisplayCanvasShiftPopup
                                                 : &QorvFireBaseEvents::DisplayFTUECanvasShiftPopup;
  report(GameScreen::ingame, button, GameAction::tap);
  Saved::FTUECanvasShiftPopup = 1;
  handClick->SetActive(false);
  PopUp::instance->CloseWithTransition();
}
