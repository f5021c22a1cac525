#pragma once
// Which downloaded content each level needs.
#include <string>
#include <vector>

#include "engine/core/json.h"
#include "game/foundation/vocabulary.h"

struct AssetBundleLevelInfoData {
  int level = 0;  // the level's number: its id + 1
  std::string levelName;
  std::string eventType;  // theme
  std::string modelID;
  std::vector<std::string> assetBundleList;

  AssetBundleLevelInfoData() = default;
  // A missing key or a level that is no whole number throws JsonError.
  explicit AssetBundleLevelInfoData(const engine::Json& record);
};

struct AssetBundleLevelInfo {
  static constexpr const char* OfflineAssetBundleLevelInfoJSON =
      "AssetBundleLevelInfo/OfflineAssetBundleLevelInfoJSON";
  static constexpr const char* OnlineAssetBundleLevelInfoJSON =
      "AssetBundleLevelInfo/OnlineAssetBundleLevelInfoJSON";
  static inline std::vector<AssetBundleLevelInfoData> offlineAssetBundleLevelInfoDataList;  // single player
  static inline std::vector<AssetBundleLevelInfoData> onlineAssetBundleLevelInfoDataList;   // versus

  // Reads both built-in tables.
  static void Load();
  // A table from its text; empty when the text is no JSON list.
  static std::vector<AssetBundleLevelInfoData> InitLevelInfoData(const std::string& text);
  // By the level's number; null when there is none. Special modes ask their own tables.
  static const AssetBundleLevelInfoData* GetLevelInfoData(int level, GameMode mode);
  static const AssetBundleLevelInfoData* Find(const std::vector<AssetBundleLevelInfoData>& levels, int level);
};
