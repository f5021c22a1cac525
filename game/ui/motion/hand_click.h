#pragma once
#include "engine/core/event.h"
#include "engine/ui/image.h"

// The hand of tutorials, which taps again and again while its object is active.
class HandClick : public engine::Component {
 public:
  COMPONENT_TYPE(HandClick)
  static inline engine::Event<> OnCompleteEvent;  // after each tap

  engine::Ref<engine::Image> handImage, rippleImage;
  bool ShowDelay = false;  // it appears after `delay` seconds
  float delay = 3;
  float moveTime = 0.5f;     // seconds of the way down, and of that up
  float pauseOffset = 1.5f;  // seconds until the next tap
  float rippleEffectTime = 0.5f;
  glm::vec2 moveOffset{10, 10};  // where the hand rests, in interface units from where it taps

  void PlayHandClick();
  // Shows it at a distance from one of nine points of its parent.
  void ShowHand(glm::vec2 position, engine::AnchorPreset anchor);
  void ShowHand() { GetObject()->SetActive(true); }
  void StopHandClick();
  // Holds it before the next tap.
  void Pause(bool pause) { pauseAnim_ = pause; }

  void OnEnable() override { PlayHandClick(); }

 private:
  engine::Routine Tap();
  void Ripple();
  bool pauseAnim_ = false;
};
