/*
 * Builds and sends the reports about ads, the revenue they bring, days played and promotions of
 * other apps. The public functions start a Report from an event name, chain parameters onto it and
 * finish with Send; what the caller does not pass in is read from report.now, the state of the
 * game held by the report. TriggerAdsEvents also depends on variables of the namespace, such as
 * RewardId, AdsStatusButtonName, timer and AdTimerValue, so these must hold the current ad's
 * values before it is called. AdSource turns the open screens into the ad's source, and Promotion
 * holds what the two promotion events share.
 */
#include "game/analytics/events/ads.h"

#include <algorithm>
#include <array>

#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Report;

namespace {

// Where an ad was shown.
std::string AdSource(const analytics::State& now, AdType type) {
  // The first test that matches decides, so the order of the tests is the priority when several
  // screens are open at once: with both the store and the result open, the answer is "store".
  const auto& open = now.open;
  const GameScreen popup = QorvFireBaseEvents::MinigamePopupSource;
  // Only whether the text is empty counts here; any content switches the comparison and styling
  // screens to their retry names.
  const bool plain = QorvFireBaseEvents::adsEventIngameScource.empty();
  if (open.home) {
    // The popup is named instead of the home screen in two cases: the mini-game levels are open,
    // or the popup is home_banner, which counts even without those levels.
    const bool miniGame = open.miniGameLevels || popup == GameScreen::home_banner;
    return std::string(engine::NameOf(miniGame ? popup : GameScreen::home));
  }
  if (open.store) return "store";
  if (open.comparison) return plain ? "buy_these_items" : "buy_these_items_retry";
  if (open.styling) {
    if (open.miniGameLevels)
      return now.level.paused ? "pausescreen"
                              : std::string(engine::NameOf(QorvFireBaseEvents::DiscountRVSource));
    // Interstitials get one name for the styling screen; the split into asset tray and retry
    // applies to the other ad types.
    if (type == AdType::interstitial) return "ingame";
    return plain ? "ingame_asset_tray" : "ingame_retry";
  }
  if (open.result) return "levelend";
  // "home" is also the answer when none of the screens above is open.
  return open.levelList ? "level_select" : "home";
}

// Returns the report unsent, so the caller has to call Send. The source is fixed to "level_end",
// which makes this fit only for promotions shown there.
Report Promotion(std::string_view event, std::string_view action, std::string_view type,
                 std::string_view campaign) {
  Report report(event);
  report.Add("action", action)
      .Add("campaign_type", type)
      .Add("source", "level_end")
      .Add("campaign", campaign)
      .ChapterName()
      .Level()
      .SpecialEventNameInMode()
      .LevelName();
  return report;
}

}  // namespace

void QorvFireBaseEvents::TriggerAdsEvents(AdType adType, AdStatus adStatus, Text type) {
  Report report("get_ads_status");
  const auto& ads = report.now.ads;
  // The placement has three origins: RewardId for a rewarded ad replaced by an interstitial video,
  // the game's state for a rewarded video, and the type argument for the rest. For the first two
  // ad types the argument is therefore ignored.
  const std::string placement = adType == AdType::rv_to_Interstitial_video ? RewardId
                                : adType == AdType::rewarded_video         ? ads.rewardedPlacement
                                                                           : std::string(type);
  report.ContentName()
      .ModeName()
      .Level()
      .LevelId()
      .Add("ads_type", adType)
      .Add("interstitial_timer", report.now.tuning.interstitialSeconds)
      .Add("ads_shown_time", ads.playSeconds)
      .AddGiven("type", placement)
      .AddGiven("button_name", AdsStatusButtonName);
  // This tests the placement in the game's state, not the local one chosen above; without it an
  // interstitial goes out with no timers.
  if (adType == AdType::interstitial && !ads.placement.empty())
    report.Add("timer", timer).Add("ad_timer", AdTimerValue);
  report.Add("source", AdSource(report.now, adType)).MiniGameOfAd(placement).Add("status", adStatus).Send();
}

void QorvFireBaseEvents::LogAdClick(AdType adType) {
  Report("get_ads_click").ContentName().Level().Add("action", "click").Add("ads_type", adType).Send();
}

// The revenue goes out twice, as "revenue" and as "value"; the latter pairs with a currency fixed
// to USD, so amounts must already be in dollars.
void QorvFireBaseEvents::AdValueEvent(Text ad_unit, float revenue, Text precision, float lifetime_revenue,
                                      Text placement_id) {
  Report report("ad_value");
  report.ContentName()
      .Level()
      .ModeName()
      .Add("ad_unit", ad_unit)
      .Add("revenue", revenue)
      .Add("value", revenue)
      .Add("currency", "USD")
      .Add("precision", precision)
      .Add("lifetime_revenue", lifetime_revenue)
      .Add("game_screen", Scene(report.now))
      .ModelType()
      .Add("interstitial_timer", report.now.tuning.interstitialSeconds)
      .Add("ads_shown_time", report.now.ads.playSeconds)
      .MiniGameOfAd(placement_id)
      .Add("type", placement_id)
      .Send();
}

// The step is part of the event's name: a count of 50 sends "ad_ltv_50". LTVEvents builds its name
// the same way, so both can send the same event with different parameters. The unnamed arguments
// are accepted but not reported.
void QorvFireBaseEvents::LTVCohortEvents(int count, Text, float, Text, float lifetime_revenue,
                                         Text placement_id, float banner_revenue, float interstitial_revenue,
                                         float rewarded_revenue) {
  Report report("ad_ltv_" + std::to_string(count));
  report.ContentName()
      .Level()
      .ModeName()
      .Add("lifetime_revenue", lifetime_revenue)
      .Add("banner_revenue", banner_revenue)
      .Add("interstitial_revenue", interstitial_revenue)
      .Add("rewarded_revenue", rewarded_revenue)
      .Add("game_screen", Scene(report.now))
      .Add("type", placement_id)
      .Send();
}

void QorvFireBaseEvents::LTVEvents(int count, Text ad_unit, float revenue, Text precision,
                                   float lifetime_revenue, Text placement_id) {
  Report report("ad_ltv_" + std::to_string(count));
  report.ContentName()
      .Level()
      .Add("ad_unit", ad_unit)
      .Add("revenue", revenue)
      .Add("precision", precision)
      .Add("lifetime_revenue", lifetime_revenue)
      .Add("game_screen", Scene(report.now))
      .Add("type", placement_id)
      .Send();
}

void QorvFireBaseEvents::RetentionEvent(int dayCount) {
  static constexpr std::array milestones = {1, 2, 3, 7, 14, 21, 28, 45, 90};
  // The match is exact and comes before a report is made: day 14 sends "get_user_day_14" with the
  // action "day_14", while day 15 sends nothing and is not counted towards 14.
  if (std::ranges::find(milestones, dayCount) == milestones.end()) return;
  const std::string day = "day_" + std::to_string(dayCount);
  Report("get_user_" + day).Add("action", day).Send();
}

// The two promotion events differ in their names and in the fixed campaign type; the remaining
// parameters come from Promotion.
void QorvFireBaseEvents::DisplayPromotions(Text action, Text campaign) {
  Promotion("display_promotions", action, "more_games", campaign).Send();
}

void QorvFireBaseEvents::TapPromotions(Text action, Text campaign) {
  Promotion("tap_promotions", action, "vaze", campaign).Send();
}
