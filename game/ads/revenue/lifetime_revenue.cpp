/*
 * Adds what an impression earned to the saved totals in cents, reports it to analytics, and then
 * reports the milestones that the total has reached. Saved::LtvEventIndex holds the last milestone
 * reported, so none is repeated. The sums by format gather until a milestone carries them off and
 * then start again from zero. The attribution service is told first, even of an impression without
 * revenue.
 */
#include "game/ads/revenue/lifetime_revenue.h"

#include <fmt/core.h>

#include <algorithm>
#include <cmath>

#include "engine/core/text.h"
#include "game/ads/revenue/tenjin_manager.h"
#include "game/analytics/events/ads.h"
#include "game/analytics/ga_helper.h"
#include "game/persistence/saved.h"
#include "platform/ads/ads.h"
#include "platform/analytics/analytics.h"

namespace {

// The first match wins: a format with both "inter" and "rewarded" in its name counts as an
// interstitial. One that matches nothing is found only in the total.
void AddToItsFormat(const std::string& format, float cents) {
  const std::string name = engine::Lower(format);
  const auto has = [&](const char* word) { return name.find(word) != std::string::npos; };
  if (has("banner")) Saved::TotalBannerRevenueLTV += cents;
  else if (has("inter")) Saved::TotalInterstitialRevenueLTV += cents;
  else if (has("rewarded")) Saved::TotalRewardedRevenueLTV += cents;
}

}  // namespace

// Stops at the first milestone that may carry the breakdown. With nothing reported and a total of
// 3.5 cents, an impression of 0.4 gives one milestone, since the next, 2, is above its own 0. An
// impression of 3.5 gives three, ending at 3, which equals the rounded total.
LifetimeRevenue::Milestones LifetimeRevenue::Reached(int lastReported, float totalCents, float ownCents) {
  // Rounded down so that a total of 3.5 can equal the milestone 3.
  const float total = std::floor(totalCents), own = std::floor(ownCents);
  const auto threshold = [](std::size_t index) { return static_cast<float>(CohortEventValues[index]); };
  Milestones reached;
  // With -1, for nothing reported yet, the unsigned sum wraps round to index 0.
  for (std::size_t k = std::max(lastReported, -1) + std::size_t{1};
       !reached.hasBreakdown && k < CohortEventValues.size() && total >= threshold(k); ++k) {
    ++reached.count;
    reached.hasBreakdown =
        threshold(k) == total || k + 1 == CohortEventValues.size() || threshold(k + 1) > own;
  }
  return reached;
}

void LifetimeRevenue::RecordLTVEvent(const platform::AdImpression& ad) {
  TenjinManager::ImpressionDataReadyEvent(ad);
  if (!ad.revenue)
    return engine::LogWarning("LTV exception: an impression of {} has no revenue", ad.placement);
  // Written as a negation so that a NaN is turned away too, before it can spoil the saved totals.
  if (!(*ad.revenue > 0)) return;
  const float dollars = static_cast<float>(*ad.revenue), cents = static_cast<float>(*ad.revenue * 100);
  const float total = Saved::TotalRevenueLTV += cents;
  AddToItsFormat(ad.format, cents);

  QorvFireBaseEvents::AdValueEvent(ad.format, dollars, ad.precision, total, ad.placement);
  platform::Analytics().SendEvent("ad_impression", {{"ad_platform", platform::Ads().Name()},
                                                    {"ad_source", ad.network},
                                                    {"ad_unit_name", ad.instanceName},
                                                    {"ad_format", ad.format},
                                                    {"type", ad.placement},
                                                    {"currency", std::string("USD")},
                                                    {"value", *ad.revenue}});
  GAHelper::UserProperty("ad_ltv", fmt::format("{}", total));

  int& index = Saved::LtvEventIndex;
  const Milestones reached = Reached(index, total, cents);
  // Counts down so that `left == 1` marks the last milestone. Only that one takes the sums and
  // empties them; the earlier ones report zero.
  for (int left = reached.count; left > 0; --left) {
    const auto take = [&](float& sum) {
      return left == 1 && reached.hasBreakdown ? std::exchange(sum, 0.f) : 0;
    };
    // A reference to the saved value: the record advances with each milestone, before its event is
    // sent.
    index = std::max(index, -1) + 1;
    QorvFireBaseEvents::LTVCohortEvents(CohortEventValues[index], ad.format, dollars, ad.precision, total,
                                        ad.placement, take(Saved::TotalBannerRevenueLTV),
                                        take(Saved::TotalInterstitialRevenueLTV),
                                        take(Saved::TotalRewardedRevenueLTV));
  }
}
