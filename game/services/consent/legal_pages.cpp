/*
 * Picks the address of the wanted page from the configuration and hands it to the device, with a
 * popup as the fallback.
 */
#include "game/services/consent/legal_pages.h"

#include "engine/device/device.h"
#include "game/analytics/events/ad_search.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/ui/popups/info_popup.h"

void OpenLegalPage(LegalPage page, std::optional<GameScreen> from) {
  const auto& pages = AppConfiguration::PRIVACY_CONFIG;
  const bool isPrivacy = page == LegalPage::Privacy;
  // Without a screen, an offline tap is not reported.
  if (from && !engine::Device::IsOnline())
    QorvFireBaseEvents::TriggerNoInternetEvents(
        *from, isPrivacy ? "privacypolicy_button" : "termsandconditions_button");
  const std::string& address = isPrivacy ? pages.PrivacyPolicyURL : pages.TermsOfServiceURL;
  // The order matters: the popup with the address comes only when there is a network and
  // OpenAddress has failed.
  if (NetworkChecks::NetworkAvailable(true) && !engine::Device::OpenAddress(address))
    Infopopup::CreateInfoPopup(isPrivacy ? "settings_privacy" : "settings_terms", address, "okaybutton");
}
