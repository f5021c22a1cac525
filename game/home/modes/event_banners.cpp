/*
 * Drives two kinds of event tile on the home screen: one that rotates through the listed events
 * and leads to their common screen, and one tied to a single variant that leads straight into it.
 * Both take their handler, next banner and state reports from EventBanner, and supply their own
 * title, art and running behaviour. They share one saved mark of whether the unlocking is known,
 * which the variant tile sets and the state reports read.
 */
#include "game/home/modes/event_banners.h"

#include <fmt/format.h>

#include <utility>

#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/texts/text_localization.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/screens/titles.h"

using TimedModes::ChapterArt;

COMPONENT_BASE(EventBanner, TimedModes::HomeBanner, ())
COMPONENT_DERIVED(SpecialEventChapterSelect, EventBanner, (), (OnClickSpecialEventButton))
COMPONENT_DERIVED(VuvudorEdadeChapterSelect, EventBanner, (sE_EVENT_TYPE), (OnClickVuvudorEdadeButton))

namespace {
// Returns a reference into the saved progress, so the same call serves for reading and for
// assigning.
bool& IsUnlockKnown() { return Saved::SpecialEventSetProgression.unlockPopUpShown; }
}  // namespace

// --- Both ---

TimedModes::ModeHandler* EventBanner::Mode() const { return SpecialEventHandler::Instance.Get(); }
engine::Sprite* EventBanner::NextBanner() const {
  // EventIndex is virtual: the rotating tile answers 0 here, the variant tile the index of its own
  // event.
  return SpecialEvents().getNextSpecialEventBanner(EventIndex());
}

void EventBanner::ReportState(const char* status, const char* action) {
  QorvFireBaseEvents::LogDisplaySpecialEvent(IsUnlockKnown() ? "unlocked" : "locked", status,
                                             QorvFireBaseEvents::GetSpecialEventName(), action);
}

// --- The events ---

int SpecialEventChapterSelect::Featured() {
  const std::vector<int> listed = SpecialEvents().ListedEvents();
  // The result is a place in the list turned into an event index: with 3 listed events a saved
  // index of 7 gives 7 % 3 = 1, so the second one. The cast keeps a negative index from giving a
  // negative place. An empty list yields 0, which also avoids a remainder by zero.
  return listed.empty()
             ? 0
             : listed[static_cast<unsigned>(QorvPlayerState::SE_ChapterSelect_Index()) % listed.size()];
}

void SpecialEventChapterSelect::ShowTitle() {
  const std::string key = SpecialEvents().TitleKey(Featured());
  m_specialEventActualTitleText->SetKey(key);
  ReportShown("specialevents", key, QorvPlayerState::SE_ChapterSelect_Index(), LoggedChapterSelectIndex);
}

ChapterArt SpecialEventChapterSelect::RunningArt() const { return SpecialEvents().CardArt(Featured()); }

void SpecialEventChapterSelect::OnRunning() {
  // However often the running state is laid out, each tile object reports it once.
  if (!std::exchange(eventCalled_, true)) ReportState("active", "shown");
}

void SpecialEventChapterSelect::OnClickSpecialEventButton() {
  // Relies on the home screen being there; the instance is not checked.
  MainMenuScript::instance->onClickSpecialEvent();
  QorvFireBaseEvents::LogHomeScreenDisplay("specialevents", currentEventName, "tap");
}

// --- A variant ---

int VuvudorEdadeChapterSelect::EventIndex() const {
  return SpecialEvents().GetVuvudorEdadeEventIndex(sE_EVENT_TYPE);
}

void VuvudorEdadeChapterSelect::ShowTitle() {
  const int level = SpecialEventHandler::GetFashionChapterLevelId(sE_EVENT_TYPE);
  // For an event with the ID 7 at level 3 the key is "7_se_eventname_3". ProgressAt must find an
  // entry for this event, as its result is used unchecked.
  std::string key =
      fmt::format("{}_se_eventname_{}", SpecialEvents().ProgressAt(EventIndex())->eventID, level);
  // A level without a title text of its own shows the title of the event instead.
  if (!TextLocalization::Exists(key)) key = SpecialEvents().TitleKey(EventIndex());
  TimedModes::ShowTitle(*m_specialEventActualTitleText, key, TimedModes::Letters::Capitals);
  newTag->SetActive(sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid);
  // The level stands where the rotating tile passes its saved index.
  ReportShown(Formats::FormatTextWithSEEventLongName(sE_EVENT_TYPE), key, level, LoggedChapterSelectIndex);
}

ChapterArt VuvudorEdadeChapterSelect::RunningArt() const {
  return {SpecialEvents().getFashionEventMainBanner(EventIndex(), sE_EVENT_TYPE)};
}

void VuvudorEdadeChapterSelect::OnRunning() {
  playNowButtonSpecialEvent->SetActive(!IsLockActive());
  // From here on ReportState says "unlocked" instead of "locked".
  if (!IsLockActive()) IsUnlockKnown() = true;
}

void VuvudorEdadeChapterSelect::OnClickVuvudorEdadeButton() {
  if (!SpecialEventHandler::isSpecialEventAvailable()) return;
  if (!NetworkChecks::NetworkAvailable(false)) RunState::Firebase_Event_No_Internet_Source = "special_event";
  // IsEntering keeps a second tap from starting another entry while the first is under way.
  if (!NetworkChecks::NetworkAvailable(true) || SpecialEvents().IsEntering()) return;
  // The tap reports follow only after the variant has accepted the entry, so a refused tap leaves
  // none of them.
  if (!SpecialEvents().EnterVariant(sE_EVENT_TYPE)) return;
  const std::string kind = Formats::FormatTextWithSEEventLongName(sE_EVENT_TYPE);
  QorvFireBaseEvents::TapSpecialEventSelectScreen(EventIndex(), "complete");
  QorvFireBaseEvents::LogHomeScreenDisplay(kind, currentEventName, "tap");
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", kind, "home");
}
