// What the ads tell the reports and the saved counts of videos.
#include "game/ads/ad_helper.h"
#include "game/analytics/state.h"
#include "game/persistence/owners.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource([](analytics::State& now) {
    now.ads.lastVideo = QorvAdHelper::lastVideoType;
    now.ads.placement = QorvAdHelper::GetPlacementName();
    now.ads.rewardedPlacement = QorvAdHelper::RewardedAdsPlacement;
    now.ads.miniGame = QorvAdHelper::MiniGameName;
    now.ads.playSeconds = QorvAdHelper::interstitialTimer;
  });
  persistence::Ask().lastVideoType = [] { return QorvAdHelper::lastVideoType; };
  return true;
}();

}  // namespace
