#pragma once
// Bundles that ship with the game, for those who keep a copy in the player's storage until the server has a
// newer one.
#include <memory>
#include <string>

#include "engine/bundles/bundle.h"

struct StreamingAssetsBundleLoader {
  struct Result {
    std::unique_ptr<engine::Bundle> bundle;
    engine::Bytes bytes;  // of its file
    bool HasBundle() const { return bundle != nullptr; }
  };
  // Leaves the result empty when no such bundle ships, or when it is damaged.
  static engine::Routine Load(std::string bundleName, Result& result);
  // Writes a bundle into the player's storage beside the game, and then notes its version in the setting of its name.
  static void CacheToPersistentData(const std::string& bundleName, int bundleVersion, engine::Bytes bytes);
};
