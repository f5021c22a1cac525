/*
 * Shows and hides the rating question through SetActive, which also reports each change; every tap
 * ends in hiding it, except one on rating without a network.
 */
#include "game/ui/tips/rate_us.h"

#include "engine/device/device.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/persistence/saved.h"

COMPONENT(RateUsPopup, (), (OnClickRateUsButton, OnClickFeedbackButton, OnClickCloseButton))

void RateUsPopup::SetActive(bool active) {
  GetObject()->SetActive(active);
  QorvFireBaseEvents::DisplayRateUs(active);
}

void RateUsPopup::OnClickRateUsButton() {
  GAHelper::LogFireBaseEvent("rateus", "action", "rate_now", true);
  QorvFireBaseEvents::RateUsAction("rate_now");
  // The tap is already reported by now; without a network RateUsDone stays untouched, so the
  // rating does not count as done.
  if (!NetworkChecks::NetworkAvailable(GameScreen::apprater, EventTriggerSource::rate_button, true)) return;
  Saved::RateUsDone = true;
  engine::Device::OpenAddress(AppConfiguration::RATE_US_CONFIG.RateUsLink());
  SetActive(false);
}

void RateUsPopup::OnClickFeedbackButton() { SetActive(false); }
