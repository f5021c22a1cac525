/*
 * Passes impressions on to the attribution service as JSON. The ad start raises an event, the
 * connection follows a second later, and isConnected_ then opens the way. An impression that comes
 * earlier is dropped with a warning, not queued.
 */
#include "game/ads/revenue/tenjin_manager.h"

#include "engine/core/json.h"
#include "game/foundation/timing/singleton.h"
#include "platform/ads/ads.h"
#include "platform/attribution/attribution.h"

using namespace engine;

COMPONENT(TenjinManager, (APP_KEY), ())

void TenjinManager::OnCreate() {
  if (BecomeTheOne(instance, this))
    CallInitializeTenjin.Add(this, [this] { CallLater("Connect", 1, [this] { Connect(); }); });
}

void TenjinManager::Connect() {
  // The event may be raised more than once; only the first call connects.
  if (std::exchange(isConnected_, true)) return;
  LogInfo("TenjinManager connects");
  platform::Attribution().Connect(APP_KEY, platform::AppStore::Android);
}

void TenjinManager::ImpressionDataReadyEvent(const platform::AdImpression& ad) {
  if (!instance || !instance->isConnected_)
    return LogWarning("TenjinManager ImpressionDataReadyEvent: tenjin is null, impression data not sent");
  Guard("TenjinManager ImpressionDataReadyEvent: Exception occurred - ", [&] {
    // Filled by position, so the order must stay that of the struct. The literal 0 is
    // lifetime_revenue.
    const std::string json = ToJson(ImpressionDataObject{
        ad.auctionId, ad.segmentName, ad.precision, ad.revenue.value_or(0), ad.instanceId, 0, ad.placement,
        ad.ab, ad.encryptedCpm, ad.country, ad.format, ad.network, ad.instanceName});
    LogInfo("TenjinManager {}", json);
    platform::Attribution().ReportImpression(json);
  });
}
