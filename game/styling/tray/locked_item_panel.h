#pragma once
// Lies over the cards while the player tries on an item that she has yet to get (template "styling/locked-item").
// The item, its price and the videos watched for it are those of the styling screen.
#include <string>

#include "engine/ui/image.h"
#include "engine/ui/label.h"

class InGameRVRelayPanel;
class Table;
class WatchVideoForDiscountButton;
struct LockedItemCategory;

// The styling screen's locked item, while it has one.
const LockedItemCategory& LockedItem();

class LockedItemPanel : public engine::Component {
 public:
  COMPONENT_TYPE(LockedItemPanel)
  // What the panel says: a text, and the amount that goes into it.
  struct Prompt {
    const char* key;
    int amount;
  };
  static Prompt PromptFor(const LockedItemCategory& item, int reducedPrice, bool offersVideo);

  // Makes a row the screen's locked item, and opens.
  void Offer(const Table& row);
  // Opens for that item, as its price and the balance have it.
  void CheckTrayLogic();
  bool IsActive() const { return GetObject()->IsActive(); }
  void Hide() { GetObject()->SetActive(false); }
  // Takes the item off again, too.
  void hideLockScreen();
  // Writes all anew, if it is open.
  void UpdateCurrecny();

  // Pays for the item, or leads to the store.
  void OnGetButton();
  // The item has become the player's, by whatever means.
  void HandleUI();

  // The steps in which videos lower the price.
  bool IsDiscountRVRelayActive() const;
  void ShowRVDRelayTray();
  // A video has been counted in the item's row, and may have unlocked it.
  void OnVideoWatchedCallback(const Table& row);

  bool event_notEnoughOpen = false;  // the balance is below the price

  engine::Ref<engine::Label> lockedText, lockedItemCostText, lockedScoreTxt;
  engine::Ref<engine::Image> currencyIcon;
  engine::Ref<engine::Sprite> coin, diamond;
  engine::Ref<WatchVideoForDiscountButton> discountButton;
  engine::Ref<InGameRVRelayPanel> m_ingameRVRelayPanel;

 private:
  void OnEnable() override;
  void OnDisable() override;
  void displayLockedScreen(int price, bool isAffordable);
  int Price() const;
};
