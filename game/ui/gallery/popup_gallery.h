#pragma once
#include <string>

#include "engine/ui/label.h"

// The scene "Popups": every popup, toast and tip, to be looked at in any language. Players never see it.
class PopupGallery : public engine::Component {
 public:
  COMPONENT_TYPE(PopupGallery)
  // Speaks a language, by the name that the text tables call it.
  void Speak(std::string language);
  void ShowPanel(std::string panel);
  void ShowNotice();
  void ShowAlert();
  void ShowTip(std::string object);
  void ShowToast(std::string variant);
  void ShowEpilogue(std::string context);
  void AskToStay(std::string game);
  void TellOfSkipping();

  engine::Ref<engine::Object> panels;  // gets a button for each panel ...
  engine::Ref<engine::Object> button;  // ... made of this template
  engine::Ref<engine::Object> stage;   // where popups are made

 private:
  void OnStart() override;
};
