#pragma once
// Which bundles are on this device.
#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

#include "engine/core/describe.h"

// The list of bundles of this version: "AssetPackList".
struct AssetPackListClass {
  std::string AssetPath;
  std::vector<std::string> list_to_stream;    // ship with the game
  std::vector<std::string> list_to_download;  // come from the content server
  std::vector<std::string> list_to_update;    // are replaced after an update
  bool ContainsInLocal(const std::string& name) const;
  bool ContainsInRemote(const std::string& name) const;
  bool ContainsInAny(const std::string& name) const {
    return ContainsInLocal(name) || ContainsInRemote(name);
  }

  // The one that ships with this version.
  static const AssetPackListClass& Shipped();
};
DESCRIBE(AssetPackListClass, AssetPath, list_to_stream, list_to_download, list_to_update)

struct LocalBundles {
  // The file of a bundle in the player's storage; empty for a name that no file may have.
  static std::string PathInStorage(const std::string& bundleName);
  // The file it can be loaded from: in the player's storage, else among what ships. Empty when there is none.
  static std::string Find(const std::string& bundleName);

  // Looks anew which of the listed bundles that don't ship are on the device.
  static void InitLocalBundle();
  // Answers from what was found then, or has come since.
  static bool IsBundleIsAvailable(const std::string& bundleName);
  static void AddBundleInList(const std::string& bundleName);
  // Whether everything that comes from the content server is here.
  static bool IsAllBundleDownloaded();

  // How far the download of the content is; 0 at first.
  enum Status { NOT_DOWNLOADED, IS_DOWNLOADING, IS_DOWNLOADED, IS_LOADED_IN_MEMORY };
  static int GetPackStatus();
  static void SetPackStatus(int status);
  // The same of one bundle, in the setting of its name.
  static void SetPackStatus(const std::string& bundleName, int status);

 private:
  static inline std::optional<std::unordered_set<std::string>> stored;  // none before the first look
};
