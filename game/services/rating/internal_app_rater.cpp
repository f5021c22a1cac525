/*
 * Shows the question for a rating and lets the result screen go on after the answer. One of the
 * Init methods must first set canShowPopup, since ShowInternalAppRater does nothing without it.
 * The same flag guards the buttons, and HideInternalAppRater clears it, closes the dialog and then
 * presses Next on the result screen.
 */
#include "game/services/rating/internal_app_rater.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved.h"
#include "game/services/rating/rating_rules.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(InternalAppRater, (), (OnClickRateNowButton, OnClickLaterButton, OnClickCloseButton))
COMPONENT(AppRaterHelper, (), (removeAppRator, onRemindLaterClick, onRateClick))

constexpr const char* kSource = "auto_levelend";

// Each of these overwrites the decision of the one before, so the last call counts.
void InternalAppRater::InitAppRaterForEverySession() { canShowPopup = RatingRules::IsDueInSession(); }
void InternalAppRater::InitInternalAppRaterForGamePlays() { canShowPopup = RatingRules::IsDueByGamePlays(); }
void InternalAppRater::InitInternalAppRater() {
  canShowPopup = RatingRules::IsDueOnDay(DateMaster::instance->returnDays());
}

void InternalAppRater::ShowInternalAppRater() {
  engine::LogInfo("[InternalAppRater]: ShowInternalAppRater {}", canShowPopup);
  if (!canShowPopup) return;
  GetObject()->SetActive(true);
  // Raised before it is passed on: the first display, from a count of 0, is reported as 1.
  QorvFireBaseEvents::DisplayCustomRateUsPopup(GameAction::shown, ++Saved::RateUsPopupCount, kSource);
}

void InternalAppRater::HideInternalAppRater() {
  // Cleared before the dialog starts to close, so a second tap during the closing finds the flag
  // down and does nothing.
  canShowPopup = false;
  CloseDialog(GetObject(), [] {
    // The result screen may be gone by the time the dialog has closed.
    if (auto* result = OpenScreen<ResultScreen>()) result->OnClickNextButton();
  });
}

void InternalAppRater::OnClickRateNowButton() {
  if (!canShowPopup) return;
  if (!engine::Device::IsOnline())
    QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::levelend, "custom_rateus_popup");
  // Returns with canShowPopup still set, so the player can tap again once there is a network.
  if (!NetworkChecks::NetworkAvailable(true)) return;
  Saved::RateUsDone = true;
  SaveOnThisDevice();  // the player may not come back from the store
  QorvFireBaseEvents::TapCustomRateUsPopup(GameAction::tap, Saved::RateUsPopupCount, kSource, "rate_now");
  engine::Device::OpenAddress(AppConfiguration::RATE_US_CONFIG.RateUsLink());
  GAHelper::LogFireBaseEvent("rateus", "action", "close", true);
  GAHelper::LogFireBaseEvent("display_rateus", "popup", "close", true);
  HideInternalAppRater();
}

// Leaves RateUsDone as it is; only the way to the store sets it.
void InternalAppRater::Decline(const char* button) {
  if (!canShowPopup) return;
  HideInternalAppRater();
  QorvFireBaseEvents::TapCustomRateUsPopup(GameAction::tap, Saved::RateUsPopupCount, kSource, button);
}

void AppRaterHelper::removeAppRator() { BackButtonScript::backButtonPressed(false); }

void AppRaterHelper::onRateClick() {
  NetworkChecks::NetworkAvailable(GameScreen::apprater, EventTriggerSource::rate_button, true);
}
