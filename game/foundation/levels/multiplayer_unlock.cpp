/*
 * Works out from a list of milestones how many versus levels are open, and keeps both the rule and
 * what the player has been shown. Init reads the kept rule through Load, and a later Load can
 * replace it. The lookups count on milestones sorted by rising level. The computed count and the
 * one in the settings are separate; nothing here copies one to the other.
 */
#include "game/foundation/levels/multiplayer_unlock.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/level_rules.h"

using engine::Settings;
using MyGame::MultiplayerUnlockMode;

static std::string KeptRule() { return engine::Places::Persistent() + "/MultiplayerUnlockConfiguration.bin"; }

bool MultiplayerUnlockConfiguration::Init() {
  auto kept = engine::LoadOneString(KeptRule());
  if (!kept) return false;
  // False, because this text has just come from the kept file.
  if (engine::Guard("[MP_UNLOCK]", [&] { Load(*kept, false); })) return true;
  engine::Files::SetAside(KeptRule(), "holds no rule");
  return false;
}

void MultiplayerUnlockConfiguration::Load(const std::string& jsonData, bool updateCache) {
  if (jsonData.empty()) return;
  // Parsing comes before saving: a text that throws here never overwrites the kept rule.
  engine::ReadJson(*this, jsonData);
  if (updateCache) engine::SaveOneString(KeptRule(), jsonData);
}

int MultiplayerUnlockConfiguration::Threshold() const {
  return MultiplayerMilestones.empty() ? 0 : MultiplayerMilestones.back().MilestoneLevel;
}
// True for every level up to the first milestone, not just on it: with the first at 5, both 3 and
// 5 pass and 6 does not.
bool MultiplayerUnlockConfiguration::IsFirstMilestone(int SPLevel) const {
  return !MultiplayerMilestones.empty() && MultiplayerMilestones.front().MilestoneLevel >= SPLevel;
}
bool MultiplayerUnlockConfiguration::IsMilestone(int playedLevel) const {
  return std::ranges::find(MultiplayerMilestones, playedLevel, &MilestoneData::MilestoneLevel) !=
         MultiplayerMilestones.end();
}
int MultiplayerUnlockConfiguration::GetNextMilestoneLevel(int level) const {
  for (const MilestoneData& milestone : MultiplayerMilestones)
    if (milestone.MilestoneLevel > level) return milestone.MilestoneLevel;
  return 0;
}

// The last milestone reached sets the total; counts are not added up. With 5 opening 3 and 10
// opening kAll, 7 played levels give 3, but 0 in Threshold mode since 7 is below 10. From 10 on,
// kAll becomes the highest versus level.
int MultiplayerUnlockConfiguration::GetUnlockedMilestoneLevels(int played) const {
  if (UnlockMode == MultiplayerUnlockMode::Threshold && played < Threshold()) return 0;
  int unlocked = 0;
  for (const MilestoneData& milestone : MultiplayerMilestones)
    if (milestone.MilestoneLevel <= played) unlocked = milestone.LevelsUnlocked;
  return unlocked == MilestoneData::kAll ? LevelRules::GetMaxLevel(GameMode::Multiplayer) : unlocked;
}

int MultiplayerUnlockConfiguration::UnlockedMPLevels() { return Settings::GetInt("UnlockedMPLevels"); }
void MultiplayerUnlockConfiguration::SetUnlockedMPLevels(int levels) {
  Settings::SetInt("UnlockedMPLevels", levels);
  Settings::Save();
}
bool MultiplayerUnlockConfiguration::HasShownLevelEndFTUE() {
  return Settings::GetInt("HasShownLevelEndFTUE") == 1;
}
void MultiplayerUnlockConfiguration::SetHasShownLevelEndFTUE(bool shown) {
  Settings::SetInt("HasShownLevelEndFTUE", shown);
}
bool MultiplayerUnlockConfiguration::HasShownLevelSelectFTUE() {
  return Settings::GetInt("HasShownLevelSelectFTUE") == 1;
}
void MultiplayerUnlockConfiguration::SetHasShownLevelSelectFTUE(bool shown) {
  Settings::SetInt("HasShownLevelSelectFTUE", shown);
}
