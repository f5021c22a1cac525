/*
 * Answers questions about a single model by searching the configuration's lists from front to
 * back. The skin tone methods get the model's code as text and share OfModel, while the underwear
 * methods compare the enumerators themselves.
 */
#include "game/foundation/styling/models.h"

#include <algorithm>

#include "game/foundation/levels/level_source.h"

using MyGame::CharacterPose;
using MyGame::SubCategory;

// By a model's code.
static const MakeupSkintoneInfo* OfModel(const std::vector<MakeupSkintoneInfo>& infos,
                                         const std::string& model) {
  auto found = std::ranges::find_if(infos, [&](auto& info) { return engine::NameOf(info.model) == model; });
  // The pointer leads into the list itself, so it holds only until the list changes.
  return found == infos.end() ? nullptr : &*found;
}

bool MakeupSkintoneConfig::ModelExist(const std::string& modelID) const {
  return OfModel(makeupSkintoneInfos, modelID) != nullptr;
}

bool MakeupSkintoneConfig::CanHideSkintone(const std::string& modelID, const std::string& skintoneID) const {
  const MakeupSkintoneInfo* info = OfModel(makeupSkintoneInfos, modelID);
  // A model without a record hides nothing.
  if (!info) return false;
  bool isMakeup = CurrentLevel::Type() == MyGame::LevelType::Makeup;
  // Every level type other than Makeup uses the dress-up list.
  const auto& removed = isMakeup ? info->removedSkintoneForMakeup : info->removedSkintoneForDressup;
  return std::ranges::find(removed, skintoneID) != removed.end();
}

InnerwearData DefaultInnerwearCoordinationConfig::GetCoordinate(bool forTop, SubCategory theme,
                                                                CharacterPose model) const {
  // The picture's name plays no part here: the first record of the theme and model is taken.
  for (const InnerwearData& data : forTop ? innerwearDatas_Top : innerwearDatas_Bottom)
    if (data.theme == theme && data.model == model) return data;
  return {};
}

void DefaultInnerwearCoordinationConfig::SetCoordinate(bool forTop, const std::string& itemId,
                                                       SubCategory theme, CharacterPose model,
                                                       glm::vec3 place) {
  auto& datas = forTop ? innerwearDatas_Top : innerwearDatas_Bottom;
  auto found = std::ranges::find_if(
      datas, [&](auto& data) { return data.name == itemId && data.theme == theme && data.model == model; });
  // Without a match nothing changes; no record is added.
  if (found != datas.end()) found->coordination = place;
}
