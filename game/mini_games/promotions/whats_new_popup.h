#pragma once
// Tells on the home screen that there are mini-games, and leads to their hub.
#include "engine/object/component.h"

class WhatsNewPopupMiniGame : public engine::Component {
 public:
  COMPONENT_TYPE(WhatsNewPopupMiniGame)
  static constexpr const char* RESOURCE_PATH = "Prefab/UI/WhatsNewPopupMiniGame";

  void ShowPopup();
  void OpenMiniGameLevelSelect();
  void OnClickClose() { Leave("tap", "close"); }
  void HandleBackButton() { Leave("close", "backbuttondevice"); }

 private:
  void Leave(const char* action, const char* button);
};
