/*
 * Gives results a plain view of chapters and special events. Each call looks up the current mode
 * or handler afresh, and without one the queries return all false and the updates do nothing.
 */
#include "game/results/chapters.h"

#include "game/foundation/levels/level_source.h"
#include "game/special_events/special_event_handler.h"

using TimedModes::ChapterProgress;
using TimedModes::ModeHandler;

namespace {
// Empty both when no such mode is running and when the mode has no progress.
std::optional<ChapterProgress> Progress() {
  const ModeHandler* mode = ModeHandler::Current();
  return mode ? mode->Progress() : std::nullopt;
}
}  // namespace

Chapter Chapter::Current() {
  const auto progress = Progress();
  if (!progress) return {};
  // Current() cannot be null here, since Progress() has just returned a value through it.
  const int megaStars = ModeHandler::Current()->Config().Mega().starsRequired;
  const bool isAllPlayed = progress->isAllLevelsPlayed();
  return {.isAllPlayed = isAllPlayed,
          .hasMegaStars = progress->TotatlStars() >= static_cast<float>(megaStars),
          .hasGift = isAllPlayed && !progress->DueMilestones().empty()};
}

void Chapter::CountLevel(bool isFinished) {
  auto progress = Progress();
  if (!progress) return;
  ++progress->totalLevelPlayed;
  // Positions count from 0: finishing position 4 stores 5. An unfinished level passes the old
  // number again, so the last played level stays.
  progress->SetLastLevelsPlayed(isFinished ? CurrentLevel::position + 1 : progress->lastLevelPlayed);
}

void Chapter::StoreStars(int stars, bool hasBeatenOpponent) {
  if (ModeHandler* mode = ModeHandler::Current()) mode->StoreStars(stars, hasBeatenOpponent);
}

// Acts only in a chapter played to its end: entering position 3 stores 3, the number of levels
// before it.
void Chapter::MoveOn() {
  if (auto progress = Progress(); progress && progress->isAllLevelsPlayed())
    progress->SetLastLevelsPlayed(CurrentLevel::position);
}

SpecialEventsState SpecialEventsState::Current() {
  const SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  if (!events) return {};
  const auto progress = events->Progress();
  return {.isAvailable = events->IsAvailable(),
          .isEarned = events->UnlockLevelRemain() <= 0,
          .isCurrentRunning = events->IsRunning(events->selected),
          .isFirstRunning = events->IsRunning(0),
          .isBetweenEvents = progress && progress->isEventCompletedAndNewEventNotStartedYet() &&
                             !events->isRewardAvailableToCollect()};
}
