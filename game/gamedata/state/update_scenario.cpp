/*
 * Carries the player's saved progress over to a changed order of levels after an update. Scores of
 * replaced levels are reset first, then the looks of a mode are put into the new order, the
 * counters of played levels are set from the result, and profile pictures of levels still open are
 * deleted. Nothing here raises the installed version, on which IsUpdate and the resets depend.
 */
#include "game/gamedata/state/update_scenario.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"

using engine::LogInfo;
using MyGame::EventCategory;

namespace {

// Levels that were replaced in a version, by their ids.
struct Replaced {
  float version;
  std::vector<int> singlePlayer, versus;
};
// An entry applies to installed versions below its own. Coming from 3.4, only the second one does;
// from 3.2 both do, and resetting levels 10 and 15 twice changes nothing more.
const Replaced kReplaced[] = {{3.3f, {7, 10, 13, 15, 23}, {5, 10, 20, 32}}, {3.5f, {10, 15}, {10}}};

// A single-player level that never takes over a score.
constexpr int kUnscoredLevel = 289;

// Only the score goes; a completed level stays completed. The log reads the old score, so it has
// to come first, and it shows ids one higher: 7 appears as 8.
void ResetScore(EventInfo& look) {
  LogInfo("Level {} is {}", look.eventID + 1, look.score > 0 ? "unlocked" : "locked");
  look.score = 0;
}

// Looks of levels that are in no order any more keep their places behind the others.
void Sort(LookList& looks, const std::vector<int>& levelIds) {
  // An id that is not in the order gets the place past its end. With the order 4, 2, 9, looks of
  // 9, 5, 2 get places 2, 3, 1 and end up as 2, 9, 5.
  auto placeOf = [&](const std::shared_ptr<EventInfo>& look) {
    return std::ranges::find(levelIds, look ? look->eventID : -1) - levelIds.begin();
  };
  std::ranges::stable_sort(looks, {}, placeOf);
}

bool IsCompleted(const LookList& looks, int levelId) {
  return std::ranges::any_of(
      looks, [levelId](const auto& look) { return look && look->eventID == levelId && look->isCracked; });
}

LookList& LooksOf(GameMode mode) {
  return mode == GameMode::Multiplayer ? Saved::MultiPlayerEventInfos : Saved::SinglePlayerEventInfos;
}

std::vector<int> LevelIds(GameMode mode) {
  // A copy, so that lowering the ids below leaves the manager's list alone.
  std::vector<int> ids = GameDataManager::GetLevelOrderList(mode);
  if (mode == GameMode::Multiplayer)
    for (int& id : ids) --id;  // stored one above the ids
  return ids;
}

}  // namespace

// --- Rules ---

EventInfo& UpdateScenario::LookOf(LookList& looks, int levelId, EventCategory type) {
  // The first look with the id wins; if there is none, one is appended. Looks are held by pointer,
  // so the returned reference outlasts later growth of the list. The type is set on new looks
  // only.
  for (const auto& look : looks)
    if (look && look->eventID == levelId) return *look;
  EventInfo& look = *looks.emplace_back(std::make_shared<EventInfo>());
  look.eventID = levelId;
  look.type = type;
  return look;
}

void UpdateScenario::ResetReplacedLevels(float installedVersion, LookList& singlePlayer, LookList& versus) {
  for (const Replaced& levels : kReplaced) {
    if (installedVersion >= levels.version) continue;
    for (int id : levels.singlePlayer) ResetScore(LookOf(singlePlayer, id, EventCategory::StyleDiary));
    for (int id : levels.versus) ResetScore(LookOf(versus, id, EventCategory::OnlineContest));
  }
}

// Keeps how many levels were completed and the sequence of their scores, but not which levels they
// were. With the order 5, 3, 8 and completed looks 3 (40 points) and 5 (70 points), level 5 gets
// 40, level 3 gets 70, and 8 is left open with 0.
int UpdateScenario::ReOrder(LookList& looks, const std::vector<int>& levelIds, int levelCount,
                            EventCategory type) {
  struct State {
    int level;
    float score;
  };
  // Levels and scores are copied out first, because the loop below overwrites the same looks.
  std::vector<State> completed;
  for (const auto& look : looks)
    if (look && look->isCracked) completed.push_back({look->eventID, look->score});
  int played = static_cast<int>(completed.size());
  int places = std::min<int>(levelIds.size(), levelCount);
  for (int place = 0; place < places; ++place) {
    EventInfo& look = LookOf(looks, levelIds[place], type);
    // Places past the number of completed levels are opened again, even if that very level had
    // been completed before.
    if (place >= played) {
      look.isCracked = false;
      look.score = 0;
    } else if (look.eventID != completed[place].level) {
      look.isCracked = true;
      bool isUnscored = type == EventCategory::StyleDiary && look.eventID == kUnscoredLevel;
      look.score = isUnscored ? 0 : completed[place].score;
    }
  }

  // Sorting waits until here because the loop may have appended looks at the end.
  Sort(looks, levelIds);
  return played;
}

// Completion and scores stay with their own levels. Completed levels that are not in the order are
// not counted.
int UpdateScenario::ReOrderByLevel(LookList& looks, const std::vector<int>& levelIds) {
  Sort(looks, levelIds);
  return static_cast<int>(std::ranges::count_if(levelIds, [&](int id) { return IsCompleted(looks, id); }));
}

void UpdateScenario::DeleteProfileFiles(GameMode mode, int levelId) {
  int index = 0;
  // The underscore after the id keeps level 1 from matching the files of level 12.
  for (const std::string& file : engine::Files::List(
           ProfilePath(mode), fmt::format("MVLB_{}_*.png.bytes", levelId), engine::Files::Depth::All)) {
    LogInfo("DeleteProfileFiles i:{} {} {}", index++, ProfileFolder(mode), levelId);
    LogInfo("DeleteProfileFiles fileName:{}", file);
    engine::Files::Delete(file);
  }
}

// --- Over the saved records ---

bool UpdateScenario::IsUpdate() { return Saved::INSTALLED_VERSION < RemoteIntake::APPLICATION_VERSION(); }

void UpdateScenario::CheckForReOrderedLevel(GameMode mode) {
  if (!IsUpdate()) return;
  // Reordering comes first, since the deletion judges by the completion marks that it leaves.
  UpdateLevelOrderV2(mode);
  DeletePicturesOfOpenLevels(mode);
}

void UpdateScenario::UpdateLevelOrderV2(GameMode mode) {
  bool isVersus = mode == GameMode::Multiplayer;
  LookList& looks = LooksOf(mode);
  if (looks.empty()) return;
  const std::vector<int> levelIds = LevelIds(mode);
  // Where versus levels can be chosen freely, progress is no unbroken row from the first place, so
  // results must not be moved by position.
  const bool isInAnyOrder = isVersus && StyleEventAccess::Now().HasChoice();
  const auto type = isVersus ? EventCategory::OnlineContest : EventCategory::StyleDiary;
  const int played = isInAnyOrder ? ReOrderByLevel(looks, levelIds)
                                  : ReOrder(looks, levelIds, LevelRules::GetMaxLevel(mode), type);
  if (isVersus) {
    // ReOrder counts all completed looks, also those beyond the last level, hence the cap.
    Saved::MultiPlayerLevelsPlayed = std::min(played, LevelRules::GetMaxLevel(mode));
    // This counter only rises: a smaller count after reordering leaves it alone.
    Saved::FBOnlinePlayedLevelCount = std::max<int>(Saved::FBOnlinePlayedLevelCount, played);
  } else {
    Saved::LevelsPlayed = played;
    Saved::FBOfflinePlayedLevelCount = std::max<int>(Saved::FBOfflinePlayedLevelCount, played);
  }
}

void UpdateScenario::DeletePicturesOfOpenLevels(GameMode mode) {
  const LookList& looks = LooksOf(mode);
  const std::vector<int> levelIds = LevelIds(mode);
  const int count = LevelRules::GetMaxLevel(mode);
  // With 3 levels played of 10, places 3 to 9 are looked at. Completed ones among them, as free
  // choice can leave, keep their pictures.
  for (std::size_t place = LevelRules::GetTotalPlayedLevelInMode(mode); place < levelIds.size(); ++place)
    if (static_cast<int>(place) < count && !IsCompleted(looks, levelIds[place]))
      DeleteProfileFiles(mode, levelIds[place]);
}
