#pragma once
// What design mode offers, and how each kind of piece behaves: the resources "MYDConfig", which the content build
// makes, and "MYDCanvasConfig".
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/levels/level_bundles.h"

// The handles that a piece may offer.
enum class ControlType {
  None = 0,
  Move = 1,
  Scale = 2,
  Rotate = 4,
  Delete = 8,
  Fixed = Delete,
  Fixed_Adjustable = Scale | Rotate | Delete,
  Adjustable = Move | Fixed_Adjustable,
};
DESCRIBE_ENUM(ControlType, None, Move, Scale, Rotate, Fixed, Fixed_Adjustable, Adjustable)

// Whether a set has every handle of another.
constexpr bool Allows(ControlType set, ControlType control) {
  return (static_cast<int>(set) & static_cast<int>(control)) == static_cast<int>(control);
}

struct MYDSkintonesData {
  std::string skintneID;                // "skintone_360"
  std::string thumbnail, displayImage;  // paths of pictures: her face, and all of her
};
DESCRIBE(MYDSkintonesData, skintneID, thumbnail, displayImage)

DESCRIBE(AssetBundleLevelInfoData, level, levelName, eventType, modelID, assetBundleList)

struct MYDCanvasThemeData {
  std::string themeName;
  std::vector<std::string> canvases;  // in the order of the side panel
  AssetBundleLevelInfoData assetBundleInfo;
};
DESCRIBE(MYDCanvasThemeData, themeName, canvases, assetBundleInfo)

struct MYDModelCanvasData {
  std::string modelName;
  std::vector<MYDSkintonesData> skintoneSelectionData;  // the first is her own
  std::vector<MYDCanvasThemeData> themes;
};
DESCRIBE(MYDModelCanvasData, modelName, skintoneSelectionData, themes)

struct MYDData {
  std::vector<MYDModelCanvasData> list;
};
DESCRIBE(MYDData, list)

struct MYDConfig {
  MYDData mydDatabase;

  // The first of that name; an empty record for what is not there.
  const MYDModelCanvasData& GetModelCanvasData(const std::string& modelName) const;
  const MYDCanvasThemeData& GetCanvasData(const std::string& modelName, const std::string& theme) const;
};
DESCRIBE(MYDConfig, mydDatabase)

struct CanvasTypeSettings {
  MyGame::Category canvasType = MyGame::Category::Dress;
  MyGame::CategoryType categoryType = MyGame::CategoryType::Dressup;
  bool allowMultipleItems = true, applyColorToItems = true, applyPatternToItems = true;
  ControlType allowedControls = ControlType::Adjustable;
  bool tallThumbnails = false;
  int freeItemsPerOutfit = 2;

  bool IsControlAllowed(ControlType control) const { return Allows(allowedControls, control); }
};
DESCRIBE(CanvasTypeSettings, canvasType, categoryType, allowMultipleItems, applyColorToItems,
         applyPatternToItems, allowedControls, tallThumbnails, freeItemsPerOutfit)

struct MYDCanvasConfig {
  std::vector<CanvasTypeSettings> canvasTypeSettings;

  // Null for a category without an entry.
  const CanvasTypeSettings* GetCanvasTypeSettings(MyGame::Category category) const;
};
DESCRIBE(MYDCanvasConfig, canvasTypeSettings)
