#include "game/mini_games/rewards/held_prize.h"

#include <algorithm>
#include <climits>

#include "game/ads/watch_video.h"
#include "game/economy/prizes/prize_flight.h"

HeldPrize::HeldPrize(MyGame::CurrencyType currency, int amount, std::function<void()> mark)
    : currency_(currency), total_(std::clamp(amount, 0, INT_MAX / 2)), secondHalf_(Amounts()) {
  Payout(Amounts(), std::move(mark)).Claim();
  held_ = {currency_, total_};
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
