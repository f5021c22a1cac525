/*
 * Takes a price from the balance of one currency and adds it to that currency's running total,
 * which is also reported.
 */
#include "game/persistence/spending.h"

#include "game/analytics/ga_helper.h"
#include "game/persistence/saved.h"

SavedStep Spend(MyGame::CurrencyType currency, int price) {
  if (currency == MyGame::CurrencyType::Coin) {
    Saved::CoinBalance -= price;
    Saved::TotalCoinSpent += price;
    GAHelper::UserProperty("total_coins_spent", Saved::TotalCoinSpent);
  } else {
    Saved::DiamondBalance -= price;
    Saved::TotalDiamondSpent += price;
    GAHelper::UserProperty("total_diamonds_spent", Saved::TotalDiamondSpent);
  }
  // Built directly in the caller's object, so the step stays open as long as that object lives.
  return {};
}
