/*
 * Carries scored looks from the old look file into the player's state when the installed version
 * is below 3.8. Run gives Add the file's list and the state's list of each of two modes, and Add
 * changes the latter in place. It goes by level number from 0 to levelCount - 1, so looks with
 * other ids stay behind.
 */
#include "game/persistence/look_port.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/foundation/constants/level_rules.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"

void LookPort::Add(const LookFile::Looks& old, int levelCount, LookFile::Looks& looks) {
  for (int level = 0; level < levelCount; ++level) {
    auto isOfLevel = [level](const auto& look) { return look && look->eventID == level; };
    auto before = std::ranges::find_if(old, isOfLevel);
    if (before == old.end() || (*before)->score <= 0) continue;
    auto now = std::ranges::find_if(looks, isOfLevel);
    // A present look without a score gives way, a scored one stays even if the old score is
    // higher: old 4 replaces 0, but not 2.
    if (now != looks.end() && (*now)->score > 0) continue;
    auto copy = std::make_shared<EventInfo>(**before);
    if (now == looks.end()) looks.push_back(std::move(copy));
    else *now = std::move(copy);
  }
}

void LookPort::Run() {
  if (Saved::INSTALLED_VERSION >= 3.8f) return;
  auto& lists = LookFile::Instance().lists;
  Add(lists["StyleDiary"], LevelRules::GetMaxLevel(GameMode::SinglePlayer), Saved::SinglePlayerEventInfos);
  Add(lists["OnlineContest"], LevelRules::GetMaxLevel(GameMode::Multiplayer), Saved::MultiPlayerEventInfos);
  engine::LogInfo("[CLOUDPORTING_SAVEMANAGER]: The player has looks of {} levels and {} versus levels",
                  Saved::SinglePlayerEventInfos.size(), Saved::MultiPlayerEventInfos.size());
}
