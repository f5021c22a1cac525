#pragma once
// One of the result screen's promotions: how many videos were watched of those that make a patron, and a button
// for one more.
#include "engine/ui/label.h"
#include "engine/ui/slider.h"

class VideoNoAds : public engine::Component {
 public:
  COMPONENT_TYPE(VideoNoAds)
  engine::Ref<engine::Object> NoAdPatch, consumedPatch;
  engine::Ref<engine::Label> videoCount;
  engine::Ref<engine::Slider> progressBar;

  // Shows the count. At the goal it makes way for the next promotion, and the first time it thanks the player.
  void HandleText();
  void WatchVideoToGoAdFree();
};
