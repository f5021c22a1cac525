/*
 * Invites the player to sign in and sees the attempt through. Closing or declining leads through
 * Dismiss to Finish. Accepting closes the dialog but keeps the object alive as a listener, until
 * the cloud answers, the sign-in fails or the patience runs out. Each of these ends in Finish,
 * which takes back what Open and SignInHandler have switched on and destroys the popup.
 */
#include "game/services/sign_in/sign_in_popup.h"

#include "engine/layout/layouts.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/services/sign_in/data_conflict_popup.h"
#include "game/services/sign_in/games_account.h"
#include "game/ui/popups/info_popup.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(SignInPopupUI, (), (ClosePopup, LaterHandler, SignInHandler))

void SignInPopupUI::Open(engine::Object* screen) {
  if (!engine::Layouts::Make("SignInPopup", screen)) return;
  RunState::tutorialVisible = true;
  QorvFireBaseEvents::SignInPopupEvent("shown", "", "updated");
}

void SignInPopupUI::OnCreate() {
  BackButtonScript::Answer(BackOrder::SignIn, this, [this] {
    ClosePopup();
    return true;
  });
}

void SignInPopupUI::Dismiss(const char* button) {
  CloseDialog(GetObject(), [this, button] {
    QorvFireBaseEvents::SignInPopupEvent("tap", button, "updated");
    Finish();
    // Finish has removed the popup by now, so the home screen can bring up its promotion.
    if (auto* home = OpenScreen<HomeScreen>()) home->ShowPromotionPopupExplicitly();
  });
}

void SignInPopupUI::SignInHandler() {
  CloseDialog(GetObject(), [this] {
    QorvFireBaseEvents::SignInPopupEvent("tap", "signin", "updated");
    if (auto* home = OpenScreen<HomeScreen>()) home->ShowProgressCheck(true);
    // A cloud that never answers must not hold the player up.
    constexpr double kPatience = 20;
    // After 20 seconds without an answer Finish removes the popup and the progress check, with no
    // message to the player.
    CallLater("patience", kPatience, [this] { Finish(); });
    // Both listeners are in place before the sign-in starts, so that even an immediate answer
    // reaches them.
    CloudInitManager::OnCloudDataInited.Add(this, &SignInPopupUI::OnCloudDataLoaded);
    CloudInitManager::OnSignInFailed.Add(this, &SignInPopupUI::SignInFailed);
    CloudInitManager& cloud = CloudInitManager::Instance();
    cloud.StartRoutine(cloud.SignIn(true));
  });
}

void SignInPopupUI::OnCloudDataLoaded(bool isProgressFound) {
  QorvFireBaseEvents::SignInEvent("success");
  // The parent is fetched before Finish destroys this object, because the question about progress
  // opens on that same screen.
  engine::Object* screen = GetObject()->Parent();
  Finish();
  if (isProgressFound) DataConflictPopup::Open(screen, "sign_in_popup");
}

void SignInPopupUI::SignInFailed() {
  QorvFireBaseEvents::SignInEvent("failed");
  Finish();
  GooglePlus::TellThatSignInFailed();
}

void SignInPopupUI::Finish() {
  // Undoes the flag set in Open, and hides the progress check that only SignInHandler shows.
  RunState::tutorialVisible = false;
  if (auto* home = OpenScreen<HomeScreen>()) home->ShowProgressCheck(false);
  GetObject()->Destroy();
}
