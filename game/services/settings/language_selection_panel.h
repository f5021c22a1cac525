#pragma once
// The languages of the game, in the settings. Another one is confirmed first, because the screen opens anew.
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"

namespace engine {
class Toggle;
}
class LanguageSelectionPanel;
class PopupTransaction;

// One language, on a toggle.
class LanguageButtonUI : public engine::Component {
 public:
  COMPONENT_TYPE(LanguageButtonUI)
  MyGame::Languages GetLanguage() const { return m_language; }
  bool IsToogleOn() const;
  void Set(bool on, bool notify);

  void OnCreate() override;

 private:
  MyGame::Languages m_language = MyGame::Languages::English;
  engine::Ref<LanguageSelectionPanel> m_languageSelectionPanel;
};

class LanguageSelectionPanel : public engine::Component {
 public:
  COMPONENT_TYPE(LanguageSelectionPanel)
  static inline engine::Event<> OnLanguageChanged;
  // What a language calls itself, as its button shows it.
  static std::string OwnName(MyGame::Languages language);

  void ShowPanel();
  void HidePanel();
  bool IsOpen() const;

  // A button of this language was tapped.
  void OnLanguageSelected(MyGame::Languages language);
  bool GetToggleFromList(MyGame::Languages language) const;
  // The confirmation's answers.
  void OnClickOkButton();
  void OnClickNoButton();

  void OnClickCloseButton();
  void OnBackButtonPressed();

  // Shows the game in another language and saves the choice. The home screen is built anew.
  void ChangeLanguage(MyGame::Languages language);

  void OnCreate() override;

 private:
  // Exactly the button of the player's language is on.
  void ToggleLanguages();
  std::vector<LanguageButtonUI*> Buttons() const;

  engine::Ref<PopupTransaction> m_panel;
  engine::Ref<engine::Object> m_languageAlertPanel;  // the confirmation
  engine::Ref<engine::Object> m_languagePanel;       // holds the buttons
  std::vector<MyGame::Languages> disabledLanguages;  // have no button
  MyGame::Languages m_languageSelected = MyGame::Languages::English;
};
