/*
 * Sums reward entries by currency, and fits the rows, the piece between them and the picture to
 * the sums.
 */
#include "game/economy/prizes/prize_view.h"

#include <algorithm>
#include <climits>

using Qorv::DailyRewards::RewardType;

COMPONENT(PrizeView, (coinText, diamondText, between, pack, coinPack, diamondPack, currencyPack), ())

Payout::Amounts AmountsOf(const std::vector<RewardType>& rewards) {
  Payout::Amounts amounts;
  for (const auto& [type, amount] : rewards) {
    if (type != RewardType::Type::COIN && type != RewardType::Type::DIAMOND) continue;
    int& sum = type == RewardType::Type::COIN ? amounts.coins : amounts.diamonds;
    // A negative entry adds nothing, and the sum stops at INT_MAX instead of overflowing: at
    // INT_MAX - 5, an entry of 20 adds 5.
    sum += std::clamp(amount, 0, INT_MAX - sum);
  }
  return amounts;
}

void PrizeView::Show(const Payout::Amounts& amounts) {
  const bool hasCoin = amounts.coins > 0, hasDiamond = amounts.diamonds > 0;
  coinText->SetText(std::to_string(amounts.coins));
  diamondText->SetText(std::to_string(amounts.diamonds));
  CoinRow()->SetActive(hasCoin);
  DiamondRow()->SetActive(hasDiamond);
  if (between) between->SetActive(hasCoin && hasDiamond);
  // Without diamonds it is the coin pack, even when there are no coins either.
  if (pack) pack->SetSprite((!hasDiamond ? coinPack : hasCoin ? currencyPack : diamondPack).Get());
}
