/*
 * Turns a locked item into event parameters: the ad placement, the panel that offered it, its
 * price and how new it is. For a placement, the table is read from the top, and the first row that
 * fits the report's mode, the caller's choice of rows and the current situation wins. Currency and
 * panel then select one of that row's four placements. The situation comes from the report's own
 * snapshot, while prices, video counts and arrivals are asked of the owners when the function is
 * called.
 */
#include "game/analytics/locked_items.h"

#include <algorithm>
#include <array>

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/foundation/constants/placements.h"

namespace analytics {
namespace {

using MyGame::CurrencyType;

// Conditions can hold together: with a companion in a treat event, TreatCompanion, Companion,
// Treat and Always are all true. The order of the rows decides between them, not the order here.
enum class When { Always, Comparison, Companion, TreatCompanion, Filter, TreatFilter, Treat };

// The first row of the mode that applies counts: placements for coins and diamonds, when the player has the
// currency and when not. "{0}" is the short name of the treat kind.
struct Row {
  GameMode mode;
  When when;
  const char *hasCoins, *hasDiamonds;
  const char *lacksCoins, *lacksDiamonds;
};

using enum GameMode;
using enum When;
using P = Placements;
// Within a mode the narrower condition must stand first. If Companion stood above TreatCompanion,
// the treat placements for companions would never be reached. Companion rows also precede filter
// rows, so a companion wins when both apply. The modes listed here end with an Always row, which
// catches whatever the rows above it leave.
constexpr Row rows[] = {
    {SinglePlayer, Always, P::UNLOCK_OUTFIT_ID_W_COIN_SP, P::UNLOCK_OUTFIT_ID_W_DIAMOND,
     P::UNLOCK_OUTFIT_ID_WO_COIN, P::UNLOCK_OUTFIT_ID_WO_DIAMOND},
    {Multiplayer, Comparison, P::UNLOCK_OUTFIT_ID_W_COIN_CS_MP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_CS_MP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_CS_MP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_CS_MP},
    {Multiplayer, Always, P::UNLOCK_OUTFIT_ID_W_COIN_MP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_MP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_MP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_MP},
    {SpecialEvents, TreatCompanion, P::UNLOCK_OUTFIT_ID_W_COIN_WT_CP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_WT_CP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_WT_CP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_WT_CP},
    {SpecialEvents, Companion, P::UNLOCK_OUTFIT_ID_W_COIN_SE_CP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_SE_CP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_SE_CP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_SE_CP},
    {SpecialEvents, TreatFilter, P::UNLOCK_OUTFIT_ID_W_COIN_WT_fc, P::UNLOCK_OUTFIT_ID_W_DIAMOND_WT_fc,
     P::UNLOCK_OUTFIT_ID_WO_COIN_WT_fc, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_WT_fc},
    {SpecialEvents, Filter, P::UNLOCK_OUTFIT_ID_W_COIN_SE_fc, P::UNLOCK_OUTFIT_ID_W_DIAMOND_SE_fc,
     P::UNLOCK_OUTFIT_ID_WO_COIN_SE_fc, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_SE_fc},
    {SpecialEvents, Treat, P::UNLOCK_OUTFIT_ID_W_COIN_WT, P::UNLOCK_OUTFIT_ID_W_DIAMOND_WT,
     P::UNLOCK_OUTFIT_ID_WO_COIN_WT, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_WT},
    {SpecialEvents, Always, P::UNLOCK_OUTFIT_ID_W_COIN_SE, P::UNLOCK_OUTFIT_ID_W_DIAMOND_SE,
     P::UNLOCK_OUTFIT_ID_WO_COIN_SE, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_SE},
    {SpecialChallenge, Companion, P::UNLOCK_OUTFIT_ID_W_COIN_SC_CP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_SC_CP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_SC_CP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_SC_CP},
    {SpecialChallenge, Always, P::UNLOCK_OUTFIT_ID_W_COIN_SC, P::UNLOCK_OUTFIT_ID_W_DIAMOND_SC,
     P::UNLOCK_OUTFIT_ID_WO_COIN_SC, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_SC},
    {MakeYourDress, Companion, P::UNLOCK_OUTFIT_ID_W_COIN_MYD_CP, P::UNLOCK_OUTFIT_ID_W_DIAMOND_MYD_CP,
     P::UNLOCK_OUTFIT_ID_WO_COIN_MYD_CP, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_MYD_CP},
    {MakeYourDress, Always, P::UNLOCK_OUTFIT_ID_W_COIN_MYD, P::UNLOCK_OUTFIT_ID_W_DIAMOND_MYD,
     P::UNLOCK_OUTFIT_ID_WO_COIN_MYD, P::UNLOCK_OUTFIT_ID_WO_DIAMOND_MYD},
};

bool Holds(When when, const State& now) {
  const bool treat = now.specialEvent.treat;
  // The filter counts when both the mode of play and the styling state have it switched on.
  const bool filter = now.tuning.filterMode && now.styling.filter;
  switch (when) {
    case Always: return true;
    case Comparison: return now.open.comparison;
    case Companion: return now.styling.companion;
    case TreatCompanion: return now.styling.companion && treat;
    case Filter: return filter;
    case TreatFilter: return filter && treat;
    case Treat: return treat;
  }
  return false;
}

// Plain leaves just the Always and Comparison rows, so a treat event with a companion falls
// through to the general row of special events. NoLaterCompanions drops the Companion rows of
// SpecialChallenge and MakeYourDress but keeps those of special events.
bool Allowed(const Row& row, Rows allowed) {
  if (allowed == Rows::Plain) return row.when == Always || row.when == Comparison;
  const bool later = row.mode == SpecialChallenge || row.mode == MakeYourDress;
  return allowed == Rows::All || !(later && row.when == Companion);
}

std::string Source(Panel panel, bool comparison, CurrencyType currency) {
  const std::string_view coins = currency == CurrencyType::Coin ? "coins" : "diamonds";
  // Tested before the panel, so on the comparison screen Tray gives the same text as HasCurrency,
  // such as "buy_these_items_coins".
  if (comparison)
    return (panel == Panel::LacksCurrency ? "buy_these_items_no_" : "buy_these_items_") + std::string(coins);
  if (panel == Panel::Tray) return "assets_tray" + QorvFireBaseEvents::AD_FOR;
  // LacksCurrency with diamonds gives "not_enough_diamonds_popup", HasCurrency with coins
  // "enough_coins_popup".
  return (panel == Panel::LacksCurrency ? "not_enough_" : "enough_") + std::string(coins) + "_popup";
}

}  // namespace

Panel PanelOfVideo(const State& now) {
  // Any value other than 1 and 2 counts as the tray.
  return now.tuning.videoPanel == 1   ? Panel::LacksCurrency
         : now.tuning.videoPanel == 2 ? Panel::HasCurrency
                                      : Panel::Tray;
}

void AddPlacement(Report& report, Panel panel, Rows allowed, const std::optional<LockedItem>& item) {
  const State& now = report.now;
  auto row = std::ranges::find_if(rows, [&](const Row& row) {
    return row.mode == now.level.mode && Allowed(row, allowed) && Holds(row.when, now);
  });
  // A mode without a row, such as NONE, adds nothing.
  if (row == std::end(rows)) return;
  const bool comparison = row->when == Comparison;
  // On the comparison row the caller's item is ignored, even when the popup has none.
  const auto& offered = comparison ? now.styling.popupLocked : item;
  if (!offered) return;
  const bool coins = offered->currency == CurrencyType::Coin;
  // Tray shares the placements for a player who has the currency; LacksCurrency alone takes the
  // other pair.
  const char* type = panel == Panel::LacksCurrency ? (coins ? row->lacksCoins : row->lacksDiamonds)
                                                   : (coins ? row->hasCoins : row->hasDiamonds);
  report.Add("type", engine::ReplaceAll(type, "{0}", now.specialEvent.frenzy ? "ff" : "wt"))
      .Add("source", Source(panel, comparison, offered->currency));
}

void AddFullPrice(Report& report, const LockedItem& item) {
  report.Add(item.currency == CurrencyType::Coin ? "count_total_coins" : "count_total_diamonds", item.price);
}

void AddPrice(Report& report, const LockedItem& item, int price) {
  report.Add(item.currency == CurrencyType::Coin ? "count_coins" : "count_diamonds", price);
}

// The count of watched videos comes from the snapshot, so a video finished after it was taken does
// not lower this price.
int PriceNow(const State& now, const LockedItem& item) { return Ask().price(item, now.styling.videos); }

int VideosFor(const LockedItem& item) { return Ask().videosFor({item.currency, item.price}); }

std::string_view ArrivalTag(std::string_view item) {
  auto arrival = Ask().arrival(std::string(item));
  // An item without an arrival record is old; whether it was seen matters just for those that have
  // one.
  return !arrival ? "old" : arrival->seen ? "new_seen" : "new_unseen";
}

}  // namespace analytics
