#pragma once
#include "engine/ui/image.h"

// A picture, or a button, that slides up and appears when it is wanted, and goes back down.
// It is hidden at first.
class AppearImageEffect : public engine::Component {
 public:
  COMPONENT_TYPE(AppearImageEffect)
  engine::Ref<engine::Image> image;      // none: that of the same object
  engine::Length slideDistance = 100;    // below its anchors when it is hidden
  engine::Length curentPos = 65.65002f;  // above them when it is shown
  float slideSpeed = 1;                  // seconds of each way

  void OnStart() override { EnsureInitialized(); }
  void EnsureInitialized();
  void ToggleUI(bool enabled);
  bool IsShown() const { return isShown_; }

 private:
  bool isShown_ = false, initialized_ = false;
};
