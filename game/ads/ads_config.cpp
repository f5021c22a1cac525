/*
 * Picks the list of ads for a platform and kind of build, and from such a list the key for one
 * type of ad.
 */
#include "game/ads/ads_config.h"

const std::vector<AdManagerConfig>& AdsConfig::Of(const std::string& platform, bool sandbox) const {
  // Static, because a reference to it is returned.
  static const std::vector<AdManagerConfig> none;
  if (platform == "Android") return sandbox ? sandboxAndroidAdsConfigs : androidAdsConfigs;
  if (platform == "iOS") return sandbox ? sandboxIOSAdsConfigs : iOSAdsConfigs;
  return none;
}

std::string AdsConfig::GetAppKey(const std::vector<AdManagerConfig>& ads, AdsType type) {
  std::string key;
  for (const AdManagerConfig& ad : ads)
    if (ad.adsType == type) key = ad.appKey;
  return key;
}
