#pragma once
// Shows the card of the chosen level over any screen, before the level starts. There is no way back from it:
// every button starts the level.
//
//   LevelInfoPopup::CreateInfoPopup([] { GameplayLoading::LoadScene("Ingame", "OfflineEventsLists"); });
#include <functional>
#include <string>

#include "engine/ui/button.h"

class LevelInfoPanel;

class LevelInfoPopup : public engine::Component {
 public:
  COMPONENT_TYPE(LevelInfoPopup)
  // It lives until its scene goes.
  static inline engine::Ref<LevelInfoPopup> Instance;

  // One that exists already shows again as it is, and keeps its first action.
  static void CreateInfoPopup(std::function<void()> onClose);
  // Only reports a tap.
  void CloseButtonHandler(const std::string& buttonsource);
  // Reports the start of the level.
  void TriggerFirebase();

  engine::Ref<LevelInfoPanel> m_LevelInfoPanel;
  engine::Ref<engine::Button> m_CloseButton, m_CloseButtonBack, m_FtueCloseButton, m_CoolButton;

 private:
  void ShowTip(std::function<void()> onClose);
  void StartLevelBy(engine::Button& button, void (LevelInfoPanel::*close)());

  std::function<void()> onClose_;
  bool m_NotFirstTime = false;
  bool isAnswered_ = false;  // a second finger starts nothing
};
