#pragma once
// Design mode teaches itself through short tips: one bubble at a time, which the next touch takes away.
#include <string>

#include "engine/object/component.h"
#include "engine/ui/label.h"
#include "engine/ui/rect.h"
#include "game/foundation/vocabulary.h"

// A tip's key names its text, and the setting that tells that it was shown.
struct MYDStringConstants {
  static constexpr const char* MYD_Toast_Skintone = "MYD_Toast_Skintone";
  static constexpr const char* MYD_Toast_Dressup = "myd_dress_info";
  static constexpr const char* MYD_Toast_Customisation_Locked = "MYD_Toast_Customisation_Locked";
  static constexpr const char* MYD_Toast_Customise = "MYD_Toast_Customise";
  static constexpr const char* MYD_Toast_Sleeves = "MYD_Toast_Sleeves";
  static constexpr const char* MYD_Toast_Patterns = "MYD_Toast_Patterns";
  static constexpr const char* MYD_Toast_FirstDressFree = "MYD_Toast_FirstDressFree";
  static constexpr const char* MyCreationsBtnInfo = "my_creations_btn_info";
  static constexpr const char* MyCreationsInfo = "my_creations_info";
  static constexpr const char* Instructions = "MYD_instruction_ftue";
  static constexpr const char* LookSaved = "myd_look_saved_alert";
};

// True the first time in an installation that it is asked for a key.
bool IsFirstTimeFor(const std::string& key);

class MYDToastManager : public engine::Component {
 public:
  COMPONENT_TYPE(MYDToastManager)
  static inline engine::Ref<MYDToastManager> Instance;

  engine::Ref<engine::Rect> toastUI, arrowRect;
  engine::Ref<engine::Label> text;
  engine::Ref<engine::Rect> aboveHandles, belowDress;  // the places of the tips that speak of these

  // Shows a tip that was never shown, on a screen that has a bubble; answers whether it did. With a button, the
  // bubble stands beside that and points at it.
  static bool Tell(const std::string& key, const std::string& source, engine::Rect* anchorTarget = nullptr);
  // What there is to say about a canvas that was opened.
  static void TellOfCanvas(MyGame::Category canvas);

  // Also one that was shown before.
  void ShowToast(const std::string& key, const std::string& source, engine::Rect* anchorTarget = nullptr);
  void HideToast();
  // After its button has moved.
  void RefreshAnchorPlacement();

  void OnCreate() override;

 private:
  engine::Ref<engine::Rect> anchorTarget_;
  glm::vec2 defaultToastPos{0};
  std::string m_key, source_;
};
