#pragma once
// Covers a level against the clock until the player is ready: a tap anywhere starts the time.
#include <string>

#include "engine/ui/label.h"

class RudeDizaToastManager : public engine::Component {
 public:
  COMPONENT_TYPE(RudeDizaToastManager)
  static inline engine::Ref<RudeDizaToastManager> instance;

  void ShowToast(const std::string& key, const std::string& source);
  void HideToast();
  void ShiftPanel();

  engine::Ref<engine::Object> bg, toastUI;  // the first holds all that is seen
  engine::Ref<engine::Label> text, timerText;
  // The badge with the seconds, and its pointers for the two sides of the screen.
  engine::Ref<engine::Object> timerUI, left, right;

 private:
  void OnCreate() override { instance = this; }
  std::string source_;
};
