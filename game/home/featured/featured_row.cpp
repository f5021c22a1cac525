/*
 * Builds the row of featured tiles from a section's entries and keeps the marks below in step with
 * it. HandleLayout remembers the config, replaces the tiles, fits the number of marks and only
 * then hands over to the carousel. That order matters, because TakeItems announces the first tile
 * at once, and ShowMark needs its position and the marks.
 */
#include "game/home/featured/featured_row.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "game/analytics/context.h"
#include "game/analytics/events/home.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/shared_values.h"
#include "game/home/featured/carousel.h"
#include "game/home/featured/featured_tile.h"

using namespace engine;

namespace Qorv {

COMPONENT(FeaturedEventList,
          (featuredEventPrefab, contentParent, infiniteScroll, autoScrollStartDelay, marks, markColor,
           currentMarkColor),
          (EnableUI))

void FeaturedEventList::OnCreate() { infiniteScroll->turned.Add(this, &FeaturedEventList::ShowMark); }
void FeaturedEventList::OnEnable() { QorvFireBaseEvents::SECarouselSource = GameScreen::none; }

// Hands over a copy, because HandleLayout assigns its argument to currentConfig and would
// otherwise assign it to itself.
void FeaturedEventList::ResetToNextItem() { HandleLayout(HomeScreenConfig(currentConfig)); }

void FeaturedEventList::HandleLayout(const HomeScreenConfig& config) {
  currentConfig = config;
  while (!contentParent->Children().empty()) contentParent->Children().back()->DestroyNow();
  if (!featuredEventPrefab)
    return LogError(
        "[FeaturedEventList] featuredEventPrefab missing — Featured carousel cannot spawn tiles.");

  const auto& entries = config.HomeScreensList;
  for (int position = 0; const HomeScreenList& entry : entries) {
    if (position == 0)
      QorvFireBaseEvents::FeaturedEvent = QorvFireBaseEvents::MapFeaturedEventAnalytics(
          entry.IsVuvudorEdadeEvent, entry.sE_EVENT_TYPE, NameOf(entry.ModeOption));
    Object* tile = Object::Copy(featuredEventPrefab.Get(), contentParent.Get());
    tile->name = fmt::format("FeaturedEvent_{}", position);
    tile->Get<FeaturedEventsItem>()->SetData(entry, position++);
  }
  // One mark stays even for no entries, as the pattern for later copies. Five marks and three
  // entries lose two; for one entry or none the rest is hidden below.
  while (marks->Children().size() > std::max<std::size_t>(entries.size(), 1))
    marks->Children().back()->DestroyNow();
  while (marks->Children().size() < entries.size()) Object::Copy(marks->Children().front(), marks.Get());
  marks->SetActive(entries.size() > 1);

  infiniteScroll->TakeItems();
  // TakeItems has switched the backward wrap off, and a call left from an earlier layout would
  // switch it on too soon.
  CancelCalls("EnableInfiniteScroll");
  CallLater("EnableInfiniteScroll", autoScrollStartDelay, [this] { infiniteScroll->WrapBothWays(); });
}

void FeaturedEventList::ShowMark(Object& tile) {
  // The tile's own number, not its sibling index, since the carousel moves tiles about: tile 0 at
  // the far end still lights mark 0.
  const int position = tile.Get<FeaturedEventsItem>()->Position();
  for (Object* mark : marks->Children())
    mark->Get<Image>()->SetColor(mark->SiblingIndex() == position ? currentMarkColor : markColor);
}

void FeaturedEventList::EnableUI(bool enable) {
  QorvFireBaseEvents::LogDisplaySpecialEvent("unlocked", enable ? "active" : "inactive",
                                             QorvFireBaseEvents::GetSpecialEventName(),
                                             enable ? "shown" : "hide");
  GetObject()->SetActive(enable);
}

}  // namespace Qorv
