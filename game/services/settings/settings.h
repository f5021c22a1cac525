#pragma once
// The settings, the scene "Settings" over the home screen, the styling screen or the result screen. Who opens
// it says where in RunState::SettingSource.
#include <functional>

#include "engine/core/values.h"
#include "engine/object/component.h"

namespace engine {
class Graphic;
class Label;
class Toggle;
}  // namespace engine
class LanguageSelectionPanel;
class PopupTransaction;

// Reports a tap in the settings together with the level that they were opened from.
void ReportSettingTap(std::string_view action, std::string_view buttonName = {});

class Settings : public engine::Component {
 public:
  COMPONENT_TYPE(Settings)
  static inline engine::Ref<Settings> instance;
  // The styling screen wants the player to see that its panel of categories can change sides.
  static inline bool isPanelShiftHinted = false;

  // --- Buttons ---
  void ToggleSound();
  void OnToggleCanvasShift(bool right);
  void OnClickLanguageSelectionButton();
  void SignIn();
  void SignOut();
  void showAchievements();
  void openFeedBack();
  void onMoreGamesClick();
  void onClickStartTutorial();
  void openPrivacy();
  void openTermsOfServiceURL();
  void CopyUserID();
  void HomeButton();
  void Close();
  void OnBackButtonHandler();

  void OnCreate() override;
  void OnEnable() override;
  // Back from elsewhere, the player may have signed in.
  void OnPause(bool paused) override;

 private:
  void UpdateGameServicesLoginButtons();
  void ShowPanelSide();
  void Leave(std::function<void()> then);

  engine::Ref<PopupTransaction> m_popupTransaction;
  engine::Ref<LanguageSelectionPanel> m_languageSelectionPanel;
  engine::Ref<engine::Toggle> soundToggle;
  engine::Ref<engine::Object> btnSignIn, btnSignOut, handClick;
  engine::Ref<engine::Object> userIDLine;  // with its button; nothing without an id
  engine::Ref<engine::Graphic> leftBtn, rightBtn;
  engine::Color selectedColor, deselectedColor;
  engine::Ref<engine::Label> m_userIDText, copyText;
};
