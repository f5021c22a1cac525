#include "game/content/streaming_assets.h"

#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "game/content/local_bundles.h"

using namespace engine;

Routine StreamingAssetsBundleLoader::Load(std::string bundleName, Result& result) {
  result = {};
  // Asks for the path only to have the name checked.
  if (LocalBundles::PathInStorage(bundleName).empty()) co_return;
  std::string path = Places::Shipped("bundles/" + bundleName);
  if (path.empty()) co_return;
  auto load = Bundle::Load(path);
  if (!co_await load) co_return;
  result.bytes = Files::Read(path).value_or(Bytes());
  result.bundle = std::move(load->result);
}

bool StreamingAssetsBundleLoader::CacheToPersistentData(const std::string& bundleName, int bundleVersion,
                                                        const Bytes& bytes) {
  std::string path = LocalBundles::PathInStorage(bundleName);
  if (bytes.empty() || path.empty() || !Files::Write(path, bytes)) return false;
  LocalBundles::AddBundleInList(bundleName);
  Settings::SetInt(bundleName, bundleVersion);
  return Settings::Save();
}
