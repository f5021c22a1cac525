/*
 * Keeps one total of coins and one of diamonds for all objects together: the constructor adds to
 * it, Arrive takes off, and Shown subtracts it from the balance.
 */
#include "game/ui/flights/money_underway.h"

#include "game/persistence/player/qorv_player_state.h"

using MyGame::CurrencyType;

namespace {

std::int64_t& AllUnderway(CurrencyType currency) {
  static std::int64_t coins = 0, diamonds = 0;
  // Whatever is not Coin counts as diamonds, so the constructor turns None away first.
  return currency == CurrencyType::Coin ? coins : diamonds;
}

}  // namespace

MoneyUnderway::MoneyUnderway(CurrencyType currency, int amount) : currency_(currency) {
  if (currency == CurrencyType::None || amount <= 0) return;
  left_ = amount;
  AllUnderway(currency) += amount;
  moved.Raise(currency);
}

MoneyUnderway& MoneyUnderway::operator=(MoneyUnderway&& other) noexcept {
  Arrive(left_);
  currency_ = other.currency_;
  // The other is left with 0, so its destructor does not take the same money off again.
  left_ = std::exchange(other.left_, 0);
  return *this;
}

void MoneyUnderway::Arrive(int amount) {
  amount = std::min(amount, left_);
  if (amount <= 0) return;
  left_ -= amount;
  AllUnderway(currency_) -= amount;
  moved.Raise(currency_);
}

int MoneyUnderway::Shown(CurrencyType currency) {
  // The player may spend it before it has arrived.
  return static_cast<int>(
      std::max<std::int64_t>(QorvPlayerState::GetCurrencyBalance(currency) - AllUnderway(currency), 0));
}
