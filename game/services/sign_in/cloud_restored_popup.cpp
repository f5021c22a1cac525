/*
 * Tells the player that progress was restored and finishes the restore when the popup closes. Open
 * builds the popup and gives it its texts and follow-up; the button and the back key both end in
 * ClosePopup, which saves the player's state and then picks where to go.
 */
#include "game/services/sign_in/cloud_restored_popup.h"

#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/services/sign_in/first_launch.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(CloudRestoredPopup, (cloudMessage, deviceMessage), (ClosePopup))

void CloudRestoredPopup::Open(engine::Object* screen, const std::string& restoreType,
                              const std::string& source, std::function<void()> onClosed) {
  // With a popup already open the call is dropped, and its onClosed never runs.
  if (engine::Object::FindAny<CloudRestoredPopup>()) return;
  engine::Object* object = engine::Layouts::Make("CloudRestorePopup", screen);
  if (!object) return;
  auto* popup = object->GetInChildren<CloudRestoredPopup>();
  popup->restoreType_ = restoreType;
  popup->source_ = source;
  popup->onClosed_ = std::move(onClosed);
  // Any type other than "cloud" gets the device message, so one of the two is always shown.
  popup->cloudMessage->SetActive(restoreType == "cloud");
  popup->deviceMessage->SetActive(restoreType != "cloud");
  QorvFireBaseEvents::ProgressRestoredEvent("shown", "", restoreType, source);
}

void CloudRestoredPopup::OnCreate() {
  BackButtonScript::Answer(BackOrder::ProgressRestored, this, [this] {
    ClosePopup("close");
    return true;
  });
}

void CloudRestoredPopup::ClosePopup(std::string button) {
  CloseDialog(GetObject(), [this, button] {
    // Consent is settled before the save that follows, and only when the popup came from the first
    // launch.
    if (source_ == kFirstLaunch) SettleConsent();
    QorvPlayerState::Save(true);
    QorvFireBaseEvents::ProgressRestoredEvent("tap", button, restoreType_, source_);
    GetObject()->Destroy();
    // All that the home screen shows is of the progress before.
    if (restoreType_ == "cloud" && engine::Scenes::IsOpen(Strings::SCENE_MAIN_MENU))
      return GoStraightTo(Place::home);
    // Not reached after a cloud restore over the home screen: that one is opened anew, and
    // onClosed_ is skipped.
    if (onClosed_) onClosed_();
    if (auto* home = OpenScreen<HomeScreen>()) home->ShowPromotionPopupExplicitly();
  });
}
