/*
 * Puts away the jewellery hint, either with a report of the closing or by toggling the full-screen
 * view instead.
 */
#include "game/styling/views/jewellery_hint.h"

#include "game/analytics/events/styling_screen.h"
#include "game/styling/in_game_script.h"
#include "game/styling/views/full_screen.h"

COMPONENT(FTUEJewelleryPanel, (effect), (HideFTUEJewelleryPanel, OpenFullScreen))

void FTUEJewelleryPanel::HideFTUEJewelleryPanel() {
  // A hint already hidden must not report its closing again.
  if (!GetObject()->IsActive()) return;
  GetObject()->SetActive(false);
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", "close", "jewellery");
}

void FTUEJewelleryPanel::OpenFullScreen() {
  GetObject()->SetActive(false);
  InGameScript::instance->fullScreenHandler->ToggleFullScreen();
}
