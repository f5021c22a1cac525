/*
 * Adapts the shared level card to the style diary, with its own tap and its guidance for new
 * players.
 */
#pragma once
#include "game/levels/buttons/level_button.h"

// A card of the style diary.
class EventButtonUtility : public LevelButton {
 public:
  COMPONENT_TYPE(EventButtonUtility)

  void initObject(int index, const std::string& tagName) override;
  void clickedButton() override;
  void onClickShowUnlockNotice();

 private:
  void LeadNewPlayer();
};
