/*
 * Logs a tap on the Instagram button and opens the configured page if the network check passes.
 */
#include "engine/device/device.h"
#include "engine/object/object.h"
#include "game/analytics/events.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"

// Shows the game's page.
class InstagramButton : public engine::Component {
 public:
  COMPONENT_TYPE(InstagramButton)
  void OnClick();
};
COMPONENT(InstagramButton, (), (OnClick))

void InstagramButton::OnClick() {
  // Logged before the check, so taps without a network count too.
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "home");
  if (NetworkChecks::NetworkAvailable(true))
    engine::Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
}
