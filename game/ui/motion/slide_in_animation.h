#pragma once
#include "engine/ui/image.h"
#include "engine/ui/label.h"

// The entrance of a character, a title and a description: the first two slide in from the right, then the
// text appears. It begins with the object.
class SlideInAnimation : public engine::Component {
 public:
  COMPONENT_TYPE(SlideInAnimation)
  engine::Ref<engine::Rect> character, titleRect;
  engine::Ref<engine::Image> characterImage;
  engine::Ref<engine::Label> titleText, descText;
  engine::Length slideDistance = 600;
  // In seconds. The title begins in the middle of the character's way.
  float characterDuration = 0.8f, titleDuration = 0.6f, descFadeDuration = 0.6f;

  void OnStart() override { PlayAnimation(); }
  void PlayAnimation();
};
