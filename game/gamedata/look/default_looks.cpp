/*
 * Looks up what a model starts with: groom, inner wear, skin tone, figure and background. Groom
 * and inner wear find the model's row first and then share ChooseDefault, which may roll a random
 * item, so two calls can differ. Skin tone and figures both go through Find, which turns a
 * position in a mode into a row of the single-player or versus table. Pointers returned here point
 * into the config's own vectors and last only while those stay unchanged.
 */
#include "game/gamedata/look/default_looks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/random.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"

using engine::LogInfo;

namespace {

// The rows hold the model as an enum and callers pass its name, so the names are compared.
template <class Info>
const Info* OfModel(const std::vector<Info>& infos, const std::string& model) {
  auto info =
      std::ranges::find_if(infos, [&](const Info& info) { return engine::NameOf(info.model) == model; });
  return info == infos.end() ? nullptr : &*info;
}

}  // namespace

int ChooseDefault(const std::vector<ThemeDefault>& themes, int defaultValue, NumberRange range,
                  MyGame::SubCategory theme, GameMode gameMode) {
  // Only the first entry of a theme is looked at; a second one with other modes is not reached.
  // With entry value 0, default 0 and range 3 to 6, the result is 3, 4 or 5.
  auto entry = std::ranges::find(themes, theme, &ThemeDefault::theme);
  if (entry != themes.end() && entry->value != 0 &&
      std::ranges::find(entry->gameModes, gameMode) != entry->gameModes.end())
    return entry->value;
  return defaultValue != 0 ? defaultValue : engine::Random::Range(range.x, range.y);
}

int DefaultGroomConfig::GetDefaultGroom(const std::string& model, MyGame::SubCategory theme,
                                        GameMode gameMode) const {
  // A row's defaultValue starts at -1, which is not 0 and so is returned as it is. For a random
  // groom the row must say 0.
  const DefaultGroomInfo* info = OfModel(defaultGroomInfos, model);
  return info ? ChooseDefault(info->defaultGroomDatas, info->defaultValue, info->rangeValue, theme, gameMode)
              : -1;
}

int DefaultInnerWearConfig::GetDefaultInnerWear(const std::string& model, MyGame::SubCategory theme,
                                                GameMode gameMode) const {
  const DefaultInnerWearInfo* info = OfModel(defaultInnerWearInfos, model);
  return info ? ChooseDefault(info->defaultInnerWearDatas, info->defaultValue, info->rangeValue, theme,
                              gameMode)
              : 0;
}

std::string DefaultSkintoneConfig::GetSkintoneId(int level, GameMode gameMode) const {
  const SkintoneData* customer = Find(level, gameMode);
  return customer ? customer->skintone : "";
}

auto DefaultSkintoneConfig::Find(int level, GameMode gameMode) const -> const SkintoneData* {
  // Levels below 1 are read as the first position.
  int id = GameDataManager::GetLevelOrder(gameMode, std::max(level - 1, 0));
  LogInfo("GetSkintoneId before{} {}", level, id);
  bool isVersus = gameMode == GameMode::Multiplayer;
  if (gameMode == GameMode::SpecialEvents || gameMode == GameMode::SpecialChallenge) {
    const LevelSource* source = LevelSource::Of(gameMode);
    if (!source) return nullptr;
    // The source must be asked with the event's own id, before the next line replaces it with the
    // actual level number.
    isVersus = !source->IsLevelSinglePlayer(id);
    id = source->GetActualLevelNumber(id);
  } else if (gameMode != GameMode::SinglePlayer && !isVersus) {
    return nullptr;
  }
  LogInfo("GetSkintoneId after{}", id + 1);
  const auto& levels = isVersus ? skintoneDatas_MP : skintoneDatas_SP;
  // Ids count from 0 and rows from 1. For level 3 the order is asked for position 2; if it gives
  // id 7, the row with level 8 is taken.
  auto found = std::ranges::find(levels, id + 1, &SkintoneData::level);
  return found == levels.end() ? nullptr : &*found;
}

// The member pointer chooses between customer and rival. Without a config or a row the current
// model's name is the answer.
static std::string FigureOf(std::string DefaultSkintoneConfig::SkintoneData::*role) {
  const std::string& model = RunState::CurrentModelName;
  const auto* config = Qorv::GameManager::defaultSkintoneConfig;
  const auto* customer = config ? config->Find(CurrentLevel::position + 1, CurrentLevel::mode) : nullptr;
  // The row counts only while its model is the current one; otherwise the figure would belong to
  // another model's body.
  return customer && customer->model == model && !(customer->*role).empty() ? customer->*role : model;
}

std::string CustomerFigure() { return FigureOf(&DefaultSkintoneConfig::SkintoneData::figure); }
std::string RivalFigure() { return FigureOf(&DefaultSkintoneConfig::SkintoneData::rival); }

// If a theme has several rows, the first is used.
const BGData* DefaultBGConfig::GetBGData(MyGame::SubCategory themeName) const {
  auto data = std::ranges::find(datas, themeName, &BGData::themeName);
  return data == datas.end() ? nullptr : &*data;
}
