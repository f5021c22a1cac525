/*
 * Finds a bundle by name in storage, among the shipped assets or on the content server, and hands
 * it to the owner's reader. Each source ends in Read, which alone sets isLoaded. The version lies
 * in a setting of the bundle's name and decides whether the stored copy is new enough.
 */
#include "game/timed_modes/content/stored_bundle.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/settings/settings.h"
#include "game/content/content_server.h"
#include "game/content/local_bundles.h"
#include "game/content/streaming_assets.h"

using namespace engine;

namespace TimedModes {

namespace {
constexpr int kNoVersion = -1;
}

bool StoredBundle::IsPlainName(const std::string& name) {
  if (name.empty() || name.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789_-") != name.npos)
    return false;
  // A setting that exists but gives back the fallback -1 holds no version number, so the name
  // belongs to something else.
  const bool isOtherSetting = Settings::Has(name) && Settings::GetInt(name, kNoVersion) == kNoVersion;
  return !isOtherSetting && !AssetPackListClass::Shipped().ContainsInAny(name) &&
         !LocalBundles::PathInStorage(name).empty();
}

bool StoredBundle::IsOnDevice(const std::string& name) {
  return IsPlainName(name) && !LocalBundles::Find(name).empty();
}

void StoredBundle::Forget(const std::string& name) {
  // The check comes first because the name is used both as a file to delete and as a setting to
  // delete.
  if (!IsPlainName(name)) return;
  Files::Delete(LocalBundles::PathInStorage(name));
  Settings::Delete(name);
}

bool StoredBundle::Read(std::unique_ptr<Bundle> bundle) {
  if (!bundle) return false;
  try {
    read_(std::move(bundle));
    // Reached only when the reader did not throw, so a bundle it refuses counts as not loaded.
    isLoaded = true;
  } catch (const std::exception& error) {
    LogError("[StoredBundle:] QORV_ERROR: {} cannot be used: {}", name_, error.what());
  }
  return isLoaded;
}

Routine StoredBundle::LoadStored() {
  // No version is compared here; LoadLocal does that before it calls, and other callers take
  // whatever is stored.
  const std::string path = LocalBundles::PathInStorage(name_);
  if (!Files::Exists(path)) co_return;
  auto load = Bundle::Load(path);
  co_await load;
  // A copy that cannot be read is deleted with its version, so the next start does not try it
  // again.
  if (!Read(std::move(load->result))) Forget(name_);
}

Routine StoredBundle::LoadLocal() {
  // With version 4 wanted, a stored 3 is passed over and a stored 4 or 5 is read; without a
  // setting the -1 is passed over too.
  if (Settings::GetInt(name_, kNoVersion) >= version_) co_await LoadStored();
  if (isLoaded) co_return;
  StreamingAssetsBundleLoader::Result shipped;
  co_await StreamingAssetsBundleLoader::Load(name_, shipped);
  if (Read(std::move(shipped.bundle)))
    StreamingAssetsBundleLoader::CacheToPersistentData(name_, version_, std::move(shipped.bytes));
}

Routine StoredBundle::Download(std::string folder) {
  if (!folder.ends_with('/')) folder += '/';
  const std::string address = ReplaceAll(ContentServer::SanitizeBundleUrl(folder + name_), " ", "");
  co_await download.FetchFrom(address, name_, [this](auto bundle) { return Read(std::move(bundle)); });
  // What could be read but not written serves this run, and is fetched again in the next.
  if (download.result != BundleDownload::Result::Saved) co_return;
  // The version is written only after the file was saved, so the setting does not promise a copy
  // that is not there.
  Settings::SetInt(name_, version_);
  Settings::Save();
}

}  // namespace TimedModes
