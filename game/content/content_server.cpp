/*
 * Holds the base address of the bundles and rewrites addresses that have moved. The base starts
 * from the settings file and may later be replaced by the remote configuration.
 */
#include "game/content/content_server.h"

#include "engine/resources/resources.h"
#include "game/foundation/services/remote_config_manager.h"

namespace {
const ContentServerConfig& Config() { return engine::Resources::Table<ContentServerConfig>("ContentServer"); }
}  // namespace

std::string& ContentServer::AssetBundleBaseUrl() {
  static std::string base = Config().address;
  return base;
}

std::string ContentServer::SanitizeBundleUrl(std::string url) {
  for (const MovedAddress& moved : Config().moved) {
    // An empty text is found at every position, so the loop below would keep inserting without
    // end.
    if (moved.from.empty()) continue;
    // The search goes on behind the replacement. If "a" becomes "ab", the new "a" is not found
    // again, which would never end.
    for (std::size_t at = 0; (at = url.find(moved.from, at)) != url.npos; at += moved.to.size())
      url.replace(at, moved.from.size(), moved.to);
  }
  return url;
}

std::string ContentServer::AddressOf(const std::string& bundleName) {
  return SanitizeBundleUrl(AssetBundleBaseUrl() + bundleName);
}

void ContentServer::TakeRemoteAddress() {
  // The present base is the fallback, so a missing remote value changes nothing.
  std::string address = RemoteConfigManager::FetchString("asset_bundle_url", AssetBundleBaseUrl());
  if (!address.empty()) AssetBundleBaseUrl() = SanitizeBundleUrl(address);
}
