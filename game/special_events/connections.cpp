// What the special events answer to the reports.
#include "game/analytics/state.h"
#include "game/foundation/constants/formats.h"
#include "game/gamedata/state/game_datas.h"
#include "game/special_events/special_event_handler.h"

namespace {

// A reference to the pointer and not a copy, so each report works with the handler of that moment.
const auto& events = SpecialEventHandler::Instance;

std::string IdOf(int index) {
  const SpecialEvent* event = events ? events->getSpeciEventFromSet(index) : nullptr;
  // An empty text stands for both cases, no handler and no event at this index.
  return event ? std::to_string(event->config.eventId) : "";
}

void Describe(analytics::State& now) {
  if (!events) return;
  now.specialEvent.id = IdOf(events->selected);
  // The index comes from the active type and not from the selection, so this id can differ from
  // the one above.
  now.specialEvent.treatId = IdOf(events->GetVuvudorEdadeEventIndex(Formats::GetActiveSEEventType()));
  now.specialEvent.levelType = events->EventType(GameDatas::SpecialEventID);
  now.specialEvent.megaStars = events->Config().Mega().starsRequired;
  // Without progress both numbers keep what the state already held; they are not set to 0.
  if (const auto progress = events->Progress()) {
    now.specialEvent.played = progress->levelsPlayed;
    now.specialEvent.stars = progress->TotatlStars();
  }
}

[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(Describe);
  analytics::Ask().specialEventId = IdOf;
  return true;
}();

}  // namespace
