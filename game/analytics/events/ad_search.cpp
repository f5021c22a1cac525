/*
 * Sends the events for the ad search popup, its try-again popup and the missing network popup. For
 * the two ad events, AddContext works out where the ad was asked for from the open screen and from
 * the shared SEARCHING_FOR_ADS_SOURCE and CATALOG_TYPE_PLACEMENT, which must therefore be set
 * before the call. The two TriggerNoInternetEvents overloads share the flag
 * alreadyTriggeredNoInternet, so that one missing network met by a screen and then by its panel is
 * reported once.
 */
#include "game/analytics/events/ad_search.h"

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/locked_items.h"

using analytics::Panel;
using analytics::Report;
using analytics::Rows;

namespace {

// What the level-end multiplier of each mode is called.
std::string Multiplier(const analytics::State& now) {
  // NONE leaves the switch and yields an empty string. Special events split further: without treat
  // the frenzy flag is not looked at.
  switch (now.level.mode) {
    case GameMode::SinglePlayer: return "rewards_video";
    case GameMode::Multiplayer: return "rewards_video_mp";
    case GameMode::SpecialEvents:
      if (!now.specialEvent.treat) return "rewards_video_se";
      return now.specialEvent.frenzy ? "rv_multiplier_ff" : "rv_multiplier_wt";
    case GameMode::SpecialChallenge: return "rv_multiplier_bfo";
    case GameMode::MakeYourDress: return "rv_multiplier_myd";
    case GameMode::NONE: break;
  }
  return {};
}

// Matches the source exactly and gives an empty string for an unlisted one. Only the result screen
// branch of AddContext uses it.
std::string RewardType(const analytics::State& now, std::string_view source) {
  if (source == "endscreen_double_coins") return Multiplier(now);
  if (source == "gift_box_timer_reset") return "freegift_resettimer_video";
  if (source == "gift_box_double_coins") return "freegift_rewards_video";
  if (source == "gift_box_vip_gift") return "rv_vipgift_diamonds";
  if (source == "gift_box_double_vip_gift") return "rv_double_vipgift_diamonds";
  return {};
}

// Where the player asked for the ad that is being searched for.
void AddContext(Report& report, Rows whenAffordable) {
  // The first open screen wins, in the order catalogue, store, result. The video panel is
  // considered only when none of them is open.
  const auto& now = report.now;
  const std::string& source = QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE;
  const std::string& placement = QorvFireBaseEvents::CATALOG_TYPE_PLACEMENT;
  if (now.open.catalogue) {
    // "itm" may stand anywhere in the placement, so "a_itm_b" gives single_item. An empty
    // placement gives full_catalog.
    report.OpenCatalogue()
        .AddGiven("type", placement)
        .Add("catalog_type", placement.find("itm") != std::string::npos ? "single_item" : "full_catalog");
  } else if (now.open.store) {
    // Every source but "store_coins", even an empty one, is reported as diamonds.
    report
        .Add("type", source == "store_coins" ? "get_free_coins_video_store" : "get_free_diamonds_video_store")
        .Add("source", source);
  } else if (now.open.result) {
    report.Add("source", source).AddGiven("type", RewardType(now, source));
  } else {
    // The caller's whenAffordable matters only for HasCurrency; the other panels have fixed rows.
    // Tray reads popupLocked, where the other two read locked.
    switch (PanelOfVideo(now)) {
      case Panel::LacksCurrency:
        AddPlacement(report, Panel::LacksCurrency, Rows::All, now.styling.locked);
        break;
      case Panel::HasCurrency:
        AddPlacement(report, Panel::HasCurrency, whenAffordable, now.styling.locked);
        break;
      case Panel::Tray: AddPlacement(report, Panel::Tray, Rows::Plain, now.styling.popupLocked); break;
    }
  }
}

}  // namespace

void QorvFireBaseEvents::TriggerSearchForAdsEvents(Text action, Text) {
  Report report("display_searching_ads_popup");
  const auto& tuning = report.now.tuning;
  engine::LogInfo("display_searching_ads_popup{}", tuning.videoPanel);
  AddContext(report, Rows::NoLaterCompanions);
  report.ContentName()
      .ModeName()
      .Add("action", action)
      .LevelCategory()
      .Add("count_sec", tuning.downloadSeconds)
      .Level()
      .Send();
}

void QorvFireBaseEvents::TriggerSearchForAdsTryAgianEvents(Text action, Text) {
  Report report("display_searching_ads_try_again");
  report.ContentName()
      .ModeName()
      .Add("action", action)
      .LevelCategory()
      .Add("count_sec", report.now.tuning.downloadSeconds);
  // Unlike the first search event, this one asks for all rows when the player has the currency,
  // and writes the context after the count.
  AddContext(report, Rows::All);
  report.Level().Send();
}

void QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen source, Text buttonName) {
  Report("display_no_internet_popup")
      .ContentName()
      .Level()
      .ModeName()
      .Add("source", source)
      .OpenCatalogue()
      .Add("type", buttonName)
      .Send();
  // Makes the next call of the four-argument overload return without sending.
  alreadyTriggeredNoInternet = true;
}

void QorvFireBaseEvents::TriggerNoInternetEvents(Text, Text buttonName, Text action, Text type) {
  // Reads and clears the flag in one step, so a single report is held back. After one call of the
  // overload above, the first call here sends nothing and the second sends its event.
  if (std::exchange(alreadyTriggeredNoInternet, false)) return;
  Report report("display_no_internet_popup");
  report.ContentName()
      .Level()
      .Add("action", action)
      .ModeName()
      .Add("source", Scene(report.now))
      .OpenCatalogue()
      .Add("button_name", buttonName)
      .Add("type", type)
      .Send();
}
