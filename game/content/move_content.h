#pragma once
// Keeps the player's storage in step with the installed version: bundles that an update replaced are deleted, and
// those that ship with the game are copied there.
#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/component.h"

// The checksums of a version's bundles: "BundleInfoJSON/BundleInfoJSON_Android".
struct AssetBundleInfo {
  std::string Name;
  std::uint32_t CRC = 0;  // compared for equality only
  std::string Version;
};
DESCRIBE(AssetBundleInfo, Name, CRC, Version)

struct AssetBundleInfoJSON {
  static constexpr const char* ResourcePath = "BundleInfoJSON/BundleInfoJSON_Android";
  std::vector<AssetBundleInfo> assetBundleInfoList;
};
DESCRIBE(AssetBundleInfoJSON, assetBundleInfoList)

// The bundles of this version that are new or differ from those of the version before.
std::vector<std::string> ChangedBundles(const AssetBundleInfoJSON& before, const AssetBundleInfoJSON& now);

// Does its work once, when the game starts with more than 20 MB of free storage.
class MoveContent : public engine::Component {
 public:
  COMPONENT_TYPE(MoveContent)
  static inline engine::Ref<MoveContent> instance;
  static constexpr int NOT_DOWNLOADED = 0, IS_MOVED = 2;
  // Whether every bundle that ships with the game was copied and is still there.
  static int GetAssetBundleMoveStatus();

  void OnCreate() override;
  void OnStart() override;
  // After the saved records, before anything asks for a bundle.
  int StartOrder() const override { return -50; }

 private:
  void CheckAssetBundleCRC();
  void CheckForUpdatedFiles();
  engine::Routine MoveLocalBundles();
};
