/*
 * Moves a consent state other than 0 to 2 when online, sets "FirstCMPRun", and lets an open home
 * screen go on from there.
 */
#include "game/services/sign_in/first_launch.h"

#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved.h"

void SettleConsent() {
  if (Saved::QorvConsentShown != 0 && engine::Device::IsOnline()) Saved::QorvConsentShown = 2;
  engine::Settings::SetInt("FirstCMPRun", 1);
  if (auto* home = OpenScreen<HomeScreen>()) home->CMPFunction();
}
