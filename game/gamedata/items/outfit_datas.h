#pragma once
// How items are drawn on the models: one layout table for each category.
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/json.h"

// Where an item sits on a model, relative to it, and its scale.
struct ItemCoordinate {
  float x = 0, y = 0;
  float z = 1;  // the scale, of both sides
  bool operator==(const ItemCoordinate&) const = default;
};
DESCRIBE(ItemCoordinate, x, y, z)

struct Coordinates {
  std::string modelId;
  ItemCoordinate cordinate;
};
DESCRIBE(Coordinates, modelId, cordinate)

// The layout of one item.
struct OutfitInfo {
  std::string id;  // "accessory_1075"
  std::string layerName;
  int layer = -10;  // drawing order; higher is in front
  std::string assetBundleName;
  // The slot of an accessory, a jewel or face paint: one item each. "blank" is the card for wearing nothing.
  std::string placement;
  std::string backItemImage;  // drawn behind the model; empty for none
  bool ApplyWithMasking = true;
  std::vector<Coordinates> coordinatesList;

  // The number in the id; 0, with an error in the log, when there is none.
  int GetID() const;
  // Null for a model that the item has no place on.
  const Coordinates* GetCoordinates(const std::string& modelId) const;
  void AddorUpdateCordinates(const std::string& modelId, const ItemCoordinate& cordinate);
};
DESCRIBE(OutfitInfo, id, layerName, layer, assetBundleName, placement, backItemImage, ApplyWithMasking,
         coordinatesList)

// The layout table of a category. Look-ups take the first record of an id.
class OutfitDatas {
 public:
  std::vector<OutfitInfo> outfitLayerDatas;

  // Null when there is none.
  const OutfitInfo* GetOutfitInfo(const std::string& id) const;
  OutfitInfo* GetOutfitInfo(const std::string& id);
  // These two tell the log when there is none.
  std::string GetAssetBundleName(const std::string& id) const;
  bool ContainsID(const std::string& id) const;
  void Update(const std::string& id, const std::string& layerName);
  void Update(const std::string& id, int layer);

 private:
  // Where each id stands; made again when the list has another length.
  mutable std::unordered_map<std::string, std::size_t> places_;
  mutable std::size_t indexed_ = 0;
};
DESCRIBE(OutfitDatas, outfitLayerDatas)

// An item that comes with its catalogue and its layout keys in one record.
struct InventoryData {
  std::string Label, Status, Category, ScoreMap, Character, AssetBundleTag, LayerName, BackItemImage;
  bool ApplyWithMasking = false;

  InventoryData(const std::string& jsonFileName, const engine::Json& data) { UpdateData(jsonFileName, data); }
  // Empty texts are errors in the log, under the name of the file.
  void UpdateData(const std::string& jsonFileName, const engine::Json& data);
};

// Where a ring sits in its close-up, by skin tone.
struct RingCloseUpCoord {
  std::string skintoneId;
  float x = 0, y = 0, scale = 1;
};
DESCRIBE(RingCloseUpCoord, skintoneId, x, y, scale)
