/*
 * Works out which news of the special events a finished level brings, and logs their unlock once.
 * CheckSpecialEventsUnlockStatus first brings the saved unlockPopUpShown up to date, because both
 * its own test and AreSpecialEventsNew read that flag afterwards.
 */
#include "game/results/unlocks/event_unlock.h"

#include "game/analytics/events/special_events.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/persistence/saved.h"

EventNews CheckSpecialEventsUnlockStatus(const SpecialEventsState& events, GameMode mode) {
  auto& set = Saved::SpecialEventSetProgression;
  const LevelSource* source = LevelSource::Of(GameMode::SpecialEvents);
  if (source && source->TotalLevelsPlayed() > 0) set.unlockPopUpShown = true;

  const bool isNew = events.isEarned && !set.unlockPopUpShown;
  const bool isEvent = mode == GameMode::SpecialEvents;
  // Available events are logged here only with FastTrackToggle at 1. Unavailable ones are logged
  // after a level of another mode, as AreSpecialEventsNew yields no news for them.
  if (isNew && (events.isAvailable ? Saved::FastTrackToggle == 1 : !isEvent)) ReportSpecialEventsUnlocked();

  if (AreSpecialEventsNew(events, mode))
    return events.isCurrentRunning ? EventNews::Unlocked : EventNews::UnlockedComingSoon;
  if (isEvent && events.isAvailable && events.isBetweenEvents && !set.endPopupShown) return EventNews::Ended;
  return EventNews::None;
}

bool AreSpecialEventsNew(const SpecialEventsState& events, GameMode mode) {
  return events.isEarned && events.isAvailable && mode != GameMode::SpecialEvents &&
         !Saved::SpecialEventSetProgression.unlockPopUpShown;
}

void ReportSpecialEventsUnlocked() {
  // Sets the flag and reads its old value in one step, so a second call ends here.
  if (std::exchange(Saved::TriggeredUnlockSpecialEvent, true)) return;
  QorvFireBaseEvents::SpecialEventUnlock("levelend", "chapter_locked", "chapter", "none", 0, "none", true);
  QorvFireBaseEvents::UnlockChapter(engine::NameOf(CurrentLevel::mode),
                                    QorvFireBaseEvents::CurrentLevel() + 1, "special_events");
}
