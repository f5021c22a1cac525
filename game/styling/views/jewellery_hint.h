#pragma once
#include "game/styling/views/attention.h"

// The first time that jewellery is chosen: several pieces can be worn, and the full screen shows them all.
class FTUEJewelleryPanel : public engine::Component {
 public:
  COMPONENT_TYPE(FTUEJewelleryPanel)
  void HideFTUEJewelleryPanel();
  void OpenFullScreen();

  engine::Ref<engine::Image> effect;

 private:
  void OnEnable() override { attention_.Draw(*effect); }
  void OnDisable() override { attention_.Stop(); }
  Attention attention_;
};
