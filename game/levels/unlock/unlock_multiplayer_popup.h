#pragma once
// The panel of the scene "PopUp" that opens all versus levels for coins or diamonds, or celebrates that some
// have opened. What it shows goes by the name that it was asked for with.
#include "engine/ui/label.h"
#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

class UnlockMultiplayerPopup : public engine::Component {
 public:
  COMPONENT_TYPE(UnlockMultiplayerPopup)
  // The message that all levels were bought, with the position of a level.
  static constexpr const char* kUnlocked = "UnlockMultiplayerFired";
  // The next visit to the versus levels, and to the style diary, comes from here. The home screen reads and
  // clears them.
  static inline bool Select_Content_Set = false, FromMuliplayerLocked = false;

  void OnClickUnlockNow();
  void OnClickBuyNow();
  void OnClickPlaySP();
  void OnClickPlayOnUnlock();
  void OnClickCloseButton();

  // One of them shows. The offer is both that of the home screen and that of the list.
  engine::Ref<engine::Object> unlockPanel, unlockedAlertPanel, unlockedEndScreenPanel;
  engine::Ref<engine::Label> topDescriptionText;     // what opens levels without paying
  engine::Ref<engine::Label> bottomDescriptionText;  // the price
  engine::Ref<engine::Label> walletValue;
  engine::Ref<engine::Object> unlockNowButton, buyNowButton;

 private:
  void OnEnable() override { ShowPanel(); }
  void ShowPanel();
  void ShowOnly(const engine::Object* panel);
  void ShowOffer(bool isMore);
  void TriggerEventSufficentCurrency(GameAction action, MyGame::CurrencyType currencyType, int amount);
  void TriggerEventInSufficentCurrency(GameAction action, MyGame::CurrencyType currencyType, int amount);

  // The price that was last found too high.
  MyGame::CurrencyType tempCurrencyType{};
  int tempCurrencyAmount = 0;
};
