/*
 * Looks for an ad once a second and ends in one of three ways: it plays the ad, opens the offline
 * notice, or asks whether to try again. OnEnable starts the search and stops the level's clock,
 * and OnDisable lets the clock go on. Search resets both panels and the counter before it starts
 * the routine, so a retry begins with the full time.
 */
#include "game/economy/notices/timer_update.h"

#include "engine/core/event.h"
#include "engine/device/device.h"
#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ad_search.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/strings.h"

using namespace engine;

COMPONENT(TimerUpdate, (m_MaxTime, m_TimerPopup, m_TimerEndPopup, m_TimerText), (OnClickYes, OnClickNo))

namespace {

// Does nothing where no level timer is open.
void HoldTheClock(bool isHeld) {
  if (auto* clock = OpenScreen<LevelTimer>()) clock->pauseTimer = isHeld;
}

void CloseNotice() { LevelLoader::UnloadAdditive(Strings::SCENE_NO_INTERNET); }

}  // namespace

void TimerUpdate::OnCreate() {
  m_MaxTime = RemoteConfigManager::FetchInt("looking_for_ads_timer", m_MaxTime);
}

void TimerUpdate::OnEnable() {
  QorvFireBaseEvents::adsEventIngameScource = "searchingAdsPopup";
  // Reads the flag and clears it in one step, so a request for an interstitial holds for a single
  // search.
  Search(!std::exchange(RunState::isFromMiniGameForInterstitial, false));
  HoldTheClock(true);
}

void TimerUpdate::OnDisable() { HoldTheClock(false); }

void TimerUpdate::Search(bool isRewarded) {
  m_TimerEndPopup->SetActive(false);
  m_TimerPopup->SetActive(true);
  m_currentTimer = m_MaxTime;
  StartRoutine(IsAdAvailable(isRewarded));
}

// In real time: the game below may be paused.
Routine TimerUpdate::IsAdAvailable(bool isRewarded) {
  const auto isReady = [isRewarded] {
    if (!isRewarded) return RunState::isInterstitialLoaded;
    // A rewarded search is content with either sort of ad.
    return QorvAdHelper::IsRewardedVideoAvailable() || QorvAdHelper::IsInterstitialAvailable();
  };
  do {
    // With 30 seconds the text runs from 29 down to 1 and ads are checked 29 times before the
    // question appears. A maximum of 1 or less leads to the question at once.
    if (m_currentTimer <= 1) co_return TogglePopup();
    TimerCountdown();
    co_await RealSeconds(1);
    // Tested before the loop's condition, so being offline ends the search even if an ad is ready.
    if (!Device::IsOnline())
      co_return LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
  } while (!isReady());

  // The notice is closed before the ad is asked for.
  CloseNotice();
  if (isRewarded) {
    RetryVideo();
  } else {
    QorvAdHelper::CheckForInterstitial({}, "skip_level");
    Messages::Send("InterstitialLoaded", "Loaded");
  }
}

void TimerUpdate::TimerCountdown() {
  --m_currentTimer;
  if (m_TimerText) m_TimerText->SetText(std::to_string(m_currentTimer));
}

void TimerUpdate::TogglePopup() {
  QorvFireBaseEvents::TriggerSearchForAdsTryAgianEvents("shown", QorvFireBaseEvents::AD_PLACEMENT);
  m_TimerPopup->SetActive(false);
  m_TimerEndPopup->SetActive(true);
}

void TimerUpdate::OnClickYes() {
  QorvFireBaseEvents::adsEventIngameScource = "retry_yes";
  QorvFireBaseEvents::TriggerSearchForAdsTryAgianEvents("yes", QorvFireBaseEvents::AD_PLACEMENT);
  Search(true);
}

void TimerUpdate::OnClickNo() {
  QorvFireBaseEvents::adsEventIngameScource = "retry_no";
  QorvFireBaseEvents::TriggerSearchForAdsTryAgianEvents("no", QorvFireBaseEvents::AD_PLACEMENT);
  CloseNotice();
}
