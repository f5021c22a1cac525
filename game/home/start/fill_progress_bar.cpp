/*
 * Runs the intro screen's progress bar, the agreement that can follow it and the changing texts
 * beside it. Until the home screen was reached in this run, WaitToFill is called every second, and
 * a full bar leads either to the agreement or to IntroScript, which checks the network and goes
 * home. After that the bar stays hidden and the prompt to tap is shown instead. SessionCounter
 * belongs to this run, whereas Saved::SessionCount counts the sessions.
 */
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/object/object.h"
#include "engine/tween/interface.h"
#include "engine/ui/label.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/sections/warm_cache.h"
#include "game/home/start/intro.h"
#include "game/persistence/player/welcome_rewards.h"
#include "game/persistence/saved.h"
#include "game/services/consent/legal_pages.h"

using namespace engine;

COMPONENT(FillProgressBar,
          (progressBar, tapToContinue, TapToContinueText, ProgressBarText, termsAndConditionsPanel),
          (OnClickStart, OpenPrivayPolicyURL, OpenTermsOfServiceURL))
COMPONENT(LoadingAssetsTextDisplay, (textBox), ())

namespace {
// The steps run 21, 42, 63, 84, 105, so the fifth call is the first to pass kFull.
constexpr int kStep = 21;  // percent a second
constexpr int kFull = 98;

}  // namespace

void FillProgressBar::OnStart() {
  const bool isFirst = SessionCounter == 0;
  ShowBar(isFirst);
  tapToContinue->SetActive(!isFirst);
  TapToContinueText->SetActive(!isFirst);
  if (isFirst) CallRepeating("WaitToFill", 1, 1, [this] { WaitToFill(); });
  // IntroScript::OnStart asks for the same; whichever comes second changes nothing.
  Qorv::HomeScreenWarmCache::BeginWarm(this);
}

void FillProgressBar::ShowBar(bool isShown) {
  progressBar->GetObject()->SetActive(isShown);
  ProgressBarText->SetActive(isShown);
}

void FillProgressBar::WaitToFill() {
  filled_ += kStep;
  // The slide ends within 0.9 seconds, before the next call a second later starts another. The
  // limit of 100 holds the last step of 105 within the bar.
  tween::Slide(progressBar.Get(), static_cast<float>(std::min(filled_, 100)), 0.9f).Ease(Ease::InOutSine);
  if (filled_ <= kFull) return;
  // Returns without cancelling the repeated call, so the check is made again every second until
  // the intro is the active scene.
  if (Saved::SessionCount >= 2 && LevelLoader::GetActiveSceneName() != Strings::SCENE_INTRO) return;
  CancelCalls("WaitToFill");
  if (Saved::SessionCount < 2) ShowTermsAndConditions();
  else CallLater("LoadMainMenu", 1, [] { IntroScript::instance->checkInternetAndProceed(); });
}

// --- The player's agreement ---

void FillProgressBar::ShowTermsAndConditions() {
  tapToContinue->SetActive(false);
  ShowBar(false);
  // An agreement that is already stored is not asked for again.
  if (Saved::QorvConsentShown != 0) IntroScript::instance->checkInternetAndProceed();
  else termsAndConditionsPanel->SetActive(true);
}

void FillProgressBar::OnClickStart() {
  Guard("Welcome rewards", [] { WelcomeRewards::ManageWelcomeRewards(); });
  AcceptQorvPrivayPolicy();
}

void FillProgressBar::AcceptQorvPrivayPolicy() {
  QorvFireBaseEvents::GDPR_Popup("gdpr_popup_accept", "accept");
  // The saved flag lets this event go out only once, not at every acceptance.
  if (Saved::FTUE_AD_PERMISSION != 1) {
    QorvFireBaseEvents::FTUE_AdPermission();
    Saved::FTUE_AD_PERMISSION = 1;
  }
  Saved::QorvConsentShown = 1;
  IntroScript::instance->checkInternetAndProceed();
}

void FillProgressBar::OpenPrivayPolicyURL() {
  GAHelper::LogFireBaseEvent("gdpr_popup_pp", "tap", "tap", true);
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "action", "tap", false);
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "source", "gdpr_popup_pp", true);
  OpenLegalPage(LegalPage::Privacy);
}
void FillProgressBar::OpenTermsOfServiceURL() {
  GAHelper::LogFireBaseEvent("gdpr_popup_tos", "tap", "tap", true);
  GAHelper::LogFireBaseEvent("tap_terms_of_service", "action", "tap", true);
  OpenLegalPage(LegalPage::Terms);
}

// --- The texts ---

void LoadingAssetsTextDisplay::OnStart() { StartRoutine(ShowTexts()); }

Routine LoadingAssetsTextDisplay::ShowTexts() {
  constexpr int kTexts = 4;
  // Starts at a random text and then goes round in order. The keys count from 1, so text 3 shows
  // "preloader_text_4" and the next one "preloader_text_1".
  int text = Random::Range(0, kTexts);
  co_await Seconds(0.1);
  for (;; text = (text + 1) % kTexts) {
    if (textBox) textBox->SetKey("preloader_text_" + std::to_string(text + 1));
    co_await Seconds(7);
  }
}
