// The wedding treats and the levels against the clock.
#include <algorithm>
#include <limits>

#include "game/analytics/context.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/special_events/special_event_handler.h"

using Qorv::GameManager;

// Tells the two variants from all other types, None included. OnEntering sets the game's variant
// flag by this answer.
bool SpecialEventHandler::IsSupportedFashionEventType(SE_EVENT_TYPE type) {
  return type == SE_EVENT_TYPE::VuvudorEdade || type == SE_EVENT_TYPE::ZozivudUruzid;
}

SE_EVENT_TYPE SpecialEventHandler::GetSelectedEventType() const {
  return Selected() ? Chapter(selected).event_type : SE_EVENT_TYPE::None;
}

// Finds the first event of the type, or -1. A type that is not a variant gives -1 without a
// search, even if the set has such an event.
int SpecialEventHandler::GetVuvudorEdadeEventIndex(SE_EVENT_TYPE type) const {
  if (IsSupportedFashionEventType(type))
    for (int index = 0; index < ChapterCount(); ++index)
      if (ChapterAt(index) && Chapter(index).event_type == type) return index;
  return -1;
}

// Only ZozivudUruzid has an index of its own; any other type gets that of VuvudorEdade.
int SpecialEventHandler::GetFashionChapterLevelId(SE_EVENT_TYPE type) {
  return type == SE_EVENT_TYPE::ZozivudUruzid ? QorvPlayerState::rudeDizaIndex()
                                              : QorvPlayerState::vuvudorEdadeIndex();
}

engine::Sprite* SpecialEventHandler::getFashionEventMainBanner(int index, SE_EVENT_TYPE type,
                                                               int bannerKeyOverride) const {
  const SpecialEvent* event = getSpeciEventFromSet(index);
  // An override of 0 or more wins over the player's own index. A negative key becomes a huge
  // size_t and fails the size check below, as does key 3 in a list of three banners; both end at
  // the general banner.
  const auto key =
      static_cast<std::size_t>(bannerKeyOverride >= 0 ? bannerKeyOverride : GetFashionChapterLevelId(type));
  const bool hasOne = event && event->event_type == type && key < event->vuvudorEdadeMainBannerList.size();
  return Picture(hasOne ? event->vuvudorEdadeMainBannerList[key] : "", specialEventMainBanner.Get());
}

// --- Going in ---

bool SpecialEventHandler::EnterVariant(SE_EVENT_TYPE type) {
  const int index = GetVuvudorEdadeEventIndex(type);
  if (!IsRunning(index)) return false;
  // The flag is set before the chapter is entered, because GetLevelOrder and LevelsPlace answer by
  // it.
  GameManager::SetVuvudorEdade(true, type);
  EnterChapter(index);
  return true;
}

// Sets the selection again from the type the game manager holds. Outside a variant, or when the
// set has no event of that type, the selection stays as it was.
void SpecialEventHandler::EnsureFashionEventSelection() {
  if (const int index = GetVuvudorEdadeEventIndex(GameManager::sE_EVENT_TYPE);
      GameManager::IsVuvudorEdadeEvent && index >= 0)
    selected = index;
}

// Runs for ordinary events too, and for them it switches the variant flag off, so that none is
// left over from an earlier visit.
void SpecialEventHandler::OnEntering() {
  const SE_EVENT_TYPE type = GetSelectedEventType();
  GameManager::SetVuvudorEdade(IsSupportedFashionEventType(type), type);
}

Place SpecialEventHandler::LevelsPlace() const {
  return GameManager::IsVuvudorEdadeEvent ? Place::wedding_treats : Place::special_event_levels;
}

// A level that was chosen by its id is played wherever it stands now.
int SpecialEventHandler::PositionToContinue() const {
  // Uses the order with the changes of the variant, so the position fits what GetLevelOrder gives
  // to others: with 7, 3, 9 and the id 3 it is 1. An ordinary event started from the carousel
  // ignores the chosen id, and an id that is not in the order falls back to the base class.
  const std::vector<int> order = GetLevelOrder();
  const auto chosen = std::ranges::find(order, CurrentLevel::id);
  const bool isNextOfEvent = !GameManager::IsVuvudorEdadeEvent &&
                             RunState::LEVELSTARTSOURCE == QorvFireBaseEvents::FeaturedEventCarouselSource;
  if (chosen == order.end() || isNextOfEvent) return ModeHandler::PositionToContinue();
  return static_cast<int>(chosen - order.begin());
}

// --- Their order ---

std::vector<int> SpecialEventHandler::GetLevelOrder() const {
  // Until ReorderLevelsForVuvudorEdade has stored an order, the list is empty and the order of the
  // base class holds.
  if (GameManager::IsVuvudorEdadeEvent && Selected())
    if (const auto& reordered = Chapter(selected).specialeventLevelOrderReordered; !reordered.empty())
      return reordered;
  return ModeHandler::GetLevelOrder();
}

void SpecialEventHandler::ReorderLevelsForVuvudorEdade() {
  if (!Selected()) return;
  // Starts from the base order each time, so the result does not depend on an earlier sorting.
  std::vector<int> order = ModeHandler::GetLevelOrder();
  // Open levels get -1 and come first, then the done ones by time, and those done without a known
  // time last. If 2 was done at 500, 3 without a time, and 1 and 4 are open, then 1, 2, 3, 4
  // becomes 1, 4, 2, 3. The sort must be stable to keep equal levels in their base order.
  std::ranges::stable_sort(order, {}, [this](int level) -> std::int64_t {
    const auto look = GetEventInfo(level, true);
    if (!look || !look->isCracked) return -1;
    return look->crackedTime != 0 ? look->crackedTime : std::numeric_limits<std::int64_t>::max();
  });
  // The order is stored, not worked out on each request, so a level that is done later keeps its
  // place until this runs again.
  Chapter(selected).specialeventLevelOrderReordered = std::move(order);
}
