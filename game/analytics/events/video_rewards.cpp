/*
 * Reports what players get for watching videos. RewardsByWatchVideo builds its events through
 * Reward, which fills the fields they have in common, and RewardSource, which picks the source and
 * stores placement and source in the shared AD_PLACEMENT and AD_SOURCE. DoubleCoins,
 * ResetGiftByVideo and the counting functions each fill and send a single Report of their own. Two
 * of the counting functions stay silent unless the number stands exactly on a milestone.
 */
#include "game/analytics/events/video_rewards.h"

#include <algorithm>
#include <array>

#include "game/analytics/context.h"
#include "game/analytics/report.h"

using analytics::Report;

namespace {

// Callers pass these as plain ints, so the order must stay: 0, 1 and 2 are compared with eventType
// directly.
enum Outcome { Watched, NoInternet, NoAds };

template <std::size_t N>
bool IsOneOf(std::string_view text, const std::array<std::string_view, N>& list) {
  return std::ranges::find(list, text) != list.end();
}

template <std::size_t N>
bool IsOneOf(int number, const std::array<int, N>& list) {
  return std::ranges::find(list, number) != list.end();
}

constexpr std::array<std::string_view, 2> storeVideos = {"get_free_coins_video_store",
                                                         "get_free_diamonds_video_store"};
// For these placements RewardsByWatchVideo turns reward into the count text; for others that text
// is empty.
constexpr std::array<std::string_view, 5> countedVideos = {"get_free_coins_video_store",
                                                           "get_free_diamonds_video_store", "rewards_video",
                                                           "freegift_rewards_video", "rewards_video_mp"};
// The multipliers of the result screen that double_coins knows.
constexpr std::array<std::string_view, 6> multipliers = {"rewards_video",    "rewards_video_mp",
                                                         "rewards_video_se", "rv_multiplier_bfo",
                                                         "rv_multiplier_ff", "rv_multiplier_wt"};

// Also kept for the reports of the panels about missing videos and networks.
std::string RewardSource(std::string_view placement, std::string_view otherwise) {
  QorvFireBaseEvents::AD_PLACEMENT = placement;
  // Tested from top to bottom: the caller's word is used only when the placement is neither a
  // store video nor the daily reward.
  QorvFireBaseEvents::AD_SOURCE = IsOneOf(placement, storeVideos)     ? "store"
                                  : placement == "daily_reward_video" ? "auto"
                                                                      : otherwise;
  return QorvFireBaseEvents::AD_SOURCE;
}

Report Reward(std::string_view event, std::string_view placement, int coins, int diamonds, int multiplier) {
  Report report(event);
  report.Add("type", placement)
      .ContentName()
      .Level()
      .LevelId()
      .CanvasPanel()
      .ModeName()
      .LevelCategory()
      .VideoAction()
      .Add("count_coins", coins)
      .Add("count_diamonds", diamonds);
  if (multiplier > 0) report.Add("multiplier", multiplier);
  const bool hasCoins = coins >= 1, hasDiamonds = diamonds >= 1;
  // An amount below 1 does not count as a currency: 50 coins and 0 diamonds give "coins", 0 and 3
  // give "diamonds", 50 and 3 give "coins_diamonds", and 0 and 0 leave the key out.
  if (hasCoins || hasDiamonds)
    report.Add("currency_type", !hasDiamonds ? "coins" : !hasCoins ? "diamonds" : "coins_diamonds");
  return report;
}

}  // namespace

void QorvFireBaseEvents::RewardsByWatchVideo(Text rewardType, int eventType, int reward, int coinsEarned,
                                             int diamondEarned, int multiplier, bool triggerAttemptEvent) {
  // Must run before the return below, so that placement and source are stored for outcomes 1 and 2
  // as well.
  const std::string source = RewardSource(rewardType, "interim");
  if (eventType != Watched) return;
  const std::string count = IsOneOf(rewardType, countedVideos) ? std::to_string(reward) : "";

  Report unlock = Reward("unlock_item", rewardType, coinsEarned, diamondEarned, multiplier);
  const auto& now = unlock.now;
  unlock.ModelType()
      .AddGiven("item_name", now.open.result && now.result.doubledAutomatically ? "autodoubleclaim" : "")
      .AddGiven("count", count)
      .Add("source", source)
      .Send();
  if (!triggerAttemptEvent) return;

  Report attempt = Reward("unlock_item_attempt", rewardType, coinsEarned, diamondEarned, multiplier);
  if (now.open.result) {
    static constexpr std::array<Text, 3> names = {"sp_reward_multiplier", "mp_reward_multiplier",
                                                  "se_reward_multiplier"};
    // The names follow the numeric order of GameMode, so mode 0 takes the first. The unsigned cast
    // turns a negative mode into a huge number, and one comparison then guards both ends of the
    // array.
    const auto mode = static_cast<std::size_t>(now.level.mode);
    attempt.Add("item_type", now.player.surpriseGift ? "special_reward" : "levelend_multiplier")
        .AddGiven("item_name", mode < names.size() ? names[mode] : "");
  }
  // This second call overwrites the stored AD_SOURCE: a placement without a source of its own ends
  // as "levelend" here, but stays "interim" when no attempt is reported.
  attempt.ModelType().AddGiven("count", count).Add("source", RewardSource(rewardType, "levelend")).Send();
}

void QorvFireBaseEvents::DoubleCoins(Text rewardType, int eventType, int doubleCoinReward) {
  Report report("double_coins");
  report
      .AddGiven("source", IsOneOf(rewardType, multipliers)         ? "interim"
                          : rewardType == "freegift_rewards_video" ? "gift_box"
                                                                   : "")
      .ChapterName()
      .Level()
      .ModeName()
      .LevelName();
  // The outcome decides which key is added. Unlike RewardsByWatchVideo, the event is sent for
  // every outcome, and a number outside 0 to 2 just adds none of the three keys.
  if (eventType == Watched) report.Add("get_coins", doubleCoinReward);
  if (eventType == NoInternet) report.Add("no_internet", "1");
  if (eventType == NoAds) report.Add("no_ads_available", "1");
  report.Send();
}

// The outcome is the key itself, with "1" as its value. Whatever is neither 0 nor 1 is reported as
// "no_ads_available".
void QorvFireBaseEvents::ResetGiftByVideo(int eventType) {
  Report("reset_gift_by_video")
      .ChapterName()
      .LevelName()
      .Level()
      .ModeName()
      .Add(eventType == Watched      ? "watched"
           : eventType == NoInternet ? "no_internet"
                                     : "no_ads_available",
           "1")
      .Send();
}

void QorvFireBaseEvents::GetVideoWatchedCount(int videoCount) {
  Report("get_video_watched_count")
      .ContentName()
      .Level()
      .SpecialEventNameInMode()
      .Add("count", videoCount)
      .Send();
}

void QorvFireBaseEvents::WatchRewardsAdsCount(int rewardAdsWatched) {
  static constexpr std::array milestones = {5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100};
  // Only an exact hit counts: 20 sends "watch_rewarded_ads_20" with the count "20", while 15 sends
  // nothing. A counter that jumps from 9 to 11 passes the milestone 10 unreported.
  if (!IsOneOf(rewardAdsWatched, milestones)) return;
  const std::string count = std::to_string(rewardAdsWatched);
  Report("watch_rewarded_ads_" + count).Add("count", count).Send();
}

void QorvFireBaseEvents::WatchCombinedAdsCount(int rewardAdsWatched, Text) {
  static constexpr std::array milestones = {5, 10, 15, 20, 25, 30, 35, 40, 45, 50};
  if (!IsOneOf(rewardAdsWatched, milestones)) return;
  Report report("ads_watched_" + std::to_string(rewardAdsWatched));
  // The argument only picks the milestone and the event name; the three numbers come from the
  // player's own counters and are sent as text.
  const auto& player = report.now.player;
  report.Add("rewarded_video", std::to_string(player.rewardedVideos))
      .Add("interstitials", std::to_string(player.interstitials))
      .Add("rv_to_interstitials", std::to_string(player.rewardedInterstitials))
      .Send();
}

void QorvFireBaseEvents::TotalCoinsEarned(Text source, int coinsRewarded) {
  // The source serves as the parameter's key, not as its value.
  Report("total_coins_earned").Add(source, coinsRewarded).Send();
}

void QorvFireBaseEvents::WatchVideoForNoAds(int, Text, bool) {}
