/*
 * Trades coins for diamonds on a store tile. SetInfo gives the tile its price and reward, and must
 * come before a tap means anything. A tap reports the swap, pays it at once through SwapManager,
 * and then plays the flight of diamonds. isProcessing_ is set from the tap to the landing: it
 * blocks a second tap and holds back refreshes. OnCurrencySwap tells listeners when the swap is
 * over, whether the flight ended or the tile was destroyed first.
 */
#include "game/economy/store/swap_currency.h"

#include <fmt/core.h>

#include "game/analytics/events/result_screen.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/payout.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/flights/currency_transaction_anim.h"

using MyGame::CurrencyType;

COMPONENT(SwapCurrencyAlert, (), (ClosePopup))
COMPONENT(SwapCurrency,
          (activeButton, disableButton, costText, rewardText, m_currencyTransactionAnim_Diamond,
           swapCurrencyAlert),
          (OnTap))

bool SwapManager::CanSwap(int coinCost) { return Saved::CoinBalance >= coinCost; }

bool SwapManager::TrySwap(CurrencyType rewardType, int rewardAmount, int coinCost) {
  const Payout::Amounts reward{.diamonds = rewardType == CurrencyType::Diamond ? rewardAmount : 0};
  // The coins are taken inside the payout's own action, so the price and the reward belong to one
  // claim. With too few coins the check stops here and no claim is made.
  return CanSwap(coinCost) && Payout(reward, [coinCost] { Saved::CoinBalance -= coinCost; }).Claim();
}

void SwapCurrencyAlert::OpenPopup() {
  QorvFireBaseEvents::DisplayToastMessageSwapCurrency(GameAction::shown, Saved::CoinBalance);
  GetObject()->SetActive(true);
}

void SwapCurrencyAlert::ClosePopup() {
  QorvFireBaseEvents::DisplayToastMessageSwapCurrency(GameAction::close, Saved::CoinBalance);
  GetObject()->SetActive(false);
}

void SwapCurrency::OnCreate() {
  // The tile beside it may bring the missing coins.
  Saved::CoinBalance.changed.Add(this, [this](int) {
    // A swap's own change of the balance leaves the tile alone; OnAnimationComplete refreshes it
    // afterwards.
    if (!isProcessing_) RefreshUI();
  });
}

// The store may close in mid-flight; whoever waits for the diamonds must still hear of them.
void SwapCurrency::OnDestroy() {
  if (isProcessing_) OnCurrencySwap.Raise();
}

void SwapCurrency::SetInfo(int rewardAmount, int coinCost, CurrencyType type, const std::string& source) {
  rewardAmount_ = rewardAmount;
  coinCost_ = coinCost;
  rewardType_ = type;
  eventSource_ = source;
  costText->SetText(std::to_string(coinCost));
  rewardText->SetText(fmt::format("{} {}", TextLocalization::GetText("get_caps"), rewardAmount));
  RefreshUI();
}

void SwapCurrency::RefreshUI() {
  activeButton->SetActive(SwapManager::CanSwap(coinCost_));
  disableButton->SetActive(!SwapManager::CanSwap(coinCost_));
}

void SwapCurrency::OnTap() {
  if (isProcessing_) return;
  if (!SwapManager::CanSwap(coinCost_)) {
    if (swapCurrencyAlert) swapCurrencyAlert->OpenPopup();
    return;
  }
  // Set before the coins are taken, because that changes the balance and the listener from
  // OnCreate looks at this flag.
  isProcessing_ = true;
  // Coins count as bought when the bought ones cover at least 80 percent of the price: for a cost
  // of 100, 80 gives "bought" and 79 gives "earned".
  const char* spent = coinCost_ * 0.8 <= QorvPlayerState::BoughtCoin ? "bought" : "earned";
  QorvFireBaseEvents::SwapCoinsUnlockItem(GameAction::swap_coins, rewardAmount_, coinCost_, eventSource_,
                                          spent, rewardType_);
  SwapManager::TrySwap(rewardType_, rewardAmount_, coinCost_);
  PlayAnimation();
}

void SwapCurrency::PlayAnimation() {
  if (m_currencyTransactionAnim_Diamond && rewardType_ == CurrencyType::Diamond)
    return m_currencyTransactionAnim_Diamond->Carry({rewardType_, rewardAmount_}, nullptr,
                                                    [this] { OnAnimationComplete(); });
  engine::LogError("[SwapCurrency] No CurrencyTransactionAnimDUV bound for {}", engine::NameOf(rewardType_));
  // Without a flight the swap still has to end here, or the flag would stay set and block later
  // taps.
  OnAnimationComplete();
}

void SwapCurrency::OnAnimationComplete() {
  isProcessing_ = false;
  RefreshUI();
  OnCurrencySwap.Raise();
}
