/*
 * Asks for the player's consent in a scene laid over the home screen and then looks for progress
 * saved in the cloud. Accepting, closing, requesting the permission and a consent given earlier
 * all meet in RemovePrivacyPopup, which does its work once. It settles and saves the answer, then
 * goes on to CheckForSavedProgress when online or straight to Leave. QorvConsentShown is what
 * tells an acceptance from a mere closing.
 */
#include "game/home/start/privacy_policy.h"

#include "engine/device/device.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/saved.h"
#include "game/services/consent/legal_pages.h"
#include "game/services/sign_in/data_conflict_popup.h"
#include "game/ui/popups/popup_transaction.h"
#include "platform/permissions/permissions.h"

using namespace engine;

COMPONENT(PrivacyPolicyScript, (qorvPrivacyPopup, PermissionBlackPatch, progressCheckMessageText),
          (AcceptQorvPrivayPolicy, closePrivacyPopup, RequestPermission, openPrivayPolicyURL,
           openTermsOfServiceURL))

void PrivacyPolicyScript::OnCreate() {
  instance = this;
  // The notice wants an answer.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] { return IsQorvPrivacyPopupActive(); });
}

void PrivacyPolicyScript::OnStart() {
  if (Saved::QorvConsentShown != 0) return RemovePrivacyPopup();
  QorvFireBaseEvents::GDPR_Popup("gdpr_popup_shown", "shown");
  PermissionBlackPatch->SetActive(true);
  qorvPrivacyPopup->SetActive(true);
}

void PrivacyPolicyScript::AcceptQorvPrivayPolicy() {
  CloseDialog(qorvPrivacyPopup.Get(), [this] {
    // A player who has already played levels does not go through the first steps again.
    if (Saved::LevelsPlayed > 0) Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
    // Must be stored before RemovePrivacyPopup, since SettleConsent reads it there, and so before
    // InitSDK as well.
    Saved::QorvConsentShown = 1;
    RemovePrivacyPopup();
    // They have waited for this answer since the start.
    if (QorvAdHelper::instance) QorvAdHelper::instance->InitSDK();
  });
}

// Closed without an answer: it is asked again at the next start, and the game goes on.
void PrivacyPolicyScript::closePrivacyPopup() {
  CloseDialog(qorvPrivacyPopup.Get(), [this] {
    // Notes only that the notice was seen. QorvConsentShown stays as it was, so SettleConsent
    // skips all that belongs to an acceptance.
    Saved::MopubGDPRPopupShown = true;
    RemovePrivacyPopup();
  });
}

void PrivacyPolicyScript::RequestPermission() {
  if (!platform::Permissions::IsGranted(Strings::ANDROID_LOCATION_PERMISSION)) {
    platform::Permissions::Request(Strings::ANDROID_LOCATION_PERMISSION);
    // The exchange stores 1 and returns the old value, so the event is logged for the first
    // request only.
    if (std::exchange(Saved::FTUE_NATIVE_PERMISSION_SHOWN, 1) != 1)
      GAHelper::LogFireBaseEvent("ftue_location_permission_popup", "action", "shown", true);
  }
  // Follows at once, without waiting for the player's answer to the system's question.
  RemovePrivacyPopup();
}

static void OpenLink(const char* tap, const char* event, LegalPage page) {
  GAHelper::LogFireBaseEvent(tap, "tap", "tap", false);
  GAHelper::LogFireBaseEvent(event, "action", "tap", false);
  GAHelper::LogFireBaseEvent(event, "source", "gdpr_popup_pp", true);
  OpenLegalPage(page, GameScreen::privacypolicy);
}

void PrivacyPolicyScript::openPrivayPolicyURL() {
  OpenLink("gdpr_popup_pp", "tap_privacy_policy", LegalPage::Privacy);
}
void PrivacyPolicyScript::openTermsOfServiceURL() {
  OpenLink("gdpr_popup_tos", "tap_terms_of_service", LegalPage::Terms);
}

void PrivacyPolicyScript::RemovePrivacyPopup() {
  // Several buttons and OnStart can lead here; a second pass would start another progress check or
  // leave twice.
  if (std::exchange(isAlreadyTriggered_, true)) return;
  qorvPrivacyPopup->SetActive(false);
  PermissionBlackPatch->SetActive(false);
  SettleConsent();
  if (Device::IsOnline()) StartRoutine(CheckForSavedProgress());
  else Leave();
}

// The stage rises only for a player who has accepted.
void PrivacyPolicyScript::SettleConsent() {
  if (Saved::QorvConsentShown != 0) {
    QorvFireBaseEvents::GDPR_Popup("gdpr_popup_accept", "accept");
    // FillProgressBar sets the same flag, so a player who accepted there does not cause this event
    // again.
    if (std::exchange(Saved::FTUE_AD_PERMISSION, 1) != 1) QorvFireBaseEvents::FTUE_AdPermission();
    Saved::MopubGDPRPopupShown = true;
    PrivacyPopupShown();
  }
  // Saves in either case, also after a closing without an answer.
  GameDataManager::SavePlayerData(false);
}

Routine PrivacyPolicyScript::CheckForSavedProgress() {
  progressCheckMessageText->SetActive(true);
  co_await Seconds(0.3);
  progressCheckMessageText->SetActive(false);
  // Looked up after the wait, because the home screen may have gone in the meantime. Without it,
  // or without cloud data, there is nothing to ask.
  MainMenuScript* home = MainMenuScript::instance.Get();
  if (!home || !CloudInitManager::HasCloudData()) co_return Leave();
  // The question lies over the home screen itself. Whoever keeps a new game is welcomed in it.
  DataConflictPopup::Open(home->GetObject(), "auto", [] {
    // The callback captures nothing of this object, because the consent scene is unloaded just
    // below while the question is still open. The home screen is therefore looked up anew.
    if (MainMenuScript::instance && IsStartGrantOpen()) MainMenuScript::instance->OpenWelcomeScreen();
  });
  LevelLoader::UnloadAdditive(Strings::SCENE_CONSENT);
}

void PrivacyPolicyScript::Leave() {
  // The consent scene is unloaded here only when no welcome screen opens.
  if (MainMenuScript::instance && IsStartGrantOpen()) MainMenuScript::instance->OpenWelcomeScreen();
  else LevelLoader::UnloadAdditive(Strings::SCENE_CONSENT);
}
