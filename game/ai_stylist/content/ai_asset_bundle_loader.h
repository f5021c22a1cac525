#pragma once
// The bundles with the thumbnails of looks, one for each theme and model. What does not ship comes from the
// content server, into the folder "aistylist" of the player's storage.
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/bundles/bundle.h"

namespace Qorv::AIStylist {

class AIAssetBundleLoader {
 public:
  // Answers once, with null when the bundle cannot be had. All who ask while it is on its way share that load.
  engine::Routine LoadAssetBundleAsyncDedup(std::string bundleName,
                                            std::function<void(engine::Bundle*)> callback);
  // Fetches those that are not on the device, and tells the share that is done.
  engine::Routine DownloadAllBundlesForTheme(std::string theme, std::vector<std::string> bundleNames,
                                             std::function<void(float)> progress);
  void UnloadAll(bool cleanupCache);

  static bool IsOnDevice(const std::string& bundleName) { return !FileOf(bundleName).empty(); }
  // Empty for a name that would lead out of the folder.
  static std::string GetCachedBundlePath(const std::string& bundleName);

  // Whether a theme's bundles were all asked for; they need not have come.
  bool AreAllBundlesDownloadedForTheme(const std::string& theme) const {
    return fetchedThemes_.contains(theme);
  }

 private:
  static std::string FileOf(const std::string& bundleName);
  static engine::Routine DownloadAndCacheBundle(std::string bundleName);
  engine::Routine Load(std::string bundleName);

  std::map<std::string, std::unique_ptr<engine::Bundle>> loadedBundles;
  // Each lives as long as the routine that loads, also when that is stopped.
  std::map<std::string, std::weak_ptr<void>> bundleLoadRequests;
  std::set<std::string> fetchedThemes_;
};

}  // namespace Qorv::AIStylist
