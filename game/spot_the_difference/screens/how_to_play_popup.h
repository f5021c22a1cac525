#pragma once
#include <functional>

#include "engine/object/component.h"

namespace QorvPlugin::STD {

// Explains the game: by itself before the first level, later for a tap.
class HowToPlaySTDPopup : public engine::Component {
 public:
  COMPONENT_TYPE(HowToPlaySTDPopup)
  static bool FTUE_POPUP_SHOWN();
  static HowToPlaySTDPopup* OpenPopup(engine::Object* parent);

  // The callback is for when it has gone.
  void ShowPopup(std::function<void()> callback, bool autoOpen);

  void OnClickCloseButton() { ClosePopup("close"); }
  void OnClickLetsGoButton() { ClosePopup("lets_go"); }
  void OnClickDeviceBackButton() { ClosePopup("device_back_button"); }

 private:
  void ClosePopup(const char* button);

  std::function<void()> OnCloseEvent;
  const char* source_ = "";
};

}  // namespace QorvPlugin::STD
