#include "game/services/sign_in/first_launch.h"

#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved_properties.h"

void SettleConsent() {
  if (engine::Device::IsOnline()) SavedProperties::QorvConsentShown = 2;
  engine::Settings::SetInt("FirstCMPRun", 1);
  if (auto* home = OpenScreen<HomeScreen>()) home->CMPFunction();
}
