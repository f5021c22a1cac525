#pragma once
// The panels of the scene "PopUp" around the coins that open a mode of the game.
#include "engine/ui/button.h"
#include "engine/ui/label.h"

// The coins do not suffice. It offers the mode that is open already, and the store.
class NotEnoughCoinPanel : public engine::Component {
 public:
  COMPONENT_TYPE(NotEnoughCoinPanel)
  engine::Ref<engine::Label> notEnoughCoinText;  // what the player has and needs
  engine::Ref<engine::Label> styleEventText1;    // a hint, or ...
  engine::Ref<engine::Label> styleEventText2;    // ... how many levels open the mode without coins
  engine::Ref<engine::Button> styleDiaryBtn, styleEventBtn;

 private:
  void OnEnable() override;
};

// Opens the style diary or the style events for coins, or tells that they are open. The name with which the
// popup was opened says which of the two.
class UnlockModePanel : public engine::Component {
 public:
  COMPONENT_TYPE(UnlockModePanel)
  engine::Ref<engine::Button> playnowButton, unlockButton, okayButton;
  // The mode; "it is open", for each; and what opening it costs.
  engine::Ref<engine::Label> title, styleDiaryunlocked, styleEventunlocked, styleEventUnlockCoin;

  void onClickUnlockStyleDiary();
  void onClickUnlockStyleEvent();
  void onClickPlayNowSTYLEDIARY();
  void onclickPlayNow();
  void OpenStyleEvent();

 private:
  void OnEnable() override;
  void Show(bool isStyleDiary, bool isUnlocked);
  void PreccedeWithUnlockStyleEvent();
};
