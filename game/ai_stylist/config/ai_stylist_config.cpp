/*
 * Answers which ready-made looks a level has, from two tables read out of JSON resources, one for
 * single player and one for the duels. The manager reads both when it is first asked for, and
 * afterwards only switches a pointer between them, so LoadConfig has to run for the mode in play
 * before the current table is asked. Lookups by level go through GetVideoInfoForLevel. The
 * pointers they return lead into the table itself and hold only while its entries stay as they
 * are. In an event or a challenge the chosen level is first translated to a regular one.
 */
#include "game/ai_stylist/config/ai_stylist_config.h"

#include <algorithm>
#include <ranges>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/levels/level_bundles.h"

using namespace engine;

namespace Qorv::AIStylist {

void AIStylistConfig::LoadConfigFromJson() {
  // The resource name is made from gameMode, so that must be set before the call, as the manager's
  // member initialisers do.
  const std::string name = fmt::format("AIStylist_Config_{}", NameOf(gameMode));
  const auto text = Resources::Text(name);
  if (!text) return LogError("Config file not found in Resources folder: {}", name);
  try {
    ReadJson(*this, std::string_view(*text));
  } catch (const JsonError& error) {
    LogError("Error loading config: {}", error.what());
  }
}

const AIVideoInfos* AIStylistConfig::GetVideoInfoForLevel(int levelNumber) const {
  const auto found = std::ranges::find(aiVideoInfos, levelNumber, &AIVideoInfos::level);
  return found == aiVideoInfos.end() ? nullptr : &*found;
}

std::string AIStylistConfig::GetThemeForLevel(int levelNumber) const {
  const auto* entry = GetVideoInfoForLevel(levelNumber);
  return entry ? entry->theme : "";
}

std::string AIStylistConfig::GetModelForLevel(int levelNumber) const {
  const auto* entry = GetVideoInfoForLevel(levelNumber);
  return entry ? entry->model : "";
}

std::string AIStylistConfig::GetBundleNameForLevel(int levelNumber) const {
  const auto* entry = GetVideoInfoForLevel(levelNumber);
  return entry ? entry->bundle() : "";
}

std::vector<AILevelInfos> AIStylistConfig::GetLevelInfosForLevel(int levelNumber) const {
  const auto* entry = GetVideoInfoForLevel(levelNumber);
  return entry ? entry->aiLevelInfos : std::vector<AILevelInfos>();
}

const AILevelInfos* AIStylistConfig::GetLookInfoByName(int levelNumber, const std::string& lookName) const {
  const auto* entry = GetVideoInfoForLevel(levelNumber);
  if (!entry) return nullptr;
  // The name must match exactly, letter case included, unlike the item search in LookWith.
  const auto found = std::ranges::find(entry->aiLevelInfos, lookName, &AILevelInfos::name);
  return found == entry->aiLevelInfos.end() ? nullptr : &*found;
}

std::vector<std::string> AIStylistConfig::GetItemsForLook(int levelNumber,
                                                          const std::string& lookName) const {
  const auto* look = GetLookInfoByName(levelNumber, lookName);
  return look ? look->items : std::vector<std::string>();
}

std::vector<std::vector<std::string>> AIStylistConfig::GetAllLookItemsForLevel(int levelNumber) const {
  std::vector<std::vector<std::string>> items;
  // The call returns a copy, which the loop keeps alive until it ends; the item lists are copied
  // out of it.
  for (const AILevelInfos& look : GetLevelInfosForLevel(levelNumber)) items.push_back(look.items);
  return items;
}

std::vector<const AIVideoInfos*> AIStylistConfig::GetSameThemeLevels(int currentLevel) const {
  const AIVideoInfos* current = GetVideoInfoForLevel(currentLevel);
  if (!current) return {};
  std::vector<const AIVideoInfos*> levels;
  for (const AIVideoInfos& entry : aiVideoInfos)
    if (entry.theme == current->theme && !entry.aiLevelInfos.empty()) levels.push_back(&entry);
  if (levels.size() < 2) return {};
  std::ranges::stable_sort(levels, {}, &AIVideoInfos::level);
  // Brings the current level to the front, so that the higher levels follow it and the lower ones
  // come last. With levels 3, 7, 12 and 20 and 12 as the current one, the order becomes 12, 20, 3,
  // 7, and dropping 12 leaves 20, 3, 7. A current level without looks is not in the list: find
  // then gives the end, and the order stays ascending.
  std::ranges::rotate(levels, std::ranges::find(levels, currentLevel, &AIVideoInfos::level));
  std::erase_if(levels, [&](const AIVideoInfos* entry) { return entry->level == currentLevel; });
  return levels;
}

std::string AIStylistConfig::LookWith(const std::string& item) const {
  const std::string wanted = Lower(item);
  for (const AIVideoInfos& entry : aiVideoInfos)
    for (const AILevelInfos& look : entry.aiLevelInfos)
      if (std::ranges::count(look.items, wanted, Lower)) return look.name;
  return {};
}

AIStylistConfigManager::AIStylistConfigManager() {
  singlePlayerConfig.LoadConfigFromJson();
  multiPlayerConfig.LoadConfigFromJson();
}

AIStylistConfigManager& AIStylistConfigManager::Instance() {
  static AIStylistConfigManager manager;
  return manager;
}

void AIStylistConfigManager::LoadConfig(GameMode gameMode) {
  currentConfig = gameMode == GameMode::SinglePlayer ? &singlePlayerConfig : &multiPlayerConfig;
}

const AIVideoInfos* AIStylistConfigManager::GetVideoInfo(const std::string& theme,
                                                         const std::string& model) const {
  for (const AIVideoInfos& entry : std::views::reverse(currentConfig->aiVideoInfos))
    if (entry.theme == theme && entry.model == model) return &entry;
  return nullptr;
}

static bool IsInChapter() {
  return CurrentLevel::mode == GameMode::SpecialEvents || CurrentLevel::mode == GameMode::SpecialChallenge;
}

int AIStylistConfigManager::GetCurrentLevelNumber() {
  // Without a mode the answer is 1. In a chapter its LevelSource translates the id; without such a
  // source, and in the other modes, the id itself is the number.
  if (CurrentLevel::mode == GameMode::NONE) return 1;
  const LevelSource* chapter = IsInChapter() ? LevelSource::Of(CurrentLevel::mode) : nullptr;
  return chapter ? chapter->GetActualLevelNumber(CurrentLevel::id) : CurrentLevel::id;
}

// A chapter with a story of its own names a regular level too, but has other trays and wishes.
static bool HasTheTraysOf(int regularLevel) {
  const auto* own = AssetBundleLevelInfo::GetLevelInfoData(CurrentLevel::id + 1, CurrentLevel::mode);
  const auto* regular = AssetBundleLevelInfo::GetLevelInfoData(regularLevel + 1, GameMode::Multiplayer);
  // Compares addresses, not contents: the trays are the same only when both lookups end at one and
  // the same record. A chapter level without a record has none in common.
  return own && own == regular;
}

bool AIStylistConfigManager::HasAIContentForLevel(int levelNumber) const {
  const int level = IsInChapter() ? GetCurrentLevelNumber() : levelNumber;
  return currentConfig->GetVideoInfoForLevel(level) && LevelRules::isMultiPlayerGameplay() &&
         (!IsInChapter() || HasTheTraysOf(level));
}

}  // namespace Qorv::AIStylist
