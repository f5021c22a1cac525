// The player's progress, and what the result of a level adds to it.
#include <algorithm>
#include <utility>

#include "engine/settings/settings.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/mode_handler.h"

using engine::Settings;

namespace TimedModes {

// The levels of the chapter must be loaded whenever it has progress, as they are used without a
// check; callers make sure of that first.
void ModeHandler::SyncProgressionToLoadedLevelsData(int index) {
  auto progress = ProgressAt(index);
  if (!progress) return;
  const LevelsData& levels = *Chapter(index).levelsData;
  progress->EnsureStarsInitialized(levels.Count());
  progress->PruneLooks(levels.specialeventLevelOrder);
}

bool ModeHandler::IsMegaClaimed(int index) const {
  // Without progress the answer is no, which also covers an index that has none.
  const auto progress = ProgressAt(index);
  return progress && progress->isRewardClaimedForIndex(Chapter(index).config.MegaIndex());
}

bool ModeHandler::IsCompleted(int index) const {
  // The claim is asked first, and it is true only with progress, so the pointer can be used on the
  // right without a check.
  return IsMegaClaimed(index) && ProgressAt(index)->isAllLevelsPlayed();
}

bool ModeHandler::TakeFirstVisit() {
  auto progress = Progress();
  // Who has played all its levels, say from the home page, knows the story.
  if (!progress || progress->IsPlayedThrough() || std::exchange(progress->infoPopupSeen, true)) return false;
  ChapterProgress::Save();
  return true;
}

std::shared_ptr<EventInfo> ModeHandler::GetEventInfo(int level, bool returnNull) {
  // Without progress the answer is null whatever returnNull says.
  auto progress = Progress();
  return progress ? progress->LookOf(level, names.looks, returnNull) : nullptr;
}

void ModeHandler::CountFirstPlay() {
  // The count stops at the number of levels: in a chapter of 10, a count of 9 becomes 10 and then
  // stays there.
  if (auto progress = Progress())
    progress->SetLevelsPlayed(std::min(progress->levelsPlayed + 1, MaxLevels()));
}

int ModeHandler::StarPosition() const { return CurrentLevel::position; }

void ModeHandler::StoreStars(int stars, bool) {
  auto progress = Progress();
  if (!progress) return;
  // The stars belong to the position in the chapter, not to the level number. The second argument
  // is not used here.
  const bool isBest = progress->addStars(static_cast<float>(stars), StarPosition());
  // A result that is no new best, or comes after the mega reward was claimed, writes 0 and so also
  // clears what an earlier level left.
  SetNewStars(isBest && !IsMegaClaimed(selected) ? stars : 0);
}

int ModeHandler::NewStars() const {
  // The event id leads the key, so each chapter counts its own new stars.
  return Settings::GetInt(std::to_string(Config().eventId) + names.newStarsKey);
}

void ModeHandler::SetNewStars(int stars) {
  Settings::SetInt(std::to_string(Config().eventId) + names.newStarsKey, stars);
  Settings::Save();
}

}  // namespace TimedModes
