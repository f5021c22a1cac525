/*
 * Gives coins or diamonds for watched videos and shows the cooldown between rewards. A tap starts
 * a video, and its pay callback leads to CheckForCounter, which counts the video when perks are
 * timed and pays through StoreScene when the reward is due. The tile keeps no progress of its own:
 * amount, videos left and cooldown are read from the perk of its currency. TimerDisplay polls the
 * same cooldown and swaps the video panel for the countdown.
 */
#include "game/economy/store/watch_video_slot.h"

#include <fmt/core.h>

#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/store.h"
#include "game/analytics/report.h"
#include "game/economy/perks/timed_rewarded_perks.h"
#include "game/economy/store/store_scene.h"
#include "game/ui/helpers/dynamic_localization.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT_DERIVED(WatchVideoSlot, StoreSlot, (currencyType, m_valueText, m_freeText, m_watchText),
                  (OnClickBuyProduct))
COMPONENT(TimerDisplay,
          (watchvideoSlot, timer, timerPanel, videoPanel, iconImg, activeIcon, inactiveIcon, iconGlow), ())

void WatchVideoSlot::GetValueAfterTimerIsOver() {
  // Prepare comes first, since InitSlot shows the amount and the videos left that the perk then
  // holds.
  Perk::Of(currencyType).Prepare();
  InitSlot();
}

void WatchVideoSlot::InitSlot() {
  const Perk& perk = Perk::Of(currencyType);
  m_valueText->SetText(std::to_string(perk.Amount()));
  m_freeText->SetText(fmt::format("X {}", perk.VideosLeft()));
  // The number sits on a tag of its own, so the parent is hidden to take the tag away with it.
  m_freeText->GetObject()->Parent()->SetActive(Perk::AreTimed());
  m_watchText->SetKey(DynamicLocalization::Watch_Video_Key);
}

void WatchVideoSlot::OnClickBuyProduct() {
  // The panel is refreshed at intervals, so a tap can still arrive after the offer has ended.
  if (!TimedRewardedPerks::IsOffered(currencyType)) return;
  const Perk& perk = Perk::Of(currencyType);
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = fmt::format("store_{}", perk.name);
  if (WatchVideo(this, {.placement = perk.placement, .pay = [this] { CheckForCounter(); }}))
    QorvFireBaseEvents::TapVideoButton(perk.placement, currencyType == CurrencyType::Coin, "store_video");
}

void WatchVideoSlot::CheckForCounter() {
  // Without timed perks there is no counting: each paid video gives the reward at once.
  if (!Perk::AreTimed()) return StoreScene::VideoWatched(currencyType);
  const bool isDue = Perk::Of(currencyType).CountVideo();
  // Each counted video is an attempt; the unlock follows just for the one that makes the reward
  // due. Both are reported before the next reward is prepared, so they describe the present one.
  ReportPerk(true);
  if (isDue) {
    StoreScene::VideoWatched(currencyType);
    ReportPerk(false);
  }
  GetValueAfterTimerIsOver();
}

void WatchVideoSlot::ReportPerk(bool isAttempt) const {
  const Perk& perk = Perk::Of(currencyType);
  analytics::Report report(isAttempt ? "unlock_item_attempt" : "unlock_item");
  report.ContentName().Level().LevelId();
  if (!isAttempt) report.Add("action", report.now.ads.lastVideo);
  report.CanvasPanel().Add("type", perk.placement).Add("source", "store");
  if (isAttempt) report.Add("action", report.now.ads.lastVideo);
  else report.Add(fmt::format("count_{}", perk.name), perk.Amount());
  report.Add("item_type", "store_video").Add("item_name", fmt::format("store_video_{}", perk.name));
  if (isAttempt && currencyType == CurrencyType::Coin)
    report.Add("item_category", report.now.tuning.itemWord);
  // The count is of videos already watched: with 3 needed and 1 left it is 2.
  report.RetryMarker().ModelType().Add("count", Perk::VideosNeeded() - perk.VideosLeft()).Send();
}

void TimerDisplay::OnStart() {
  constexpr double kRefresh = 0.5;
  // The first refresh is made directly, because the repeating one waits a full interval before it
  // starts.
  UpdateRewardButton();
  CallRepeating("UpdateRewardButton", kRefresh, kRefresh, [this] { UpdateRewardButton(); });
}

void TimerDisplay::UpdateRewardButton() {
  const CurrencyType currency = watchvideoSlot->currencyType;
  const bool isOffered = TimedRewardedPerks::IsOffered(currency);
  timer->SetText(CountdownText(TimedRewardedPerks::GetRemainingTime(currency)));
  timerPanel->SetActive(!isOffered);
  videoPanel->SetActive(isOffered);
  iconImg->SetSprite((isOffered ? activeIcon : inactiveIcon).Get());
  iconGlow->SetActive(isOffered);
}
