#pragma once
// A prize that the player gets whatever happens next, and may still double. So it is paid when it is won, and
// only kept off the counters until it is collected: neither leaving nor a game that is killed can lose it.
#include "engine/object/routine.h"
#include "game/persistence/payout.h"
#include "game/ui/flights/money_underway.h"

class PrizeFlight;
class PrizeView;

class HeldPrize {
 public:
  // Has nothing to collect.
  explicit HeldPrize(MyGame::CurrencyType currency = MyGame::CurrencyType::Coin) : currency_(currency) {}
  // The mark is saved with the money, as that of a Payout.
  HeldPrize(MyGame::CurrencyType currency, int amount, std::function<void()> mark);

  // Before it is collected: it has become worth more, and the difference is paid.
  void GrowTo(int amount, std::function<void()> mark);
  // Only the first call counts; the others answer false.
  bool Collect(bool isDoubled);
  // Lets all of it fly to the counter, once no video covers the screen.
  engine::Routine Fly(PrizeFlight* flight, const PrizeView* from, std::function<void()> onEnd);

  bool IsOpen() const { return secondHalf_.IsOpen(); }
  MyGame::CurrencyType Currency() const { return currency_; }
  int Total() const { return total_; }
  Payout::Amounts Amounts(int times = 1) const { return Payout::Amounts::Of(currency_, times * total_); }

 private:
  MyGame::CurrencyType currency_;
  int total_ = 0;
  Payout secondHalf_;
  MoneyUnderway held_;
};
