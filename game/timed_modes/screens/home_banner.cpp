/*
 * Lays out a home banner for one chapter, running or still awaited, and refreshes its times every
 * second. HandleLayout sets the shared parts and then hands over to OnRunning or OnEnded, so a
 * derived banner has the last word. Both it and the timer stop early when the chapter has no
 * progress, leaving those parts as they were.
 */
#include "game/timed_modes/screens/home_banner.h"

#include <utility>

#include "game/analytics/events/mode_entry.h"
#include "game/foundation/library/special_event_utility.h"
#include "game/foundation/texts/text_localization.h"

namespace TimedModes {

COMPONENT_BASE(HomeBanner, engine::Component,
               (art, m_specialEventTitleText, m_specialEventActualTitleText, m_specialEventTimerText,
                m_nextspecialEventTimerText, specialEventunlocksAt, bannerTag, lockedSpecialEvent,
                nextSpecialEvent, playNowButtonSpecialEvent, newTag, specialEventButton))

void HomeBanner::OnStart() {
  if (!Mode()) return;
  Mode()->OnSetLoadComplete.Add(this, &HomeBanner::HandleLayout);
  // The set may have been found before this banner started, so the layout also runs at once
  // instead of only waiting for the event.
  HandleLayout();
  CallRepeating("updateSpecialEventTimer", 0.1, 1, [this] { updateSpecialEventTimer(); });
}

void HomeBanner::HandleLayout() {
  const ModeHandler& mode = *Mode();
  if (!mode.IsAvailable() && !mode.isLoadedConfigration) OnNotConfigured();
  const auto progress = mode.ProgressAt(EventIndex());
  if (!progress) return;

  const bool isRunning = progress->isCurrentEventRunning();
  ShowTitle();
  art->Show(isRunning ? RunningArt() : ChapterArt{NextBanner()});
  bannerTag->SetColor(
      Qorv::SpecialEvent::SpecialEventUtility::GetColorFromHexString(mode.FrontPatchColor(EventIndex())));
  specialEventButton->SetInteractable(isRunning);
  m_specialEventTitleText->GetObject()->SetActive(isRunning);
  m_specialEventTimerText->GetObject()->Parent()->SetActive(isRunning && progress->HasEnd());
  nextSpecialEvent->SetActive(!isRunning);
  lockedSpecialEvent->SetActive(isRunning && mode.IsLocked());
  specialEventunlocksAt->SetText(mode.UnlockText());
  playNowButtonSpecialEvent->SetActive(false);
  // Comes after nextSpecialEvent is set, because it switches that off again when the text for the
  // next start is empty.
  updateSpecialEventTimer();
  if (isRunning) OnRunning();
  else OnEnded();
}

void HomeBanner::updateSpecialEventTimer() {
  const auto progress = Mode()->ProgressAt(EventIndex());
  if (!progress) return;
  m_specialEventTimerText->SetText(progress->getRemainingTime1());
  const std::string untilNext = progress->getRemainingTimeForNextEventStart();
  m_nextspecialEventTimerText->SetText(untilNext);
  if (untilNext.empty()) nextSpecialEvent->SetActive(false);
}

void HomeBanner::ReportShown(std::string_view kind, const std::string& titleKey, int turn,
                             int& reportedTurn) {
  currentEventName = TextLocalization::GetTextInEnglish(titleKey);
  // exchange stores the new turn and returns the old one: with 3 stored, a call for 4 logs, and
  // the next call for 4 does not.
  if (std::exchange(reportedTurn, turn) != turn)
    QorvFireBaseEvents::LogHomeScreenDisplay(kind, currentEventName, "shown");
}

}  // namespace TimedModes
