#pragma once
// What differs from model to model.
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "game/foundation/vocabulary.h"

// Skin tones that a model does not offer.
struct MakeupSkintoneConfig {
  struct MakeupSkintoneInfo {
    MyGame::CharacterPose model{};
    std::vector<std::string> removedSkintoneForMakeup, removedSkintoneForDressup;
  };
  std::vector<MakeupSkintoneInfo> makeupSkintoneInfos;
  bool ModelExist(const std::string& modelID) const;
  // In the running level.
  bool CanHideSkintone(const std::string& modelID, const std::string& skintoneID) const;
};
using MakeupSkintoneInfo = MakeupSkintoneConfig::MakeupSkintoneInfo;
DESCRIBE(MakeupSkintoneInfo, model, removedSkintoneForMakeup, removedSkintoneForDressup)
DESCRIBE(MakeupSkintoneConfig, makeupSkintoneInfos)

// Where the underwear's pictures lie on a model.
struct DefaultInnerwearCoordinationConfig {
  struct InnerwearData {
    std::string name;  // of the picture, in the folder below
    MyGame::SubCategory theme{};
    MyGame::CharacterPose model{};
    glm::vec3 coordination{0};
    bool IsEmpty() const { return name.empty(); }
  };
  static constexpr const char* TOP_SPRITE_PATH = "DefaultInnerwear/innerweartop/";
  static constexpr const char* BOTTOM_SPRITE_PATH = "DefaultInnerwear/innerwearbottom/";

  std::vector<InnerwearData> innerwearDatas_Top, innerwearDatas_Bottom;
  // An empty record when there is none.
  InnerwearData GetCoordinate(bool forTop, MyGame::SubCategory theme, MyGame::CharacterPose model) const;
  // For the authoring tool; changes memory only.
  void SetCoordinate(bool forTop, const std::string& itemId, MyGame::SubCategory theme,
                     MyGame::CharacterPose model, glm::vec3 place);
};
using InnerwearData = DefaultInnerwearCoordinationConfig::InnerwearData;
DESCRIBE(InnerwearData, name, theme, model, coordination)
DESCRIBE(DefaultInnerwearCoordinationConfig, innerwearDatas_Top, innerwearDatas_Bottom)
