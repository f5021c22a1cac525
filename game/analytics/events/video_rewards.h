#pragma once
// Rewards for videos.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// eventType: 0 the video was watched, 1 there was no network, 2 no ad to show.
void RewardsByWatchVideo(Text rewardType, int eventType, int reward, int coinsEarned, int diamondEarned,
                         int multiplier, bool triggerAttemptEvent);
void DoubleCoins(Text rewardType, int eventType, int doubleCoinReward);
void ResetGiftByVideo(int eventType);
void GetVideoWatchedCount(int videoCount);
// Reported at their milestones only.
void WatchRewardsAdsCount(int rewardAdsWatched);
void WatchCombinedAdsCount(int rewardAdsWatched, Text action);
void TotalCoinsEarned(Text param, int coinsRewarded);
// Sends nothing: WatchRewardsAdsCount reports the videos that make a patron.
void WatchVideoForNoAds(int videoCount, Text source, bool isCompleted);

}  // namespace QorvFireBaseEvents
