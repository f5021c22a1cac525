/*
 * Looks up items by id in the table of a category, changes their layers and coordinates, and fills
 * an inventory record from JSON. The lookups and changes by id in the table go through
 * GetOutfitInfo, which keeps an index from id to position and builds it when first needed.
 * Positions rather than pointers are stored, so the index survives a move of the list's memory.
 */
#include "game/gamedata/items/outfit_datas.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "game/gamedata/items/table.h"

using engine::LogError;

// --- One item ---

int OutfitInfo::GetID() const { return Table::GetIntId(id); }

const Coordinates* OutfitInfo::GetCoordinates(const std::string& modelId) const {
  for (const Coordinates& place : coordinatesList)
    if (place.modelId == modelId) return &place;
  return nullptr;
}

// The cast is sound because this method is not const, so the found entry belongs to an object that
// may be changed. A known model keeps its place in the list and gets the new coordinates.
void OutfitInfo::AddorUpdateCordinates(const std::string& modelId, const ItemCoordinate& cordinate) {
  if (auto* place = const_cast<Coordinates*>(GetCoordinates(modelId))) place->cordinate = cordinate;
  else coordinatesList.push_back({modelId, cordinate});
}

// --- The table of a category ---

const OutfitInfo* OutfitDatas::GetOutfitInfo(const std::string& id) const {
  auto find = [&]() -> const OutfitInfo* {
    auto place = places_.find(id);
    return place == places_.end() ? nullptr : &outfitLayerDatas[place->second];
  };
  // The index is used only while the list has the size it was built for, which also keeps the
  // stored positions in range. A hit must still bear the id asked for, otherwise the index is
  // rebuilt. A miss at equal size is taken as final, without a rebuild.
  if (indexed_ == outfitLayerDatas.size())
    if (const OutfitInfo* info = find(); !info || info->id == id) return info;
  places_.clear();
  // emplace keeps the first position, so of two items with the same id the earlier one is found.
  for (std::size_t i = 0; i < outfitLayerDatas.size(); ++i) places_.emplace(outfitLayerDatas[i].id, i);
  indexed_ = outfitLayerDatas.size();
  return find();
}
OutfitInfo* OutfitDatas::GetOutfitInfo(const std::string& id) {
  // as_const picks the const overload; without it this method would call itself without end.
  return const_cast<OutfitInfo*>(std::as_const(*this).GetOutfitInfo(id));
}

std::string OutfitDatas::GetAssetBundleName(const std::string& id) const {
  if (const OutfitInfo* info = GetOutfitInfo(id)) return info->assetBundleName;
  LogError("No asset bundle name for item {}", id);
  return "";
}

// Logs each id that is not found. GetOutfitInfo gives the same answer without a log entry.
bool OutfitDatas::ContainsID(const std::string& id) const {
  if (GetOutfitInfo(id)) return true;
  LogError("{}", id);
  return false;
}

void OutfitDatas::Update(const std::string& id, const std::string& layerName) {
  // An empty name does not erase the layer name, and an unknown id is ignored silently.
  if (OutfitInfo* info = GetOutfitInfo(id); info && !layerName.empty()) info->layerName = layerName;
}
void OutfitDatas::Update(const std::string& id, int layer) {
  if (OutfitInfo* info = GetOutfitInfo(id)) info->layer = layer;
}

// --- Items in one record ---

void InventoryData::UpdateData(const std::string& jsonFileName, const engine::Json& data) {
  // One table of keys and fields drives both loops, so a new text needs only a new pair here.
  const std::pair<const char*, std::string*> texts[] = {
      {"Label", &Label},         {"Status", &Status},
      {"Category", &Category},   {"ScoreMap", &ScoreMap},
      {"Character", &Character}, {"AssetBundleTag", &AssetBundleTag},
      {"LayerName", &LayerName}, {"BackItemImage", &BackItemImage},
  };
  for (auto [key, text] : texts) {
    // A missing key or a value that is no text empties the field, so nothing of an earlier record
    // stays behind.
    auto value = data.find(key);
    *text = value != data.end() && value->is_string() ? value->get<std::string>() : "";
  }
  // Unlike the texts, the flag keeps its present value when the key is missing or not a boolean.
  if (auto masking = data.find("ApplyWithMasking"); masking != data.end() && masking->is_boolean())
    ApplyWithMasking = masking->get<bool>();
  // An absent key, a value of the wrong type and a text that is really empty are all logged alike.
  for (auto [key, text] : texts)
    if (text->empty()) LogError("{} value is empty for {}", key, jsonFileName);
}
