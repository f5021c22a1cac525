#pragma once
// The one way in which the player gets coins and diamonds.
//
//   gift_ = Payout({.coins = 500}, [] { Saved::IsGiftTaken = true; });   // when the gift is offered
//   if (!gift_.Claim()) return;                                          // at the tap
//   flight->Carry({CurrencyType::Coin, gift_.Paid().coins});             // it is the player's already
//
// Money and the mark that it was taken are saved in one step, before anything moves on the screen. So a
// second tap, a screen that closes and a game that is killed neither lose a reward nor pay it twice.
#include <functional>

#include "game/foundation/vocabulary.h"

class Payout {
 public:
  struct Amounts {
    int coins = 0, diamonds = 0;

    static Amounts Of(MyGame::CurrencyType currency, int amount);
    bool operator==(const Amounts&) const = default;
  };

  // Has nothing to claim.
  Payout() = default;
  // The mark notes in the saved records, without saving them, that this reward is taken.
  explicit Payout(Amounts amounts, std::function<void()> mark = {})
      : amounts_(amounts), mark_(std::move(mark)), isOpen_(true) {}

  // Adds the amounts, so many times, to the balances, counts them as earned, marks the claim and saves. Every
  // claim but the first changes nothing and answers false.
  bool Claim(int times = 1);

  bool IsOpen() const { return isOpen_; }
  const Amounts& Offered() const { return amounts_; }
  // What the claim has brought; nothing before it.
  const Amounts& Paid() const { return paid_; }

 private:
  Amounts amounts_, paid_;
  std::function<void()> mark_;
  bool isOpen_ = false;
};
