/*
 * Marks the first consent run and requests ad consent in either case; only the consent-shown value
 * depends on being online.
 */
#include "game/persistence/restore/first_launch.h"

#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/persistence/owners.h"
#include "game/persistence/saved_properties.h"

void SettleConsent() {
  if (engine::Device::IsOnline()) SavedProperties::QorvConsentShown = 2;
  engine::Settings::SetInt("FirstCMPRun", 1);
  persistence::Ask().requestAdConsent();
}
