/*
 * Turns an offered reward into money at the first Claim. The claim closes itself, works out the
 * amounts, adds them to the balances and the earned counts and then runs the mark, all while one
 * SavedStep is alive.
 */
#include "game/persistence/payout.h"

#include <utility>

#include "game/persistence/saved.h"
#include "game/persistence/saved_step.h"

using MyGame::CurrencyType;

namespace {

// Amounts come from servers too: a reward never takes money, and no sum turns over.
int Within(std::int64_t amount) { return static_cast<int>(std::clamp<std::int64_t>(amount, 0, INT_MAX)); }

}  // namespace

Payout::Amounts Payout::Amounts::Of(CurrencyType currency, int amount) {
  return {currency == CurrencyType::Coin ? amount : 0, currency == CurrencyType::Diamond ? amount : 0};
}

bool Payout::Claim(int times) {
  // Closed before anything is paid, so that a claim made from within the mark finds nothing to
  // take.
  if (!std::exchange(isOpen_, false)) return false;
  const SavedStep step;
  // Multiplied in 64 bits, then limited: 500 times 2 pays 1000, -5 pays 0, and 2,000,000,000 times
  // 2 pays 2,147,483,647.
  paid_ = {Within(std::int64_t{amounts_.coins} * times), Within(std::int64_t{amounts_.diamonds} * times)};
  Saved::CoinBalance += paid_.coins;
  Saved::EarnedCoin += paid_.coins;
  Saved::CoinsEarnedOverall = Within(std::int64_t{Saved::CoinsEarnedOverall} + paid_.coins);
  Saved::DiamondBalance += paid_.diamonds;
  Saved::EarnedDiamond += paid_.diamonds;
  Saved::DiamondEarnedOverall = Within(std::int64_t{Saved::DiamondEarnedOverall} + paid_.diamonds);
  if (auto mark = std::exchange(mark_, {})) mark();
  return true;
}
