#pragma once
// Popups that mini-games put over their levels. They report what was tapped; their owner takes them away.
#include <functional>
#include <string>

#include "engine/object/component.h"

// Asks whether the player really wants to leave a level.
class DontGiveUpGenericPopup : public engine::Component {
 public:
  COMPONENT_TYPE(DontGiveUpGenericPopup)
  static constexpr const char* ASSET_PATH = "popups/dont-give-up";
  // The suffix names the game's own version: "_STD" or "_WordConnect".
  static DontGiveUpGenericPopup* ShowPopup(std::function<void()> onYesCallback,
                                           std::function<void()> onNoCallback, engine::Object* parent,
                                           const std::string& prefabNamePrefix);
  void OnClickYesButton();
  void OnClickNoButton();
  void OnClickDevicebackButton() { OnClickNoButton(); }

 private:
  std::function<void()> onYes_, onNo_;
};

// Tells once that a level may be skipped.
class SkipLevelToastSTDPopup : public engine::Component {
 public:
  COMPONENT_TYPE(SkipLevelToastSTDPopup)
  static constexpr const char* ASSET_PATH = "popups/skip-level";
  static constexpr const char* FTUE_KEY = "SkipLevelToastPopupShown_STD";
  static bool IsPopupShown();
  static void SetIsPopupShown(bool shown);
  static SkipLevelToastSTDPopup* ShowPopup(std::function<void()> onClickOkayCallback, engine::Object* parent,
                                           const std::string& prefabNamePrefix = {});
  void OnClickOkayButton();
  void OnclickClose() { OnClickOkayButton(); }
  void OnClickDevicebackButton() { OnClickOkayButton(); }

 private:
  std::function<void()> onOkay_;
};
