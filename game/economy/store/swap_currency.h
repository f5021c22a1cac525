#pragma once
// Coins for diamonds: the rule, the store's tile, and what it says when the coins are too few.
#include <string>

#include "engine/core/event.h"
#include "engine/ui/label.h"
#include "game/foundation/vocabulary.h"

class CurrencyTransactionAnim;

struct SwapManager {
  static bool CanSwap(int coinCost);
  // Takes the coins and pays, in one save; answers whether there were enough. Only diamonds are paid.
  static bool TrySwap(MyGame::CurrencyType rewardType, int rewardAmount, int coinCost);
};

class SwapCurrencyAlert : public engine::Component {
 public:
  COMPONENT_TYPE(SwapCurrencyAlert)
  void OpenPopup();
  void ClosePopup();
  bool IsAlertActive() const { return GetObject()->IsActiveInHierarchy(); }
};

class SwapCurrency : public engine::Component {
 public:
  COMPONENT_TYPE(SwapCurrency)
  // A swap is over, and its diamonds have arrived.
  static inline engine::Event<> OnCurrencySwap;

  engine::Ref<engine::Object> activeButton, disableButton;
  engine::Ref<engine::Label> costText, rewardText;
  engine::Ref<CurrencyTransactionAnim> m_currencyTransactionAnim_Diamond;  // may be missing
  engine::Ref<SwapCurrencyAlert> swapCurrencyAlert;                        // too

  void SetInfo(int rewardAmount, int coinCost, MyGame::CurrencyType type, const std::string& source);
  void RefreshUI();
  void OnTap();

  void OnCreate() override;
  void OnDestroy() override;

 private:
  void PlayAnimation();
  void OnAnimationComplete();

  int rewardAmount_ = 0, coinCost_ = 0;
  MyGame::CurrencyType rewardType_ = MyGame::CurrencyType::Diamond;
  std::string eventSource_ = "store";
  bool isProcessing_ = false;  // from a tap until its diamonds have arrived
};
