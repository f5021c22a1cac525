/*
 * Closes the popup scene from either button of both panels; the first panel also reports its
 * showing and which button was tapped.
 */
#include "game/ui/tips/feature_tips.h"

#include "game/analytics/events/home.h"
#include "game/foundation/scenes/screens.h"
#include "game/ui/popups/popup.h"

COMPONENT(RudeDizaFtuePopup, (), (OnClickOkayButton, OnClickCloseButton))
COMPONENT(CamFtuePopup, (), (OnClickOkayButton, OnClickCloseButton))

void RudeDizaFtuePopup::OnEnable() { QorvFireBaseEvents::EventInfoPopup("home", "shown", ""); }

void RudeDizaFtuePopup::Leave(const char* button) {
  PopUp::instance->CloseWithTransition();
  QorvFireBaseEvents::EventInfoPopup("home", "tap", button);
}

void CamFtuePopup::OnClickOkayButton() { PopUp::instance->CloseWithTransition(); }

// Tied to disabling, not to the tap, so the flag falls however the panel goes away.
void CamFtuePopup::OnDisable() { StylingScreen::isSHowingFtue = false; }
