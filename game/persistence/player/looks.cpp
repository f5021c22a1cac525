/*
 * Finds the look that belongs to a level, by category. Diary, contest and bot looks sit in lists
 * that are searched and, if wished, extended here; special events and challenges leave this to
 * their mode's handler. The looks are shared pointers, so a change by the caller also shows in the
 * list.
 */
#include <algorithm>

#include "game/gamedata/look/event_info.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::EventCategory;

using Looks = std::vector<std::shared_ptr<EventInfo>>;

static std::shared_ptr<EventInfo> NewLook(EventCategory type, int eventID) {
  auto look = std::make_shared<EventInfo>();
  look->type = type;
  look->eventID = eventID;
  return look;
}

// Only eventID is compared, since each list serves one category. Empty entries are skipped, and a
// new look joins the list at once.
static std::shared_ptr<EventInfo> Find(Looks& looks, EventCategory type, int eventID, bool returnNull) {
  auto found = std::ranges::find_if(looks, [&](auto& look) { return look && look->eventID == eventID; });
  if (found != looks.end()) return *found;
  return returnNull ? nullptr : looks.emplace_back(NewLook(type, eventID));
}

// Without a handler the result is null even if returnNull is false.
static std::shared_ptr<EventInfo> FindSpecial(GameMode mode, int eventID, bool returnNull) {
  LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetEventInfo(eventID, returnNull) : nullptr;
}

std::shared_ptr<EventInfo> QorvPlayerState::GetEventInfo(EventCategory type, int eventID, bool returnNull) {
  switch (type) {
    case EventCategory::StyleDiary: return Find(SinglePlayerEventInfoList, type, eventID, returnNull);
    case EventCategory::OnlineContest: return Find(MultiPlayerEventInfoList, type, eventID, returnNull);
    case EventCategory::BotLook: return Find(BotEventInfoList, type, eventID, returnNull);
    case EventCategory::SpecialEvents: return FindSpecial(GameMode::SpecialEvents, eventID, returnNull);
    case EventCategory::SpecialChallenge: return FindSpecial(GameMode::SpecialChallenge, eventID, returnNull);
    // This look enters no list and ignores returnNull, so the caller must keep it.
    case EventCategory::Makeyourdress: return NewLook(type, eventID);
    default: return nullptr;
  }
}
