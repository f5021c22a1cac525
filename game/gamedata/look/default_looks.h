#pragma once
// What a model wears and where it stands before the player dresses it.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

// Whole numbers from x up to, not including, y.
struct NumberRange {
  int x = 0, y = 0;
};
DESCRIBE(NumberRange, x, y)

// The item that a theme asks for, in some modes.
struct ThemeDefault {
  MyGame::SubCategory theme = MyGame::SubCategory::Modern;
  int value = 0;
  std::vector<GameMode> gameModes;
};
DESCRIBE(ThemeDefault, theme, value, gameModes)

// The theme's item, or the default one, or by chance one of the range: the first that is not 0.
int ChooseDefault(const std::vector<ThemeDefault>& themes, int defaultValue, NumberRange range,
                  MyGame::SubCategory theme, GameMode gameMode);

struct DefaultGroomConfig {
  static constexpr const char* ASSET_NAME = "DefaultGroomConfig";
  struct DefaultGroomInfo {
    MyGame::CharacterPose model{};
    NumberRange rangeValue;
    int defaultValue = -1;
    std::vector<ThemeDefault> defaultGroomDatas;
  };
  std::vector<DefaultGroomInfo> defaultGroomInfos;
  // -1, no groom, for a model that is not here.
  int GetDefaultGroom(const std::string& model, MyGame::SubCategory theme, GameMode gameMode) const;
};
DESCRIBE(DefaultGroomConfig::DefaultGroomInfo, model, rangeValue, defaultValue, defaultGroomDatas)
DESCRIBE(DefaultGroomConfig, defaultGroomInfos)

struct DefaultInnerWearConfig {
  static constexpr const char* ASSET_NAME = "DefaultInnerWearConfig";
  struct DefaultInnerWearInfo {
    MyGame::CharacterPose model{};
    NumberRange rangeValue;
    int defaultValue = 0;
    std::vector<ThemeDefault> defaultInnerWearDatas;
  };
  std::vector<DefaultInnerWearInfo> defaultInnerWearInfos;
  // 0, none, for a model that is not here.
  int GetDefaultInnerWear(const std::string& model, MyGame::SubCategory theme, GameMode gameMode) const;
};
DESCRIBE(DefaultInnerWearConfig::DefaultInnerWearInfo, model, rangeValue, defaultValue, defaultInnerWearDatas)
DESCRIBE(DefaultInnerWearConfig, defaultInnerWearInfos)

class DefaultSkintoneConfig {
 public:
  static constexpr const char* ASSET_PATH = "DefaultSkintoneConfig";
  struct SkintoneData {
    int level = 0;  // counts from 1
    std::string skintone, model;
    std::string figure;  // who comes in: the model, or another with her body and a face and hair of her own
    std::string rival;   // who wears the opponent's look
    void UpdateData(std::string newSkintone, std::string newModel) {
      skintone = std::move(newSkintone);
      model = std::move(newModel);
    }
  };
  std::vector<SkintoneData> skintoneDatas_SP, skintoneDatas_MP;
  // The skin tone's item id for a 1-based position in the order of the mode; empty when there is none.
  std::string GetSkintoneId(int level, GameMode gameMode) const;
  // The whole row; null when there is none.
  const SkintoneData* Find(int level, GameMode gameMode) const;
};
DESCRIBE(DefaultSkintoneConfig::SkintoneData, level, skintone, model, figure, rival)
DESCRIBE(DefaultSkintoneConfig, skintoneDatas_SP, skintoneDatas_MP)
// For CharacterModel::Make: the customer of the running level and her rival, or its model where it names nobody.
std::string CustomerFigure();
std::string RivalFigure();

// The background of a theme, inside a content bundle.
struct BGData {
  MyGame::SubCategory themeName = MyGame::SubCategory::Modern;
  std::string fileName, spriteAtlasName, bundleName;
};
DESCRIBE(BGData, themeName, fileName, spriteAtlasName, bundleName)

struct DefaultBGConfig {
  static constexpr const char* ASSETSPATH = "DefaultBGConfig";
  std::vector<BGData> datas;
  // Null when the theme has none.
  const BGData* GetBGData(MyGame::SubCategory themeName) const;
};
DESCRIBE(DefaultBGConfig, datas)
