#pragma once
// Confetti, rays of light and other signs of success.
#include <vector>

#include "engine/core/event.h"
#include "engine/render/camera.h"
#include "engine/ui/image.h"

class ConfettiManager : public engine::Component {
 public:
  COMPONENT_TYPE(ConfettiManager)
  // Those at the same place belong together.
  std::vector<engine::Ref<engine::Object>> confettiList, godRayList;
  void PlayRandomConfetti();
};

// The end of a comparison: the rays stand behind the winner, and the player may go on.
class EffectsScript : public engine::Component {
 public:
  COMPONENT_TYPE(EffectsScript)
  static inline engine::Event<> nextEnabled;  // for the screen that shows the comparison
  engine::Ref<engine::Object> confettiAnim, godRaysAnim, nextButton;
  void turnOnConfettiAnim();
};

// Runs the animation "Animate" of a button that pays out.
class AnimateClaimButton : public engine::Component {
 public:
  COMPONENT_TYPE(AnimateClaimButton)
  void OnEnable() override { Animate(true); }
  void Animate(bool on);
};

// Shows what a camera of its own sees, such as particles of the world, as a picture in the interface.
class RenderParticlesEffect : public engine::Component {
 public:
  COMPONENT_TYPE(RenderParticlesEffect)
  engine::Ref<engine::Camera> particlesCamera;  // none: that of the same object
  engine::Ref<engine::Picture> targetImage;
  int width = 256, height = 256;  // pixels
  void OnCreate() override;

 private:
  std::unique_ptr<engine::Surface> renderTexture_;
};
