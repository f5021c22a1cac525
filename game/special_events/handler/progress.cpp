// The player's progress in the events.
#include <algorithm>
#include <utility>

#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/special_events/handler/old_slots.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/content/levels_data.h"

using namespace TimedModes;

namespace {

SpecialEventSetProgression& SavedEvents() { return Saved::SpecialEventSetProgression; }

}  // namespace

// Picks out of the saved set the four values that ModeHandler works with for any mode; the records
// of the single events stay behind SavedEvents.
ModeHandler::SavedSet SpecialEventHandler::Saved() const {
  SpecialEventSetProgression& saved = SavedEvents();
  return {saved.eventSetID, saved.bundleName, saved.unlockPopUpShown, saved.endPopupShown};
}

// Matches the saved records to the events of the set first, because the loop then reads them
// through ProgressAt. A variant whose stars are still empty is left alone: there is nothing to
// lengthen until it has been started.
void SpecialEventHandler::ResetProgression() {
  MatchRecords(SavedEvents().eventSetsProgression, &SpecialEventProgression::specialEventType);
  // A variant may grow within its set, and the home screen shows its progress before its levels are loaded.
  for (int index = 0; index < ChapterCount(); ++index)
    if (auto progress = ProgressAt(index);
        progress && Chapter(index).IsSpecialTypeEvent() && !progress->currentStars.empty())
      progress->EnsureStarsInitialized(Chapter(index).LevelCount());
}

// Points to the saved record itself, so a write through it, as in CountItemTap, changes the
// player's progress. It may be null, and the callers here check for that before they use it.
SpecialEventProgression* SpecialEventHandler::getEventProgression(int index) const {
  return RecordOf(SavedEvents().eventSetsProgression, index);
}

std::optional<ChapterProgress> SpecialEventHandler::ProgressAt(int index) const {
  SpecialEventProgression* record = getEventProgression(index);
  if (!record) return std::nullopt;
  return ChapterProgress(*record, record->specialEventInfos, Chapter(index).config);
}

// Needs the levels of the event to be loaded, since levelsData is followed without a check. The
// remapping of old looks comes before the base class brings the record in line, so that looks are
// at their new levels by then.
void SpecialEventHandler::SyncProgressionToLoadedLevelsData(int index) {
  SpecialEventProgression* record = getEventProgression(index);
  if (!record) return;
  const LevelsData& levels = *Chapter(index).levelsData;
  if (Chapter(index).event_type == SE_EVENT_TYPE::VuvudorEdade)
    RemapVuvudorEdade70InfosFromLive12_8Slots(*record, levels.levels);
  // Both lists go by the position in the level order. A resize keeps the entries already there,
  // adds empty ones for new levels and drops those past the new end.
  record->ftItemTapCount.resize(levels.specialeventLevelOrder.size());
  record->ftIapPopupShown.resize(levels.specialeventLevelOrder.size());
  ModeHandler::SyncProgressionToLoadedLevelsData(index);
}

bool SpecialEventHandler::IsRunning(int index) const {
  const auto progress = ProgressAt(index);
  return progress && progress->isCurrentEventRunning();
}

// Due milestones alone are not enough: the player must also have entered the event.
bool SpecialEventHandler::isRewardAvailableToCollect() const {
  const auto progress = Progress();
  return progress && progress->hasUserEntered && !progress->DueMilestones().empty();
}

// The exchange stands last in the condition on purpose: it sets endPopupShown only when the event
// is really over. Placed earlier, a call during a running event would use up the one announcement.
void SpecialEventHandler::AnnounceTheEnd() const {
  const auto progress = Progress();
  if (progress && progress->isEventCompletedAndNewEventNotStartedYet() &&
      !std::exchange(SavedEvents().endPopupShown, true))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_END_SPECIAL_EVENT);
}

// The order of a variant changes with every level that is done, so its stars go by the order it came with.
int SpecialEventHandler::StarPosition() const {
  // Names the base class so that the override with the changed order is passed by. With the order
  // 5, 7, 9 and the id 9 the answer is 2; an id that is not in it gives -1.
  const std::vector<int> order = ModeHandler::GetLevelOrder();
  const auto found = std::ranges::find(order, GameDatas::SpecialEventID);
  return found == order.end() ? -1 : static_cast<int>(found - order.begin());
}

void SpecialEventHandler::CountItemTap() const {
  SpecialEventProgression* record = getEventProgression(selected);
  if (!record) return;
  ++record->seItemTapCount;
  // A position of -1 turns into the largest size_t here, so the check against the size also keeps
  // out a level that is not in the order. The total above counts such a tap all the same.
  if (const auto level = static_cast<std::size_t>(StarPosition());
      Qorv::GameManager::IsVuvudorEdadeEvent && level < record->ftItemTapCount.size())
    ++record->ftItemTapCount[level];
}

void SpecialEventHandler::CountFirstPlay() {
  ModeHandler::CountFirstPlay();
  // The base class has counted first, so the page comes from the updated progress. With a pool of
  // 10, 0 to 9 levels played give page 1 and 10 give page 2; the max keeps a pool of 0 from
  // dividing by zero.
  if (const auto progress = Progress(); progress && IsLevelSinglePlayer(GameDatas::SpecialEventID))
    Saved::CurrentPageNum = progress->levelsPlayed / std::max(Tunables::SinglePlayerLevelPool, 1) + 1;
}

int SpecialEventHandler::TotalLevelsPlayed() const {
  return Total(SavedEvents().eventSetsProgression, &SpecialEventProgression::totalLevelPlayed);
}
int SpecialEventHandler::TotalUniqueLevelsPlayed() const {
  return Total(SavedEvents().eventSetsProgression, &SpecialEventProgression::levelsPlayed);
}
