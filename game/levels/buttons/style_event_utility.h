/*
 * Adapts the shared level card to the style events, with its own lock text, its own start and a
 * reaction to the unlock message.
 */
#pragma once
#include "game/levels/buttons/level_button.h"

// A card of the style events.
class StyleEventUtility : public LevelButton {
 public:
  COMPONENT_TYPE(StyleEventUtility)

  void initObject(int index, const std::string& tagName) override;
  void clickedButton() override;
  void EnableTapToContinue() { tapToContinueButton->SetActive(true); }

  void OnCreate() override;

 private:
  std::string WhyLocked() const override;
  void LeadNewPlayer();
  void Start();
};
