// What the services tell the reports.
#include "game/analytics/state.h"
#include "game/services/consent/google_cmp_handler.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(
      [](analytics::State& now) { now.player.consents = Qorv::CMP::GoogleCMPHandler::GetConsent(); });
  return true;
}();

}  // namespace
