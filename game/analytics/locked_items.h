#pragma once
// What the events say about a locked item that a panel offers: its price as videos lower it, and which ad was
// for it.
#include "game/analytics/report.h"

namespace analytics {

// The panel that asked for the video.
enum class Panel { LacksCurrency, HasCurrency, Tray };
Panel PanelOfVideo(const State& now);

// Which rows of the placement table apply.
enum class Rows { All, NoLaterCompanions, Plain };

// Adds the ad's placement as type, and the panel as source, for the mode and the item's currency. The versus
// comparison screen sells the popup's item, every other place the given one; without an item it adds nothing.
void AddPlacement(Report& report, Panel panel, Rows allowed, const std::optional<LockedItem>& item);

// count_total_coins or count_total_diamonds: the full price; count_coins or count_diamonds: the price after
// the videos watched so far.
void AddFullPrice(Report& report, const LockedItem& item);
void AddPrice(Report& report, const LockedItem& item, int price);
int PriceNow(const State& now, const LockedItem& item);
int VideosFor(const LockedItem& item);

// "old", "new_seen" or "new_unseen".
std::string_view ArrivalTag(std::string_view item);

}  // namespace analytics
