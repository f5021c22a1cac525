#pragma once
// Which file holds the pictures of a level, where it is found, and how it is known to be whole.
#include <span>
#include <string>
#include <vector>

#include "engine/core/describe.h"

// The resource "LevelBundleSettings".
struct LevelBundleSettings {
  std::string version = "11.6";  // of the content
  std::string remoteBaseURL;     // {0}: the version, {1}: the platform, {2}: "live"
  std::string manifestFileName_android = "std_levels_manifest_android.json";
  std::string manifestFileNameiOS = "std_levels_manifest_ios.json";

  // "android", "ios", "osx" or "windows".
  static std::string GetPlatform();
  const std::string& getManifestFileName() const;
  std::string GetResolvedBaseURL() const;
};
DESCRIBE(LevelBundleSettings, version, remoteBaseURL, manifestFileName_android, manifestFileNameiOS)

struct LevelBundleEntry {
  int id = 0;  // the level, counted from 1
  std::string bundleName;
  std::string hash;      // MD5 of the file
  bool isLocal = false;  // it ships with the game

  bool Matches(std::span<const std::uint8_t> file) const;
  // Of the copy in the player's storage; of the file that ships, empty when none does.
  std::string StoragePath() const;
  std::string ShippedPath() const;
};
DESCRIBE(LevelBundleEntry, id, bundleName, hash, isLocal)

struct LevelBundleManifest {
  std::vector<LevelBundleEntry> levels;

  // Without levels, and with the reason in the log, when the shipped file cannot be read.
  static LevelBundleManifest Load(const std::string& fileName);
  const LevelBundleEntry* Find(int levelId) const;
};
DESCRIBE(LevelBundleManifest, levels)

// 32 hexadecimal digits in lower case.
std::string ComputeMD5(std::span<const std::uint8_t> bytes);
