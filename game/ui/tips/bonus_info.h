#pragma once
#include <string>

#include "engine/ui/label.h"

// Explains the bonus on a reward. Each panel has a text of its own, which it keeps;
// the next panel has the next.
class BonusInfoHandler : public engine::Component {
 public:
  COMPONENT_TYPE(BonusInfoHandler)
  void ShowInfo();
  // The button is named in the reports.
  void HideInfo(std::string buttonName);
  void OnBackButtonClicked() { HideInfo("back_button"); }

  engine::Ref<engine::Object> bonusInfoPanel;
  engine::Ref<engine::Label> bonusHeaderText, bonusDescriptionText;

 private:
  const std::string& GetHeaderText();
  const std::string& GetDescriptionText();
  std::string headerText_, descriptionText_;  // empty until they are first shown
};
