// A video for a reward. Whatever the service reports and in which order: a video that was seen pays once.
#include <algorithm>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "game/ads/ad_helper.h"
#include "game/ads/retry.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ads.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "platform/ads/ads.h"

namespace {

// What the placements of item videos begin with.
constexpr const char* kItems[] = {"assets_video_",
                                  "rv_assets_",
                                  "rv_ingame_catalog_",
                                  "suprise_reward_rv_",
                                  "dis_by_rv_",
                                  "rv_free_asset_unlock_",
                                  "rv_vipgift_diamonds",
                                  "rv_double_vipgift_diamonds",
                                  "unlock_buy_time_video",
                                  "rv_times_up_"};

// Only clicks pass a placement; the other reports leave it empty.
void Report(AdStatus status, const std::string& placement = {}) {
  QorvFireBaseEvents::TriggerAdsEvents(AdType::rewarded_video, status, placement);
}

// Those that wait may ask for the next ad at once.
void RaiseOnce(engine::Event<>& event) {
  // The list is copied and emptied before the calls, so a listener can register again, or start a
  // new attempt, without being wiped or called twice in this round.
  const engine::Event<> waiting = event;
  event.Clear();
  waiting();
}

}  // namespace

// Compares beginnings only. For these placements isWatchingVideo holds the payment back until the
// ad is closed.
bool QorvAdHelper::CheckPlacementId(const std::string& placement) {
  return std::ranges::any_of(kItems, [&](const char* item) { return placement.starts_with(item); });
}

bool QorvAdHelper::IsAttemptRunning() {
  // A service that never answers must not end all videos of the run.
  constexpr double kPatience = 10;
  // The limit applies until the ad appears: an attempt begun at second 100 counts as running until
  // 110, but once displayed it runs until it is closed or fails.
  return instance && instance->attemptStart_ &&
         (instance->isDisplayed_ || engine::Time::RealNow() < *instance->attemptStart_ + kPatience);
}

bool QorvAdHelper::IsRewardedVideoAvailable() {
  return instance && instance->rewardedAd_ && instance->rewardedAd_->IsReady();
}
// Needs the saved switch to be 1 as well as a loaded ad.
bool QorvAdHelper::IsInterstitialAvailable() {
  return Saved::RewardedInterstitial == 1 && instance && instance->interstitialAd_ &&
         instance->interstitialAd_->IsReady();
}

// --- Attempts ---

void QorvAdHelper::ShowRewardedVideo(const std::string& placement, bool isRetry) {
  engine::LogInfo("ShowRewardedVideo:::::::{}", placement);
  // A retry belongs to the first attempt and keeps the source noted for it.
  if (!isRetry) QorvFireBaseEvents::adsEventIngameScource.clear();
  Attempt(placement, Start::Video);
}

// Counts of 0, 2 and 4 prefer an interstitial if the tunable allows it, 1 and 3 a video. It is a
// preference only: Attempt takes the other kind when the preferred one is not ready.
void QorvAdHelper::ShowAdAsPerPriority(const std::string& placement, int videoCount) {
  Attempt(placement,
          videoCount % 2 == 0 && Tunables::EnableRVDAdsPriority ? Start::Interstitial : Start::Video);
}

// Ends in one of two ways: an ad is started, or EndWithoutAd tells the listeners and the player.
// It does not check for a running attempt; WatchVideo does that beforehand.
void QorvAdHelper::Attempt(const std::string& placement, Start first) {
  EndMiniGame();
  if (!engine::Device::IsOnline()) return EndWithoutAd(placement, false);
  RewardedAdsPlacement = placement;
  const bool hasVideo = IsRewardedVideoAvailable(), hasInterstitial = IsInterstitialAvailable();
  if (!hasVideo && !hasInterstitial) return EndWithoutAd(placement, true);
  // An ad that is ready implies an instance, so no null check is needed from here on.
  instance->attemptStart_ = engine::Time::RealNow();
  // Cleared before the ad is shown, because its events set them. isPaid_ is what limits an attempt
  // to one payment.
  instance->isDisplayed_ = instance->isRewarded_ = instance->isPaid_ = false;
  if (hasVideo && (first == Start::Video || !hasInterstitial)) instance->StartRewardedVideo(placement);
  else instance->StartRewardedInterstitial(placement);
}

// Also reached when an ad failed to appear. The reward listeners go, but the payment kept in
// GameDatas stays, so that RetryVideo can still earn it.
void QorvAdHelper::EndWithoutAd(const std::string& placement, bool isOnline) {
  // RetryVideo reads the placement from here.
  QorvFireBaseEvents::AD_PLACEMENT = placement;
  OnRewardedVideoWatched.Clear();
  RaiseOnce(isOnline ? OnRewardedVideo_NoAds : OnRewardedVideo_NoInternet);
  const int outcome = isOnline ? 2 : 1;
  if (placement == Placements::COLLECT_NOW_ID) QorvFireBaseEvents::ResetGiftByVideo(outcome);
  if (placement == Placements::REWARD_BOX_ID_SP || placement == Placements::DOUBLE_BONUS_ID ||
      placement == Placements::REWARD_BOX_ID_MP || placement == Placements::REWARD_BOX_ID_MYD)
    QorvFireBaseEvents::DoubleCoins(placement, outcome, 0);
  if (!engine::Scenes::IsOpen(Strings::SCENE_CATALOG_SCENE))
    QorvFireBaseEvents::RewardsByWatchVideo(placement, outcome, 0, 0, 0, 0, true);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET,
                                 isOnline ? Strings::POPUP_NO_VIDEO : Strings::POPUP_NO_INTERNET_PANEL);
}

// The counters rise before the ad is shown, so one that then fails to appear is counted as well.
void QorvAdHelper::StartRewardedVideo(const std::string& placement) {
  lastVideoType = "video";
  ++Saved::VideoCount;
  ++Saved::RewardVideoCounter;
  QorvFireBaseEvents::WatchCombinedAdsCount(++Saved::RewardedInterstitialCombinedCounter, "rewarded_video");
  GAHelper::UserProperty("rewarded_impression", Saved::RewardVideoCounter);
  // Must be set before Show, since RewardNoticed reads it to decide whether to pay at once.
  isWatchingVideo = CheckPlacementId(placement);
  rewardedAd_->Show(placement);
}

void QorvAdHelper::StartRewardedInterstitial(const std::string& placement) {
  lastVideoType = "rv_to_Interstitial_video";
  ++Saved::RewardedInterstitialCounter;
  QorvFireBaseEvents::WatchCombinedAdsCount(++Saved::RewardedInterstitialCombinedCounter,
                                            "rv_to_interstitials");
  QorvFireBaseEvents::RewardId = placement;
  // Set for every placement here, unlike for videos: an interstitial pays when it is closed.
  isWatchingVideo = true;
  interstitialAd_->Show(placement);
}

// --- What the service reports ---

void QorvAdHelper::ListenToRewardedVideos() {
  platform::AdUnit& ad = *rewardedAd_;
  ad.loaded.Add([this] { rewardedRetryAttempt_ = 0; });
  ad.loadFailed.Add([this](const platform::AdFault& fault) {
    engine::LogInfo("[QorvAdHelper:] There is no rewarded video: {}", fault.message);
    // One retry at most is pending. The waits grow from 2 to 64 seconds and start over after a
    // successful load.
    CancelCalls("LoadRewardedVideo");
    CallLater("LoadRewardedVideo", RetryDelay(++rewardedRetryAttempt_), [this] { rewardedAd_->Load(); });
  });
  ad.displayed.Add([this] {
    isDisplayed_ = true;
    PauseGameAudioForAd();
    Report(AdStatus::AdOpened);
    Report(AdStatus::AdShowSucceeded);
  });
  // May come before or after the close. If the close has already paid, isPaid_ keeps this from
  // paying again.
  ad.rewarded.Add([this] { RewardNoticed(); });
  ad.clicked.Add([] { Report(AdStatus::AdClicked, RewardedAdsPlacement); });
  ad.closed.Add([this] {
    // A second close, or one that ExpectTheClose has already stood in for, finds no attempt and is
    // ignored.
    if (!attemptStart_) return;
    Report(AdStatus::AdClosed);
    RewardAdClosed();
    rewardedAd_->Load();
  });
  ad.displayFailed.Add([this](const platform::AdFault& fault) {
    engine::LogInfo("[QorvAdHelper:] RewardedVideoAdShowFailedEvent:=>{}", fault.message);
    Report(AdStatus::AdShowFailed);
    AdDidNotAppear();
    rewardedAd_->Load();
  });
}

// Marks the reward, and pays at once unless the placement is one of the items. For those
// RewardAdClosed pays.
void QorvAdHelper::RewardNoticed() {
  isRewarded_ = true;
  interstitialTimer = 0;
  if (engine::Scenes::IsOpen(Strings::SCENE_IN_GAME))
    QorvFireBaseEvents::GetVideoWatchedCount(++Qorv::GameManager::currentRewardedVideoCount);
  // Items wait until the player sees them again.
  if (!isWatchingVideo && !std::exchange(isPaid_, true)) RaiseOnce(OnRewardedVideoWatched);
}

void QorvAdHelper::RewardAdClosed() {
  engine::LogInfo("[QorvAdHelper:] RewardAdClosed");
  interstitialTimer = 0;
  GAHelper::LogFireBaseEvent("ads_watched", "action",
                             lastVideoType == "video" ? "rewarded_video" : "rv_to_interstials_ads", true);
  isWatchingVideo = false;
  // The attempt ends before the payment is made: a listener that offers another video would be
  // refused by WatchVideo while this one still ran.
  attemptStart_.reset();
  // The notice about the reward may have been lost: who saw the ad is paid all the same.
  const bool isDue = (isRewarded_ || isDisplayed_) && !std::exchange(isPaid_, true);
  // Without a payment due the listeners are dropped, so that a later ad cannot set them off.
  if (isDue) RaiseOnce(OnRewardedVideoWatched);
  else OnRewardedVideoWatched.Clear();
  ResumeGameAudioAfterAd();
}

// Whoever is back in the game has left the ad, even if the service never says so.
void QorvAdHelper::ExpectTheClose() {
  constexpr double kPatience = 3;
  // An ad that has not appeared is covered by the time limit in IsAttemptRunning instead.
  if (!attemptStart_ || !isDisplayed_) return;
  CallLater("CloseLostAd", kPatience, [this] {
    // Asked again, because the real close may have come during the wait. Raising the unit's own
    // event runs the usual listeners, so payment, reports and the next load happen as after a
    // normal close.
    if (attemptStart_ && !platform::Ads().IsInOurWindow())
      (lastVideoType == "video" ? rewardedAd_ : interstitialAd_)->closed();
  });
}

// The player has pressed a button and must not wait for nothing.
void QorvAdHelper::AdDidNotAppear() {
  isWatchingVideo = false;
  // Reset before EndWithoutAd, whose listeners may want to start a new attempt.
  attemptStart_.reset();
  ResumeGameAudioAfterAd();
  EndWithoutAd(RewardedAdsPlacement, true);
}
