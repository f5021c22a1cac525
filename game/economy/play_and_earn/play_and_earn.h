#pragma once
// Tells what each ad inside a level pays, and notes whether the player wants them.
//
//   Layouts::Make(PlayAndEarn::RESOURCE_PATH, parent)->Get<PlayAndEarn>()->Show();
#include <string>

#include "engine/core/event.h"
#include "engine/tween/tween.h"
#include "game/economy/prizes/prize_view.h"

class PlayAndEarn : public engine::Component {
 public:
  COMPONENT_TYPE(PlayAndEarn)
  static constexpr const char* RESOURCE_PATH = "Prefab/UI/PlayAndEarnPopup";
  static inline engine::Ref<PlayAndEarn> instance;  // that was shown last
  static bool IsActive() { return instance && instance->IsActiveAndEnabled(); }
  // It opens, or the player has answered: whoever shows the choice looks again.
  static inline engine::Event<> OnPopupClose;

  engine::Ref<engine::Object> popup;
  engine::Ref<engine::Label> descriptionText;
  engine::Ref<PrizeView> rewards;
  engine::Ref<engine::Image> onButtonIcon, offButtonIcon;
  engine::Color grey, orange, green;
  float animationDuration = 0.5f;
  engine::Ease animationEase = engine::Ease::InOutQuad;

  // With the source "auto" it has opened by itself, which is counted the first time.
  void Show(const std::string& source = {});
  void OnClickLetsTry();
  void OnClickNotInterested();
  void OnClickClose() { Leave("close"); }
  void OnDeviceBack() { Leave("device_backbutton"); }

  void OnCreate() override;

 private:
  void ToggleTickIcon();
  void ManageText();
  void Choose(bool wantsAds, const char* button);
  void Leave(const char* button);
  void DestroyObject();

  std::string sourceForEvent;
  bool isLeaving_ = false;
};
