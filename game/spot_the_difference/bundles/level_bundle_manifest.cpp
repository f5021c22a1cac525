/*
 * Describes the level bundles: which exist, where each lies and how a file is proved to be the
 * right one. The settings choose a manifest and build the server address for the platform, and the
 * manifest turns a level id into an entry. An entry gives its paths and compares a file with its
 * hash. A manifest that cannot be read or parsed becomes an empty one, so that each lookup finds
 * nothing.
 */
#include "game/spot_the_difference/bundles/level_bundle_manifest.h"

#include <glib.h>

#include <algorithm>
#include <memory>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/content/content_server.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;

std::string ComputeMD5(std::span<const std::uint8_t> bytes) {
  // GLib allocates the text, so it must be released with g_free; the return copies it first.
  const std::unique_ptr<char, decltype(&g_free)> text(
      g_compute_checksum_for_data(G_CHECKSUM_MD5, bytes.data(), bytes.size()), &g_free);
  return text.get();
}

std::string LevelBundleSettings::GetPlatform() {
  const std::string name = Lower(Device::Facts().platform);
  // An iPhone is mapped by hand, as its name need not contain "ios". An unknown platform is logged
  // and returned in lower case.
  if (name.find("iphone") != std::string::npos) return "ios";
  for (const char* known : {"android", "ios", "osx", "windows"})
    if (name.find(known) != std::string::npos) return known;
  LogError("[STDLevelBundleLoader] platform from: {}", name);
  return name;
}

const std::string& LevelBundleSettings::getManifestFileName() const {
  // Every platform other than ios, desktops included, reads the android manifest.
  return GetPlatform() == "ios" ? manifestFileNameiOS : manifestFileName_android;
}

std::string LevelBundleSettings::GetResolvedBaseURL() const {
  // The values fill the address by position: version, platform, then "live".
  return ContentServer::SanitizeBundleUrl(
      TextLocalization::Format(remoteBaseURL, {version, GetPlatform(), "live"}));
}

bool LevelBundleEntry::Matches(std::span<const std::uint8_t> file) const {
  // GLib writes its digits in lower case, so the manifest's hash is lowered to match. An empty
  // hash matches no file.
  return ComputeMD5(file) == Lower(hash);
}

std::string LevelBundleEntry::StoragePath() const {
  return Files::Inside(Places::Persistent() + "/STD_Levels", bundleName);
}

std::string LevelBundleEntry::ShippedPath() const {
  return Places::Shipped(fmt::format("STD_Levels/{}/{}", LevelBundleSettings::GetPlatform(), bundleName));
}

LevelBundleManifest LevelBundleManifest::Load(const std::string& fileName) {
  const std::optional<std::string> text = Files::ReadText(Places::Shipped(fileName));
  if (!text) {
    LogError("[STDLevelBundleLoader] Failed to load manifest from StreamingAssets (Android): {}", fileName);
    return {};
  }
  try {
    auto manifest = FromJson<LevelBundleManifest>(*text);
    LogInfo("[STDLevelBundleLoader] Manifest loaded successfully with {} entries.", manifest.levels.size());
    return manifest;
  } catch (const JsonError& fault) {
    LogError("[STDLevelBundleLoader] Failed to parse manifest: {}", fault.what());
    return {};
  }
}

const LevelBundleEntry* LevelBundleManifest::Find(int levelId) const {
  // With duplicate ids the first entry wins. The pointer leads into levels and holds only while
  // that vector is unchanged.
  const auto entry = std::ranges::find(levels, levelId, &LevelBundleEntry::id);
  return entry == levels.end() ? nullptr : &*entry;
}
