#pragma once
// Money that the player has, but has not seen arrive. The counters leave it out until it does, or until this
// is gone; the balances know nothing of it.
//
//   MoneyUnderway coins(CurrencyType::Coin, payout.Paid().coins);   // right after the claim
//   coins.Arrive(50);                                               // with each icon, or each step of a count
#include "engine/core/event.h"
#include "game/foundation/vocabulary.h"

class MoneyUnderway {
 public:
  MoneyUnderway() = default;
  MoneyUnderway(MyGame::CurrencyType currency, int amount);
  MoneyUnderway(MoneyUnderway&& other) noexcept { *this = std::move(other); }
  MoneyUnderway& operator=(MoneyUnderway&& other) noexcept;
  ~MoneyUnderway() { Arrive(left_); }

  MyGame::CurrencyType Currency() const { return currency_; }
  int Left() const { return left_; }
  // At most what is left.
  void Arrive(int amount);
  // The share of one of so many icons that are still flying.
  void ArriveOneOf(int icons) { Arrive(icons > 1 ? left_ / icons : left_); }

  // What a counter shows: the balance without all that is underway.
  static int Shown(MyGame::CurrencyType currency);
  // That has changed, and the balance has not.
  static inline engine::Event<MyGame::CurrencyType> moved;

 private:
  MyGame::CurrencyType currency_ = MyGame::CurrencyType::None;
  int left_ = 0;
};
