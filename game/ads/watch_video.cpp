/*
 * Connects a screen's offer with the events of the ad layer. WatchVideo stores the payment in
 * GameDatas and starts an attempt; the listener takes it out when the video was watched. A failure
 * leaves it stored, so RetryVideo can try again for the same placement.
 */
#include "game/ads/watch_video.h"

#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved_step.h"

namespace {

// Nothing of an earlier attempt hears of this one.
void Listen(const std::function<void()>& withoutAd) {
  QorvAdHelper::OnRewardedVideoWatched.Clear();
  QorvAdHelper::OnRewardedVideoWatched.Add([] {
    const SavedStep step;
    // Taken out before it runs, so it pays once and may itself store a new offer. The SavedStep
    // lives until the payment has returned.
    if (auto pay = std::exchange(GameDatas::OnRewardVideoWatched, {})) pay();
  });
  for (auto* failure : {&QorvAdHelper::OnRewardedVideo_NoAds, &QorvAdHelper::OnRewardedVideo_NoInternet}) {
    failure->Clear();
    if (withoutAd) failure->Add(withoutAd);
  }
}

std::function<void()> WhileThere(engine::Ref<engine::Referable> owner, std::function<void()> call) {
  return [owner = std::move(owner), call = std::move(call)] {
    if (owner && call) call();
  };
}

}  // namespace

bool WatchVideo(engine::Referable* owner, VideoOffer offer) {
  if (QorvAdHelper::IsAttemptRunning()) return false;
  GameDatas::OnRewardVideoWatched = WhileThere(owner, std::move(offer.pay));
  Listen(WhileThere(owner, std::move(offer.withoutAd)));
  if (offer.videoCount) QorvAdHelper::ShowAdAsPerPriority(offer.placement, *offer.videoCount);
  else QorvAdHelper::ShowRewardedVideo(offer.placement);
  return true;
}

bool RetryVideo() {
  if (QorvAdHelper::IsAttemptRunning() || !GameDatas::OnRewardVideoWatched) return false;
  // The first failure has already told the screen, so a retry does not call `withoutAd` again.
  Listen({});
  QorvAdHelper::ShowRewardedVideo(std::string(QorvFireBaseEvents::AD_PLACEMENT), true);
  return true;
}

engine::Routine UntilTheVideoIsGone() {
  while (QorvAdHelper::IsAttemptRunning()) co_await engine::NextFrame();
}
