/*
 * Turns a payment into one burst of a fixed number of icons and passes the burst's events on.
 * StartAnimation picks the pool and template by currency, hands IconBurst its callbacks and raises
 * CurrencyHooks at the stages of the flight. Carry builds on it and releases the money in shares
 * as the icons arrive.
 */
#include "game/ui/flights/currency_transaction_anim_tqx.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(CurrencyTransactionAnimTqx, (startPoint, endPoint, coinPrefab, diamondPrefab, playEffect), ())

void CurrencyTransactionAnimTqx::StartAnimation(CurrencyType currencyType, int, Object* start, Object* end,
                                                std::function<void(int)>, std::function<void(bool)> onEnd) {
  IsStarted = true;
  IsFinisehd = false;
  // A point that is named here stays for later runs.
  if (start) startPoint = start;
  if (end) endPoint = end;
  const bool isCoin = currencyType == CurrencyType::Coin;
  IconBurst& burst = isCoin ? coins_ : diamonds_;
  const BurstMotion motion;
  const glm::vec3 from = startPoint->WorldPosition();
  if (playEffect) {
    burst.ShowSparkle(from);
    tween::After(this, 0.2f, [] { CurrencyHooks::splash.Raise(); }).RealTime();
  }
  burst.Start({
      .icon = isCoin ? coinPrefab : diamondPrefab,
      .start = from,
      .end = endPoint->WorldPosition(),
      .motion = motion,
      .waves = {spawnRateMax},
      .arrived =
          [currencyType, onEnd] {
            if (onEnd) onEnd(false);
            CurrencyHooks::highlight.Raise(currencyType);
          },
      .allLeft =
          [this, currencyType, length = motion.Length()] {
            // Raised when the last icon has left, with times taken from the motion's length, so
            // they follow a change of the motion.
            if (playEffect) CurrencyHooks::blast.Raise(currencyType, 0.6f * length, length / 3);
          },
      .finished =
          [this, onEnd] {
            IsStarted = false;
            IsFinisehd = true;
            if (onEnd) onEnd(true);
          },
  });
}

void CurrencyTransactionAnimTqx::Carry(MoneyUnderway money, Object* start, Object* end,
                                       std::function<void()> onEnd) {
  // Needed because a burst sends its ten icons whatever the amount, even for none.
  if (money.Left() == 0) return onEnd ? onEnd() : void();
  auto carried = std::make_shared<MoneyUnderway>(std::move(money));
  // Must equal the number of icons in the burst: the shares count down from 10 to 1.
  auto flying = std::make_shared<int>(spawnRateMax);
  StartAnimation(carried->Currency(), carried->Left(), start, end, {},
                 [carried, flying, onEnd](bool finished) {
                   if (!finished) carried->ArriveOneOf((*flying)--);
                   else if (onEnd) onEnd();
                 });
}
