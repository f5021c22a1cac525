/*
 * Pays the first half of a prize at once and holds a second payout of equal size until the prize
 * is collected.
 */
#include "game/mini_games/rewards/held_prize.h"

#include <algorithm>
#include <climits>
#include <utility>

#include "game/ads/watch_video.h"
#include "game/economy/prizes/prize_flight.h"

HeldPrize::HeldPrize(MyGame::CurrencyType currency, int amount, std::function<void()> mark)
    : currency_(currency) {
  GrowTo(amount, std::move(mark));
}

void HeldPrize::GrowTo(int amount, std::function<void()> mark) {
  // The prize never shrinks, and its upper bound leaves room to double it within an int. Growing
  // from 50 to 80 pays only 30.
  const int paid = std::exchange(total_, std::clamp(amount, total_, INT_MAX / 2));
  Payout(Payout::Amounts::Of(currency_, total_ - paid), std::move(mark)).Claim();
  held_ = {currency_, total_};
  secondHalf_ = Payout(Amounts());
}

bool HeldPrize::Collect(bool isDoubled) {
  if (!secondHalf_.Claim(isDoubled ? 1 : 0)) return false;
  if (isDoubled) held_ = {currency_, total_ *= 2};
  return true;
}

engine::Routine HeldPrize::Fly(PrizeFlight* flight, const PrizeView* from, std::function<void()> onEnd) {
  co_await UntilTheVideoIsGone();
  flight->Carry(Amounts(), *from, std::move(onEnd));
  held_ = {};
}
