#pragma once
// The one way in which a screen offers something for a video.
//
//   WatchVideo(this, {.placement = Placements::DOUBLE_BONUS_ID, .pay = [this] { Collect(2); }});
//
// The ad layer tells the player when there is no network or no video, and may find one later.
#include <functional>
#include <optional>
#include <string>

#include "engine/core/ref.h"
#include "engine/object/routine.h"

struct VideoOffer {
  std::string placement;
  // Called at most once, when the video was watched: also after `withoutAd`, if the player waits for one. All
  // that it changes is saved in one step.
  std::function<void()> pay;
  // There is no network, or no ad appeared.
  std::function<void()> withoutAd;
  // Of an item that takes several videos: how many were watched. Every second one may be an interstitial.
  std::optional<int> videoCount;
};

// Nothing is called once the owner is gone.
// While a video runs, another offer is ignored and answered with false.
bool WatchVideo(engine::Referable* owner, VideoOffer offer);

// For the popup that waits for an ad: plays one for the last offer, unless that has paid.
bool RetryVideo();

// A video may pay while it still covers the game: what the player is to see of the reward waits for this.
engine::Routine UntilTheVideoIsGone();
