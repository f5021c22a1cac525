#pragma once
#include <glm/vec2.hpp>

#include "engine/core/event.h"
#include "engine/object/component.h"

// Hears a finger that is drawn across the screen, wherever it was put down.
class SwipeHandler : public engine::Component {
 public:
  COMPONENT_TYPE(SwipeHandler)
  bool detectSwipeOnlyAfterRelease = true;
  float swipeThreshold = 50;  // pixels; a swipe is longer

  // By where the content goes on: a finger that moves to the left asks for what is right.
  engine::Event<> OnSwipeRight, OnSwipeLeft;

  void OnUpdate() override;

 private:
  bool wasDown_ = false;
  float startX_ = 0;
};
