/*
 * Reports items and extra time that are unlocked by watching videos. The functions combine their
 * arguments with the state that a Report exposes as now: the locked item, the panel, the level and
 * the last ad. AddAd and AddItem write the fields that the two item functions have in common, one
 * for the ad and one for the item. Prices and the number of videos needed are added only while a
 * locked item is set.
 */
#include "game/analytics/events/video_unlock.h"

#include "engine/core/log.h"
#include "game/analytics/context.h"
#include "game/analytics/locked_items.h"
#include "game/analytics/shared_values.h"

using analytics::LockedItem;
using analytics::Panel;
using analytics::Report;
using analytics::Rows;

namespace {

bool Contains(std::string_view text, std::string_view part) {
  return text.find(part) != std::string_view::npos;
}

// The ad that was watched for the item.
// Outside the panel that lacks the currency everything counts as the tray.
void AddAd(Report& report) {
  const auto& now = report.now;
  const bool lacks = PanelOfVideo(now) == Panel::LacksCurrency;
  AddPlacement(report, lacks ? Panel::LacksCurrency : Panel::Tray, Rows::All, now.styling.locked);
}

// The tray's item again: what it is, and to which category it belongs.
void AddItem(Report& report, std::string_view type, std::string_view name) {
  report.Add("item_type", type)
      .Add("item_name", name)
      .Add("item_category", report.now.tuning.itemWord)
      .ModelType();
}

}  // namespace

// Sends one event for either case first. A finished unlock then adds two short events and ends,
// while an attempt goes on to a detailed "unlock_item_attempt".
void QorvFireBaseEvents::AssetUnlockByVideo(int videoCount, bool isUnlockAttempt, Text itemType,
                                            Text itemName) {
  Report first(isUnlockAttempt ? "assets_unlock_by_video_attempt" : "assets_unlocked_by_video");
  const auto& tuning = first.now.tuning;
  std::string source = tuning.videoSource;
  // Works on a copy, so the shared tuning keeps its text. For a retried video "tray" becomes
  // "tray_retry_ads", but a source that contains "ingame" is replaced as a whole by
  // "ingame_retry_ads".
  if (IsRetriedVideo()) source = Contains(source, "ingame") ? "ingame_retry_ads" : source + "_retry_ads";
  first.ChapterName()
      .Level()
      .ModeName()
      .LevelName()
      .Add("asset_id", itemName)
      .Add("item_name", tuning.itemWord)
      .Add("type", itemType)
      .Add("video_count", videoCount)
      .ContentName()
      .CanvasPanel()
      .ModelType()
      .RetryMarker()
      .Add("source", source)
      .Send();
  if (!isUnlockAttempt) {
    Report("unlock_assets_by_video").Add("action", "video").Send();
    Report("unlock_assets").Add("action", "unlocked").Send();
    return;
  }

  Report report = analytics::Unlock("unlock_item_attempt");
  const auto& now = report.now;
  report.LevelCategory();
  // One of these three is enough for the full ad placement. Otherwise the source is the tray plus
  // AD_FOR, and in mode NONE no source is added at this step.
  if (now.styling.locked || PanelOfVideo(now) == Panel::LacksCurrency ||
      now.level.mode == GameMode::Multiplayer)
    AddAd(report);
  else if (now.level.mode != GameMode::NONE) report.Add("source", "assets_tray" + AD_FOR);
  report.Add("button_name", now.ads.stepButton).RetryMarker().VideoAction();
  AddItem(report, itemType, itemName);
  // Full price and current price are reported side by side, as are the videos needed and those
  // already counted.
  if (const auto& item = now.styling.locked) {
    AddFullPrice(report, *item);
    AddPrice(report, *item, PriceNow(now, *item));
    report.Add("count_total_video", VideosFor(*item)).Add("count_video", now.styling.videos);
  }
  report.Add("count", videoCount).Send();
}

void QorvFireBaseEvents::IngameVideoUnlockItem(int totalCount, Text itemType, Text itemName, int rvCount,
                                               int interstitialCount) {
  engine::LogInfo("{} {}", interstitialCount, rvCount);
  Report report = analytics::Unlock("unlock_item");
  const auto& now = report.now;
  // "combine" needs at least one video of both kinds: 2 rewarded and 1 interstitial give it, 3 and
  // 0 leave the action empty.
  report.VideoAction()
      .AddGiven("action", interstitialCount >= 1 && rvCount >= 1 ? "combine" : "")
      .Add("count_video", rvCount)
      .Add("count_interstitial", interstitialCount);
  AddAd(report);
  report.RetryMarker();
  auto arrival = analytics::Ask().arrival(std::string(itemName));
  // Needs a known arrival that is also seasonal; the plain tag below is added for any item.
  if (arrival && arrival->seasonal) report.Add("seasonal_tag", GetSeasonalTag(analytics::CurrentLevel(now)));
  report.Add("tag", analytics::ArrivalTag(itemName));
  AddItem(report, itemType, itemName);
  if (const auto& item = now.styling.locked) {
    AddFullPrice(report, *item);
    AddPrice(report, *item, PriceNow(now, *item));
    report.Add("button_name", now.ads.stepButton)
        .Add("count_total_video", VideosFor(*item))
        .Add("count_video", now.styling.videos);
  }
  report.Add("count", totalCount).Send();
}

void QorvFireBaseEvents::BuyTimeViaVideo(int videoCount, bool isUnlockAttempt) {
  // The flag changes only the event name; both cases carry the same fields.
  Report report = analytics::Unlock(isUnlockAttempt ? "unlock_item_attempt" : "unlock_item");
  report.Add("source", "ingame")
      .Add("type", "unlock_buy_time_video")
      .Add("item_type", "time")
      .Add("item_name", "buy_time")
      .Add("action", report.now.ads.lastVideo)
      .RetryMarker()
      .ModelType()
      .Add("count", videoCount)
      .Send();
}

void QorvFireBaseEvents::BuyTimePopup() {
  Report report("buy_time_seen");
  // Positions are shifted by one for the report, so position 0 is sent as level 1. TimeUpPopup
  // must use the same shift for the two events to agree on the level.
  report.LevelName().Add("action", "shown").Add("level", report.now.level.position + 1).Send();
}

void QorvFireBaseEvents::TimeUpPopup() {
  Report report("time_up_shown");
  report.LevelName().Add("action", "shown").Add("level", report.now.level.position + 1).Send();
}
