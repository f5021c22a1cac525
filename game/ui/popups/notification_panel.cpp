/*
 * Handles the answers to the question about notifications. Each way out ends in Leave, which takes
 * the popup away and lets an open result screen go on. Allowing waits for the system's answer
 * first; an Instagram tap without a connection does not leave at all, but brings up the
 * no-internet panel.
 */
#include "game/ui/popups/notification_panel.h"

#include "engine/device/device.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/feedback.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/popup.h"
#include "platform/permissions/permissions.h"

using namespace engine;

COMPONENT(PNSAllowPopupHandler, (), (OnClickPNS_Allow, OnClicPNSMayBeLater, OnClickInstagram))

void PNSAllowPopupHandler::Leave() {
  PopUp::instance->Unload();
  if (auto* result = OpenScreen<ResultScreen>()) result->OnClickNextButton();
}

void PNSAllowPopupHandler::OnClickPNS_Allow() {
  QorvFireBaseEvents::LogCustomPNS(GameAction::allow_notification);
  // Set before the system's answer arrives, so a refusal counts as well.
  Saved::DontShowPNS = true;
  // The panel may be gone when the answer comes; the Ref then keeps Leave from being called on it.
  platform::Permissions::Request("android.permission.POST_NOTIFICATIONS", [panel = Ref(this)](bool) {
    if (panel) panel->Leave();
  });
}

// Leaves DontShowPNS as it is, unlike allowing.
void PNSAllowPopupHandler::OnClicPNSMayBeLater() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::later, RunState::Firebase_Event_No_Internet_Source);
  Leave();
}

void PNSAllowPopupHandler::OnClickInstagram() {
  RunState::Firebase_Event_No_Internet_Source = "pns_popup";
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "pns_popup");
  if (!Device::IsOnline()) {
    if (auto* styling = OpenScreen<StylingScreen>()) styling->DismissNPCPopUp();
    QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::pns_popup, "instagram_button");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
    // No follow is stored on this path, so the player can tap again once online.
    return;
  }
  StoredSettings::SetFollowInstagram(true);
  Saved::DontShowPNS = true;
  Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
  Leave();
}
