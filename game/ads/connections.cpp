// What the ads tell the reports.
#include "game/ads/ad_helper.h"
#include "game/analytics/state.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource([](analytics::State& now) {
    now.ads.lastVideo = QorvAdHelper::lastVideoType;
    now.ads.rewardedPlacement = QorvAdHelper::RewardedAdsPlacement;
    now.ads.miniGame = QorvAdHelper::MiniGameName;
    now.ads.playSeconds = QorvAdHelper::interstitialTimer;
  });
  return true;
}();

}  // namespace
