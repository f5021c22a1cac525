/*
 * Raises RunState::isNewVersion at most once for each app version, remembered by a setting whose
 * key ends in the version, and not before the second session.
 */
#include "game/gamedata/state/whats_new.h"

#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/run_state.h"
#include "game/persistence/saved.h"

using engine::Settings;

std::string WhatsNewKey() { return "WhatsNewFor" + engine::Device::Facts().appVersion; }

void MarkWhatsNew() {
  const std::string key = WhatsNewKey();
  if (Saved::SessionCount < 2 || Settings::GetInt(key) != 0) return;
  RunState::isNewVersion = true;
  Settings::SetInt(key, 1);
}
