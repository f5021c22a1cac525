/*
 * Moves the saved looks of event 70 from their old slots to the places their levels have now. The
 * fixed table leads from slot to level number, and the loaded levels lead from that number to a
 * place. A mark on the record and one in the settings keep the ids from being converted twice;
 * when there is nothing to go by, neither is set and a later call tries again.
 */
#include "game/special_events/handler/old_slots.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/settings/settings.h"
#include "game/gamedata/look/event_info.h"
#include "game/timed_modes/chapter_progress.h"

using engine::Settings;

namespace {

constexpr int kEvent = 70;
constexpr const char* kIsDone = "PVW_FT70_tick_remap_v1";
constexpr int Live128VuvudorEdade70ActualBySlot[] = {284, 285, 286, 290, 291, 292, 293, 294, 295, 296,
                                                     297, 298, 299, 300, 301, 302, 303, 304, 305, 306,
                                                     307, 308, 309, 310, 311, 312, 316, 317};
constexpr int kSlots = std::size(Live128VuvudorEdade70ActualBySlot);

// False while there is nothing to go by.
bool Remap(SpecialEventProgression& record, const std::vector<TimedModes::ChapterLevel>& levels) {
  // The table has 28 slots, so only lists of 20 to 27 levels are converted.
  if (levels.size() < 20 || levels.size() >= kSlots) return false;
  std::map<int, int> placeOf;
  for (int place = 0; place < std::ssize(levels); ++place)
    if (levels[place].actualLevel > 0) placeOf[levels[place].actualLevel] = place;
  if (placeOf.empty() || (record.specialEventInfos.empty() && record.hasUserEntered)) return false;

  std::set<int> taken;
  std::erase_if(record.specialEventInfos, [&](const std::shared_ptr<EventInfo>& look) {
    if (!look || !look->isCracked) return true;
    if (look->eventID >= 0 && look->eventID < kSlots) {
      // Slot 3 held level 290: if that level now stands at place 0, the id becomes 0. A look whose
      // level is gone is dropped.
      const auto now = placeOf.find(Live128VuvudorEdade70ActualBySlot[look->eventID]);
      if (now == placeOf.end()) return true;
      look->eventID = now->second;
    }
    // When two looks end at one place, the first stays.
    return !taken.insert(look->eventID).second;
  });
  return true;
}

}  // namespace

void RemapVuvudorEdade70InfosFromLive12_8Slots(SpecialEventProgression& record,
                                               const std::vector<TimedModes::ChapterLevel>& levels) {
  if (record.eventID != kEvent || record.ft70TickRemapVersion >= 1) return;
  // If the settings already say done, the ids count as converted and the record only gets its
  // mark.
  if (Settings::GetInt(kIsDone) != 1 && !Remap(record, levels)) return;
  record.ft70TickRemapVersion = 1;
  Settings::SetInt(kIsDone, 1);
  Settings::Save();
  TimedModes::ChapterProgress::Save();
}
