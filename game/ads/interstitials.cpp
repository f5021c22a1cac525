// One interstitial is kept ready, to stand in for a rewarded video.
#include <algorithm>
#include <array>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "game/ads/ad_helper.h"
#include "game/ads/placement_name.h"
#include "game/ads/retry.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ads.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "platform/ads/ads.h"

using engine::LogInfo;
using engine::Scenes;

// Matched as a substring of the fault text in the load failure handler, so it must agree with the
// service's wording to the letter.
static constexpr const char* kNotStarted =
    "loadInterstitial can't be called before the Interstitial ad unit initialization completed successfully";

// Advances only while the in-game time runs. RewardNoticed and RewardAdClosed set it back to zero.
void QorvAdHelper::OnFixedUpdate() {
  if (isIngameTimeStarted) interstitialTimer += engine::Time::fixedDelta;
}

// A game other than word_connect writes its placement into ActionType_STD; the other slot keeps
// its old value. GetPlacementName later passes both on.
void QorvAdHelper::PrepareForMiniGame(const std::string& game, int level, const std::string& placement) {
  QorvFireBaseEvents::CacheJustPlayedMiniGameDisplayLevelForAds(level, game);
  MiniGameName = game;
  (game == "word_connect" ? ActionType_WordConnect : ActionType_STD) = placement;
}

// Loads an interstitial ahead of need and shows nothing. `onComplete` runs before this returns,
// whether or not a load was begun, so it says nothing about an ad being ready.
void QorvAdHelper::CheckForInterstitial(const std::function<void()>& onComplete,
                                        const std::string& buttonName) {
  // Comes first because the load reports take their name from RunState::isMiniGame, which may
  // still be set from a mini game that has been left.
  EndMiniGame();
  if (isAdSDKInitilized && instance) {
    QorvFireBaseEvents::AdsStatusButtonName = buttonName;
    LogInfo("Check for Interstitial #{} {}", interstitialTimer, Saved::InterstitialTimer);
    instance->RequestForInterstitial();
  }
  if (onComplete) onComplete();
}

// Moves the unit from idle to requested; the `loaded` listener moves it on to loaded. In either of
// these states a further request is dropped, so callers may ask as often as they like.
void QorvAdHelper::RequestForInterstitial() {
  if (!interstitialAd_)
    return LogInfo(
        "[QorvAdHelper:] RequestForInterstitial skipped - interstitialAd is null (SDK not initialized yet).");
  if (RunState::isInterstitialRequested || RunState::isInterstitialLoaded || !engine::Device::IsOnline())
    return;
  // Set before Load: if the answer came from within that call, setting it afterwards would undo
  // what the listener had cleared and block later requests.
  RunState::isInterstitialRequested = true;
  interstitialAd_->Load();
}

// Not yet when the player leaves the game: the ad of that break may be reported later.
void QorvAdHelper::EndMiniGame() {
  if (std::ranges::none_of(std::array{Strings::SCENE_MINI_GAME_LEVELSELECT, Strings::SCENE_MINI_GAME_STD,
                                      Strings::SCENE_MINI_GAME_WORD_CONNECT},
                           Scenes::IsOpen))
    RunState::isMiniGame = false;
}

// Gathers the state at the moment of the report, not of the request: the same ad can be loaded
// under one name and closed under another if the scene has changed in between.
std::string QorvAdHelper::GetPlacementName() {
  return InterstitialPlacement({.buttonName = QorvFireBaseEvents::AdsStatusButtonName,
                                .isMiniGame = RunState::isMiniGame,
                                .miniGame = MiniGameName,
                                .spotTheDifference = ActionType_STD,
                                .wordConnect = ActionType_WordConnect,
                                .mode = CurrentLevel::mode,
                                .isTreatEvent = Qorv::GameManager::IsVuvudorEdadeEvent,
                                .isStyling = Scenes::IsOpen(Strings::SCENE_IN_GAME)});
}

// Needs a non-null interstitialAd_, and must run before the first load so that its result is
// heard.
void QorvAdHelper::ListenToInterstitials() {
  // An ad shown in place of a video is reported as its own type. lastVideoType stays until the
  // next attempt, so the load that follows such an ad is reported that way too.
  auto report = [](AdStatus status) {
    const bool isInPlaceOfVideo = lastVideoType == "rv_to_Interstitial_video";
    QorvFireBaseEvents::TriggerAdsEvents(
        isInPlaceOfVideo ? AdType::rv_to_Interstitial_video : AdType::interstitial, status,
        GetPlacementName());
  };
  // Both flags have to fall, or RequestForInterstitial would go on refusing to load.
  auto forget = [] { RunState::isInterstitialRequested = RunState::isInterstitialLoaded = false; };
  // Replaces a check that is still pending, so one at most waits. The count is raised first: the
  // first failure waits 2 seconds, the third 8, the sixth and later ones 64.
  auto checkLater = [this] {
    CancelCalls("CheckForInterstitial");
    CallLater("CheckForInterstitial", RetryDelay(++interstitialRetryAttempt_),
              [] { CheckForInterstitial(); });
  };

  platform::AdUnit& ad = *interstitialAd_;
  ad.loaded.Add([this, report] {
    RunState::isInterstitialRequested = false;
    RunState::isInterstitialLoaded = true;
    interstitialRetryAttempt_ = 0;
    report(AdStatus::AdReady);
  });
  ad.loadFailed.Add([=](const platform::AdFault& fault) {
    LogInfo("[QorvAdHelper:] InterstitialLoadFailedEvent, code: {}, description : {}", fault.code,
            fault.message);
    forget();
    report(AdStatus::AdLoadFailed);
    // The service itself is not running, so a new load alone would fail again: it is started once
    // more, and the delayed check below follows as usual.
    if (fault.message.find(kNotStarted) != std::string::npos) {
      LogInfo("[QorvAdHelper:] initialization completed successfully");
      platform::Ads().Start(AppConfiguration::IRONSOURCE_CONFIG.AppKey, {});
    }
    checkLater();
  });
  // From here on the attempt has no time limit, and closing the ad pays even without a notice of
  // reward.
  ad.displayed.Add([this, report] {
    isDisplayed_ = true;
    PauseGameAudioForAd();
    report(AdStatus::AdOpened);
    report(AdStatus::AdShowSucceeded);
  });
  ad.clicked.Add([report] {
    QorvFireBaseEvents::LogAdClick(AdType::interstitial);
    report(AdStatus::AdClicked);
  });
  ad.displayFailed.Add([=, this](const platform::AdFault&) {
    forget();
    report(AdStatus::AdShowFailed);
    AdDidNotAppear();
    checkLater();
  });
  // An interstitial has no reward event of its own, so closing it counts as one. RewardNoticed
  // only marks the reward, because isWatchingVideo is set for these ads; RewardAdClosed then pays.
  // The flags are cleared before the final check, which could not load the next ad otherwise.
  ad.closed.Add([=, this] {
    if (!attemptStart_) return;
    forget();
    RewardNoticed();
    RewardAdClosed();
    report(AdStatus::AdClosed);
    CheckForInterstitial();
  });
}
