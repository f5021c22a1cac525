/*
 * Brings bundles from the player's storage, the shipped files or the server into memory, and keeps
 * them there by name until UnloadAll. A load first looks for the file on the device, downloads it
 * if there is none, and then looks again, because the download itself reports no result. Requests
 * for a bundle that is already loading wait for that load instead of starting another.
 */
#include "game/ai_stylist/content/ai_asset_bundle_loader.h"

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "game/content/content_server.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/local_bundles.h"

using namespace engine;

namespace Qorv::AIStylist {

// In the player's storage, on the server, and among what ships.
static const std::string kFolder = "aistylist";

std::string AIAssetBundleLoader::GetCachedBundlePath(const std::string& bundleName) {
  return LocalBundles::PathInStorage(kFolder + "/" + bundleName);
}

std::string AIAssetBundleLoader::FileOf(const std::string& bundleName) {
  const std::string cached = GetCachedBundlePath(bundleName);
  // A copy in storage goes before the shipped one. A name that storage refuses stays empty and is
  // not looked up among the shipped files either.
  return cached.empty() || Files::Exists(cached) ? cached : Places::Shipped(kFolder + "/" + bundleName);
}

Routine AIAssetBundleLoader::DownloadAndCacheBundle(std::string bundleName) {
  if (ContentServer::AssetBundleBaseUrl().empty() || GetCachedBundlePath(bundleName).empty()) co_return;
  BundleDownload download;
  co_await download.Fetch(kFolder + "/" + bundleName);
}

Routine AIAssetBundleLoader::Load(std::string bundleName) {
  // Serves as a sign of life: the map holds only a weak reference, which expires when this routine
  // ends or is stopped. The result is stored before that, so those who wait find it.
  const auto underWay = std::make_shared<bool>();
  bundleLoadRequests[bundleName] = underWay;
  if (!IsOnDevice(bundleName)) co_await DownloadAndCacheBundle(bundleName);
  const std::string file = FileOf(bundleName);
  if (file.empty()) co_return LogError("Failed to load asset bundle: {} is not on the device", bundleName);

  const auto request = Bundle::Load(file);
  co_await Done(request);
  if (request->result) loadedBundles[bundleName] = std::move(request->result);
  else if (file == GetCachedBundlePath(bundleName)) Files::Delete(file);
}

Routine AIAssetBundleLoader::LoadAssetBundleAsyncDedup(std::string bundleName,
                                                       std::function<void(Bundle*)> callback) {
  // A waiter does not try again: if the load it waited for failed or was stopped, it gets null.
  if (const std::weak_ptr<void> other = bundleLoadRequests[bundleName]; !other.expired())
    while (!other.expired()) co_await NextFrame();
  else if (!loadedBundles.contains(bundleName)) co_await Load(bundleName);
  const auto found = loadedBundles.find(bundleName);
  callback(found == loadedBundles.end() ? nullptr : found->second.get());
}

Routine AIAssetBundleLoader::DownloadAllBundlesForTheme(std::string theme,
                                                        std::vector<std::string> bundleNames,
                                                        std::function<void(float)> progress) {
  if (theme.empty() || bundleNames.empty())
    co_return LogError("Cannot download bundles: Invalid theme or bundle list");
  // The mark is taken away first and set again only after the last bundle, so a run that is
  // stopped halfway leaves the theme unmarked.
  fetchedThemes_.erase(theme);
  float done = 0;
  for (const std::string& name : bundleNames) {
    if (!IsOnDevice(name)) co_await DownloadAndCacheBundle(name);
    // Bundles already on the device count as done too: with four in the list the steps are 0.25,
    // 0.5, 0.75 and 1.
    if (progress) progress(++done / static_cast<float>(bundleNames.size()));
    co_await Seconds(0.1);
  }
  fetchedThemes_.insert(theme);
}

void AIAssetBundleLoader::UnloadAll(bool cleanupCache) {
  loadedBundles.clear();
  if (cleanupCache) Files::DeleteFolder(Places::Persistent() + "/" + kFolder);
}

}  // namespace Qorv::AIStylist
