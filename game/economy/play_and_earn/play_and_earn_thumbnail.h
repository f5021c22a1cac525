#pragma once
// The button at the edge of the styling screen that leads to the free rewards. It stands opposite the panel of
// canvases, and is away while the look is previewed.
#include "engine/object/component.h"

class PlayAndEarn;

class PlayAndEarnThumbnail : public engine::Component {
 public:
  COMPONENT_TYPE(PlayAndEarnThumbnail)
  engine::Ref<engine::Object> panelObject;
  // Switches for the ads inside a level, and the popup that they open. They stay hidden.
  engine::Ref<engine::Object> activeButton, deactiveButton;
  engine::Ref<PlayAndEarn> playAndEarn;

  // Shows or hides it: at once, or after a moment.
  void ActivateButton(bool active, bool forceFull);
  // Jumps to its place, when the panel of canvases has changed sides.
  void StopAnimationAndReset();

  void OpenFreeRewards();
  void OnClickActiveButton() { OpenPopup("on"); }
  void OnClickDeactiveButton() { OpenPopup("off"); }

 private:
  void ActivateDelay(bool isActive);
  void OpenPopup(const char* state);
};

// The button has two faces, of which that of the free rewards is shown.
class FlipNoAdsRewards : public engine::Component {
 public:
  COMPONENT_TYPE(FlipNoAdsRewards)
  engine::Ref<engine::Object> faceA, faceB;

  void ShowFreeRewards();
  bool IsShowingFreeRewards() const { return faceA->IsActive(); }
  void OnStart() override { ShowFreeRewards(); }
};
