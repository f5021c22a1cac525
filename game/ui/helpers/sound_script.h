#pragma once
#include "engine/ui/image.h"

// The button that switches all sound on or off, and shows which it is.
class SoundScript : public engine::Component {
 public:
  COMPONENT_TYPE(SoundScript)
  engine::Ref<engine::Sprite> soundOn, soundOff;

  void OnCreate() override;
  void OnEnable() override { ShowState(); }
  void toggleSound();

 private:
  void ShowState();
};
