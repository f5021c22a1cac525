/*
 * Starts a flight for each currency and calls onEnd once, when the later one has arrived.
 */
#include "game/economy/prizes/prize_flight.h"

using MyGame::CurrencyType;

COMPONENT(PrizeFlight, (coinAnimation, diamondAnimation), ())

void PrizeFlight::Carry(const Payout::Amounts& paid, const PrizeView& from, std::function<void()> onEnd) {
  // The copies of this callback share one counter; with an int of its own, neither copy would
  // reach 0.
  const auto arrived = [flying = std::make_shared<int>(2), onEnd] {
    if (--*flying == 0 && onEnd) onEnd();
  };
  coinAnimation->Carry({CurrencyType::Coin, paid.coins}, from.CoinRow(), nullptr, arrived);
  diamondAnimation->Carry({CurrencyType::Diamond, paid.diamonds}, from.DiamondRow(), nullptr, arrived);
}
