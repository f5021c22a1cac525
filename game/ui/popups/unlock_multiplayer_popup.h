#pragma once
#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

// Opens the versus levels for coins or diamonds, or celebrates that they are open. It has three variants, by
// the name of the panel: locked on the home screen, more levels in the list of levels, and open after a
// level.
class UnlockMultiplayerPopup : public engine::Component {
 public:
  COMPONENT_TYPE(UnlockMultiplayerPopup)
  // The next visit to the versus levels, and to the style diary, comes from here. The home screen reads and
  // clears them.
  static inline bool Select_Content_Set = false, FromMuliplayerLocked = false;

  void OnClickUnlockNow();
  void OnClickBuyNow();
  void OnClickPlaySP();
  void OnClickPlayOnUnlock();
  void OnClickCloseButton();

  engine::Ref<engine::Object> lockedPanel, unlockedPanel;
  engine::Ref<engine::Label> topDescriptionText;  // what opens more levels without paying
  engine::Ref<engine::Label> walletValue;         // the price, and what the player has
  engine::Ref<engine::Button> unlockNowButton, buyNowButton;

 private:
  void OnEnable() override { ShowPanel(); }
  void ShowPanel();
  void ShowPrice();
  void ShowUnlocked(const char* source);
  bool isShort_ = false;  // the balance does not suffice
};
