#pragma once
// Ads, revenue, days played, other apps.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TriggerAdsEvents(AdType adType, AdStatus adStatus, Text type);
void LogAdClick(AdType adType);
// Revenue of one ad and of all so far, in dollars.
void AdValueEvent(Text ad_unit, float revenue, Text precision, float lifetime_revenue, Text placement_id);
// The revenue so far passes a step of count cents.
void LTVCohortEvents(int count, Text ad_unit, float revenue, Text precision, float lifetime_revenue,
                     Text placement_id, float banner_revenue, float interstitial_revenue,
                     float rewarded_revenue);
void LTVEvents(int count, Text ad_unit, float revenue, Text precision, float lifetime_revenue,
               Text placement_id);
// Reported at its milestones only.
void RetentionEvent(int dayCount);
// At the end of a level.
void DisplayPromotions(Text action, Text campaign);
void TapPromotions(Text action, Text campaign);

}  // namespace QorvFireBaseEvents
