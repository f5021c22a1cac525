#pragma once
// The game's advertisements. One class, by topic:
//   start.cpp            when the service may start        rewarded_videos.cpp  a video for a reward
//   interstitials.cpp    ads that are kept ready           audio.cpp            silence while an ad plays
//
// Screens ask for a video through WatchVideo (watch_video.h).
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"

namespace platform {
enum class AdKind;
struct AdFault;
class AdUnit;
}  // namespace platform

class QorvAdHelper : public engine::Component {
 public:
  COMPONENT_TYPE(QorvAdHelper)
  QorvAdHelper();
  ~QorvAdHelper() override;
  static inline engine::Ref<QorvAdHelper> instance;

  // --- Start ---
  // The service runs, and ads are on their way.
  static inline bool isAdSDKInitilized = false;
  // Starts the service as soon as the device is online, if the player has agreed
  // to the game's privacy notice.
  void InitializeIronSource();
  // The same after the consent platform was asked again, if it ever was.
  void InitSDK();
  // Handed to the reports and the service. Nothing fills it.
  static inline std::string advertisingID;
  // The player has agreed, and the service may know.
  static void SetConsentForAd();

  // --- Rewarded videos. An attempt calls those that wait for it at most once, and then forgets them ---
  static inline engine::Event<> OnRewardedVideoWatched;
  static inline engine::Event<> OnRewardedVideo_NoAds, OnRewardedVideo_NoInternet;
  // Plays a video, or an interstitial in its place. A retry comes from the popup that waits for an ad.
  static void ShowRewardedVideo(const std::string& placement, bool isRetry = false);
  // For an item of the tray that takes several videos: every second one may be an interstitial.
  static void ShowAdAsPerPriority(const std::string& placement, int videoCount);
  // An ad is on the screen, or about to be.
  static bool IsAttemptRunning();
  static bool IsRewardedVideoAvailable();
  static bool IsInterstitialAvailable();
  // Whether a placement is that of an item. Those pay when the ad has closed.
  static bool CheckPlacementId(const std::string& placement);
  // An ad runs that pays when it has closed: the time of the level stands still.
  static inline bool isWatchingVideo = false;
  static inline std::string RewardedAdsPlacement;  // of the last attempt
  static inline std::string lastVideoType;         // "video", or "rv_to_Interstitial_video"

  // --- Interstitials ---
  // Screens call it at their breaks. It keeps an ad ready, shows none, and calls back at once.
  static void CheckForInterstitial(const std::function<void()>& onComplete = {},
                                   const std::string& buttonName = {});
  // Under which name an interstitial would be reported now.
  static std::string GetPlacementName();
  // Game time since the last ad, in seconds. It runs from the first level of the run on.
  static inline float interstitialTimer = 0;
  static inline bool isIngameTimeStarted = false;
  // The ads that follow belong to a level of a mini-game, and are reported under that placement.
  static void PrepareForMiniGame(const std::string& game, int level, const std::string& placement);
  static inline std::string ActionType_STD, ActionType_WordConnect;
  // The last one. Ads are reported with it while a mini-game is open.
  static inline std::string MiniGameName;

  void OnCreate() override;
  void OnFixedUpdate() override;
  void OnFocus(bool focused) override;
  void OnPause(bool paused) override;

 private:
  // Start
  void OnInitSDKCallback();
  std::unique_ptr<platform::AdUnit> Make(platform::AdKind kind);

  // Rewarded videos
  enum class Start { Video, Interstitial };
  static void Attempt(const std::string& placement, Start first);
  static void EndWithoutAd(const std::string& placement, bool isOnline);
  void StartRewardedVideo(const std::string& placement);
  void StartRewardedInterstitial(const std::string& placement);
  void ListenToRewardedVideos();
  void RewardNoticed();
  void RewardAdClosed();
  void AdDidNotAppear();
  void ExpectTheClose();

  // Interstitials
  void ListenToInterstitials();
  void RequestForInterstitial();
  // An ad that is asked for outside of the mini-games does not belong to the last one.
  static void EndMiniGame();

  // Sound
  void PauseGameAudioForAd();
  void ResumeGameAudioAfterAd();
  void RecoverAudio();
  engine::Routine ReassertAudio();
  engine::Routine SecondKick();

  std::unique_ptr<platform::AdUnit> rewardedAd_, interstitialAd_;
  int rewardedRetryAttempt_ = 0, interstitialRetryAttempt_ = 0;  // loads that failed in a row

  // The running attempt.
  bool isDisplayed_ = false, isRewarded_ = false, isPaid_ = false;
  std::optional<double> attemptStart_;  // in real time

  bool wasAudioPausedForAd_ = false;
  double adAudioRecoveryDeadline_ = 0;  // in real time
  engine::RoutineHandle reassert_;
};
