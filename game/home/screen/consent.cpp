// Advertisements start when the consent platform has settled whether the player agrees.
#include "platform/consent/consent.h"

#include "engine/settings/settings.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/constants/run_state.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "game/services/consent/google_cmp_handler.h"
#include "game/services/consent/tracking_primer.h"

using Qorv::CMP::ConsentResult;
using Qorv::CMP::GoogleCMPHandler;

namespace {
// Seconds.
constexpr double kBeforeChange = 0.5, kBeforeClose = 5;
}  // namespace

void MainMenuScript::CMPATTFunction() {
  Qorv::ATT::CheckATT(Qorv::ATT::ATTPrimerSource::GDPR);
  RequestConsent("new");
}
void MainMenuScript::CMPFunction() {
  if (engine::Settings::GetInt("FirstCMPRun") == 1) RequestConsent("updated");
}

void MainMenuScript::CMPFunctionUpdateScenario() {
  if (!Saved::IsFirstRun) RequestConsent("updated", [] { RunState::CMPPopupIsShowing = true; });
}

// One question for each visit, and none once there was an answer.
void MainMenuScript::RequestConsent(const char* userType, std::function<void()> onAnswer) {
  if (isCMPRequested_ || GoogleCMPHandler::CONSENT_REQUESTED()) return;
  isCMPRequested_ = true;
  WhenFree([this, userType, onAnswer] {
    // Its form may come at any moment: other popups wait for the answer, though not for ever.
    CallLater("ConsentUnderway", GoogleCMPHandler::REQUEST_TIMEOUT(), [] {});
    GoogleCMPHandler::Instance().SendRequest(
        [screen = engine::Ref(this), userType, onAnswer](ConsentResult result) {
          if (onAnswer) onAnswer();
          if (screen) screen->ConsentAnswered(result, userType);
        });
  });
}

void MainMenuScript::ConsentAnswered(ConsentResult result, const char* userType) {
  const bool isSettled = result == ConsentResult::NotRequired || result == ConsentResult::Obtained;
  CancelCalls("PleaseWait");
  CancelCalls("ShowCMPCloseButton");
  if (isSettled) {
    CancelCalls("ConsentUnderway");
    CallLater("PleaseWait", kBeforeChange, [this] { cmpLoadingScreen->SetActive(false); });
    if (isCMPInitilized_) return;
    StartAds();
    QorvFireBaseEvents::GoogleCMPNativePopup(std::string_view(userType) == "new");
  } else if (!isCMPInitilized_) {
    CallLater("PleaseWait", kBeforeChange, [this] {
      cmpLoadingScreen->SetActive(true);
      cmpLoadingCloseButton->SetActive(false);
      QorvFireBaseEvents::GoogleCMPPleaseWaitPopup("shown");
    });
    // Under the platform's own form it could not be tapped.
    CallRepeating("ShowCMPCloseButton", kBeforeChange + kBeforeClose, kBeforeChange,
                  [this] { cmpLoadingCloseButton->SetActive(!platform::Consent().IsFormShown()); });
  }
}

void MainMenuScript::StartAds() {
  isCMPInitilized_ = true;
  if (QorvAdHelper::instance) QorvAdHelper::instance->InitializeIronSource();
}

// Until the way out shows, she has to wait.
void MainMenuScript::StopWaitingForConsent() {
  if (cmpLoadingCloseButton->IsActive()) CloseCMPLoadingScreen();
}

void MainMenuScript::CloseCMPLoadingScreen() {
  CancelCalls("ShowCMPCloseButton");
  cmpLoadingScreen->SetActive(false);
  CancelCalls("ConsentUnderway");
  GoogleCMPHandler::ForceSetConsent(false);
  if (isCMPInitilized_) return;
  QorvFireBaseEvents::GoogleCMPPleaseWaitPopup("tap");
  StartAds();
}
