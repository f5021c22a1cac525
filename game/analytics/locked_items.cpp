#include "game/analytics/locked_items.h"

#include <algorithm>
#include <array>

#include "engine/core/text.h"

namespace analytics {
namespace {

using MyGame::CurrencyType;

enum class When { Always, Comparison, Companion, TreatCompanion, Filter, TreatFilter, Treat };

struct Names {
  std::string_view coin, diamond;
  std::string_view operator[](CurrencyType currency) const {
    return currency == CurrencyType::Coin ? coin : diamond;
  }
};

// The first row of the mode that applies counts. "{0}" is the short name of the treat kind.
struct Row {
  GameMode mode;
  When when;
  Names has, lacks;  // by whether the player has the currency
};

constexpr Row rows[] = {
    {GameMode::SinglePlayer,
     When::Always,
     {"rv_assets_ingame_sp_coins", "rv_assets_ingame_sp_diamonds"},
     {"assets_video_no_coins_sp", "assets_video_no_diamonds_sp"}},
    {GameMode::Multiplayer,
     When::Comparison,
     {"rv_assets_cs_mp_coins", "rv_assets_cs_mp_diamonds"},
     {"assets_video_cs_no_coins_mp", "assets_video_cs_no_diamonds_mp"}},
    {GameMode::Multiplayer,
     When::Always,
     {"rv_assets_ingame_mp_coins", "rv_assets_ingame_mp_diamonds"},
     {"assets_video_no_coins_mp", "assets_video_no_diamonds_mp"}},
    {GameMode::SpecialEvents,
     When::TreatCompanion,
     {"rv_assets_ingame_coins_{0}_cp", "rv_assets_ingame_diamond_{0}_cp"},
     {"rv_assets_ingame_nocoins_{0}_cp", "rv_assets_ingame_nodmnds_{0}_cp"}},
    {GameMode::SpecialEvents,
     When::Companion,
     {"rv_assets_ingame_coins_se_cp", "rv_assets_ingame_diamond_se_cp"},
     {"rv_assets_ingame_nocoins_se_cp", "rv_assets_ingame_nodmnds_se_cp"}},
    {GameMode::SpecialEvents,
     When::TreatFilter,
     {"rv_assets_ingame_coins_{0}_fc", "rv_assets_ingame_diamond_{0}_fc"},
     {"rv_assets_ingame_nocoins_{0}_fc", "rv_assets_ingame_nodmnds_{0}_fc"}},
    {GameMode::SpecialEvents,
     When::Filter,
     {"rv_assets_ingame_coins_se_fc", "rv_assets_ingame_diamond_se_fc"},
     {"rv_assets_ingame_nocoins_se_fc", "rv_assets_ingame_nodmnds_se_fc"}},
    {GameMode::SpecialEvents,
     When::Treat,
     {"rv_assets_ingame_coins_{0}", "rv_assets_ingame_diamonds_{0}"},
     {"rv_assets_ingame_nocoins_{0}", "rv_assets_ingame_nodiamond_{0}"}},
    {GameMode::SpecialEvents,
     When::Always,
     {"rv_assets_ingame_se_coins", "rv_assets_ingame_diamonds_se"},
     {"rv_assets_ingame_nocoins_se", "rv_assets_ingame_nodiamonds_se"}},
    {GameMode::SpecialChallenge,
     When::Companion,
     {"rv_assets_ingame_coins_bfo_cp", "rv_assets_ingame_dmnds_bfo_cp"},
     {"rv_assets_ingame_nocoin_bfo_cp", "rv_assets_ingame_nodmnd_bfo_cp"}},
    {GameMode::SpecialChallenge,
     When::Always,
     {"rv_assets_ingame_coins_bfo", "rv_assets_ingame_diamonds_bfo"},
     {"rv_assets_ingame_nocoins_bfo", "rv_assets_ingame_nodiamond_bfo"}},
    {GameMode::MakeYourDress,
     When::Companion,
     {"rv_assets_ingame_coins_myd_cp", "rv_assets_ingame_dmnds_myd_cp"},
     {"rv_assets_ingame_nocoin_myd_cp", "rv_assets_ingame_nodmnd_myd_cp"}},
    {GameMode::MakeYourDress,
     When::Always,
     {"rv_assets_ingame_coins_myd", "rv_assets_ingame_diamonds_myd"},
     {"rv_assets_ingame_nocoins_myd", "rv_assets_ingame_nodiamond_myd"}},
};

bool Holds(When when, const State& now) {
  const bool treat = now.specialEvent.treat;
  const bool filter = now.tuning.filterMode && now.styling.filter;
  switch (when) {
    case When::Always: return true;
    case When::Comparison: return now.open.comparison;
    case When::Companion: return now.styling.companion;
    case When::TreatCompanion: return now.styling.companion && treat;
    case When::Filter: return filter;
    case When::TreatFilter: return filter && treat;
    case When::Treat: return treat;
  }
  return false;
}

bool Allowed(const Row& row, Placements placements) {
  if (placements == Placements::Plain) return row.when == When::Always || row.when == When::Comparison;
  const bool later = row.mode == GameMode::SpecialChallenge || row.mode == GameMode::MakeYourDress;
  return placements == Placements::All || !(later && row.when == When::Companion);
}

std::string Source(Panel panel, bool comparison, CurrencyType currency) {
  const std::string_view coins = currency == CurrencyType::Coin ? "coins" : "diamonds";
  if (comparison)
    return (panel == Panel::LacksCurrency ? "buy_these_items_no_" : "buy_these_items_") + std::string(coins);
  if (panel == Panel::Tray) return "assets_tray" + QorvFireBaseEvents::AD_FOR;
  return (panel == Panel::LacksCurrency ? "not_enough_" : "enough_") + std::string(coins) + "_popup";
}

}  // namespace

Panel PanelOfVideo(const State& now) {
  return now.tuning.videoPanel == 1   ? Panel::LacksCurrency
         : now.tuning.videoPanel == 2 ? Panel::HasCurrency
                                      : Panel::Tray;
}

void AddPlacement(Report& report, Panel panel, Placements placements, const std::optional<LockedItem>& item) {
  const State& now = report.now;
  auto row = std::ranges::find_if(rows, [&](const Row& row) {
    return row.mode == now.level.mode && Allowed(row, placements) && Holds(row.when, now);
  });
  if (row == std::end(rows)) return;
  const bool comparison = row->when == When::Comparison;
  const auto& offered = comparison ? now.styling.popupLocked : item;
  if (!offered) return;
  const std::string_view type = (panel == Panel::LacksCurrency ? row->lacks : row->has)[offered->currency];
  report.Add("type", engine::ReplaceAll(type, "{0}", now.specialEvent.frenzy ? "ff" : "wt"))
      .Add("source", Source(panel, comparison, offered->currency));
}

void AddFullPrice(Report& report, const LockedItem& item) {
  report.Add(item.currency == CurrencyType::Coin ? "count_total_coins" : "count_total_diamonds", item.price);
}

void AddPrice(Report& report, const LockedItem& item, int price) {
  report.Add(item.currency == CurrencyType::Coin ? "count_coins" : "count_diamonds", price);
}

int PriceNow(const State& now, const LockedItem& item) { return Ask().price(item, now.styling.videos); }

int VideosFor(const LockedItem& item) { return Ask().videosFor({item.currency, item.price}); }

std::string_view ArrivalTag(std::string_view item) {
  auto arrival = Ask().arrival(std::string(item));
  return !arrival ? "old" : arrival->seen ? "new_seen" : "new_unseen";
}

}  // namespace analytics
