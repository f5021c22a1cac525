#pragma once
// The resource "AdsConfig": the ids under which the ad service knows the game's ads.
#include <string>
#include <vector>

#include "engine/core/describe.h"

DEFINE_ENUM(AdsType, NONE, BANNER, INTERSTITIALS, REWARDED)

struct AdManagerConfig {
  AdsType adsType = AdsType::NONE;
  std::string appKey;
};
DESCRIBE(AdManagerConfig, adsType, appKey)

struct AdsConfig {
  static constexpr const char* ASSET_PATH = "AdsConfig";
  using AdsType = ::AdsType;

  std::vector<AdManagerConfig> androidAdsConfigs, sandboxAndroidAdsConfigs, iOSAdsConfigs,
      sandboxIOSAdsConfigs;

  // The list of a platform, "Android" or "iOS", and of its test builds. Another platform has none.
  const std::vector<AdManagerConfig>& Of(const std::string& platform, bool sandbox) const;
  // The last entry of a kind counts; empty when there is none.
  static std::string GetAppKey(const std::vector<AdManagerConfig>& ads, AdsType type);
};
DESCRIBE(AdsConfig, androidAdsConfigs, sandboxAndroidAdsConfigs, iOSAdsConfigs, sandboxIOSAdsConfigs)
