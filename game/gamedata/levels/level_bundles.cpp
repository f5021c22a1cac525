/*
 * Turns two built-in JSON tables into static lists and looks up a level's content in them. Load
 * fills the lists through InitLevelInfoData, which builds one AssetBundleLevelInfoData per record;
 * GetLevelInfoData then picks a list by mode and scans it with Find. Load has to run first, and a
 * pointer into these lists holds only until Load replaces them.
 */
#include "game/gamedata/levels/level_bundles.h"

#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/levels/level_source.h"

using engine::Json;
using engine::JsonError;

namespace {

// A record that is no object ends here too, since find() then gives end(). The returned reference
// points into the record.
const Json& Need(const Json& record, const char* key) {
  auto value = record.find(key);
  if (value == record.end()) throw JsonError(fmt::format("A level's content has no \"{}\"", key));
  return *value;
}

std::string Text(const Json& value) { return value.is_string() ? value.get<std::string>() : value.dump(); }

}  // namespace

AssetBundleLevelInfoData::AssetBundleLevelInfoData(const Json& record) {
  std::string number = Text(Need(record, "level"));
  auto whole = engine::ParseNumber<int>(number);
  if (!whole) throw JsonError(fmt::format("\"{}\" is no level", number));
  level = *whole;
  levelName = Text(Need(record, "levelName"));
  eventType = Text(Need(record, "eventType"));
  modelID = Text(Need(record, "modelID"));
  const Json& bundles = Need(record, "assetBundleList");
  // Iterating a lone JSON text would yield that text once, so without this test it would pass as a
  // list of one.
  if (!bundles.is_array()) throw JsonError(fmt::format("The content of level {} is no list", level));
  for (const Json& bundle : bundles) assetBundleList.push_back(Text(bundle));
}

void AssetBundleLevelInfo::Load() {
  auto read = [](const char* path, std::vector<AssetBundleLevelInfoData>& levels) {
    // A record that throws does so before the assignment, so the list keeps what it held.
    engine::Guard(path, [&] { levels = InitLevelInfoData(BuiltInTables::LoadTextAssets(path)); });
  };
  read(OfflineAssetBundleLevelInfoJSON, offlineAssetBundleLevelInfoDataList);
  read(OnlineAssetBundleLevelInfoJSON, onlineAssetBundleLevelInfoDataList);
}

std::vector<AssetBundleLevelInfoData> AssetBundleLevelInfo::InitLevelInfoData(const std::string& text) {
  Json table;
  engine::Guard("Content of the levels", [&] { table = engine::ParseJson(text); });
  std::vector<AssetBundleLevelInfoData> levels;
  // A table that was never filled is null, which is no array, and gives an empty list.
  if (table.is_array())
    for (const Json& record : table) levels.emplace_back(record);
  return levels;
}

const AssetBundleLevelInfoData* AssetBundleLevelInfo::GetLevelInfoData(int level, GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return Find(onlineAssetBundleLevelInfoDataList, level);
    case GameMode::SpecialEvents:
    case GameMode::SpecialChallenge:
    case GameMode::MakeYourDress: {
      const LevelSource* source = LevelSource::Of(mode);
      return source ? source->GetAssetBundleLevelInfo(level) : nullptr;
    }
    default: return Find(offlineAssetBundleLevelInfoDataList, level);
  }
}

const AssetBundleLevelInfoData* AssetBundleLevelInfo::Find(
    const std::vector<AssetBundleLevelInfoData>& levels, int level) {
  // The first match wins if a number occurs twice.
  for (const AssetBundleLevelInfoData& info : levels)
    if (info.level == level) return &info;
  return nullptr;
}
