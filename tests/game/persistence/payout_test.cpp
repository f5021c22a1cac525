/*
 * Checks that a payout pays a single time, on top of the balance at the moment of the claim, and
 * that it neither lowers a balance nor overflows it.
 */
#include "game/persistence/payout.h"

#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "game/persistence/saved.h"
#include "tests/support/journey.h"

using namespace engine;

TEST(Payout, AddsOnceAndKeepsWhatCameBetween) {
  Playtest game;
  Saved::CoinBalance = 100;
  int marks = 0;
  Payout gift({.coins = 50, .diamonds = 1}, [&] { ++marks; });
  Saved::CoinBalance += 7;
  const int diamonds = Saved::DiamondBalance;

  EXPECT_TRUE(gift.Claim(2));
  EXPECT_FALSE(gift.Claim());
  EXPECT_FALSE(Payout().Claim());
  // 100 + 7 + 2 * 50 = 207. A payout that kept the balance from its creation would give 200.
  EXPECT_EQ(Saved::CoinBalance, 207);
  EXPECT_EQ(Saved::DiamondBalance, diamonds + 2);
  EXPECT_EQ(Saved::EarnedCoin, 100);
  EXPECT_EQ(Saved::EarnedDiamond, 2);
  EXPECT_EQ(Saved::DiamondEarnedOverall, 2);
  EXPECT_EQ(marks, 1);
}

TEST(Payout, NeverTakesMoney) {
  Playtest game;
  Saved::CoinBalance = 100;
  Payout({.coins = -50}).Claim();
  EXPECT_EQ(Saved::CoinBalance, 100);
  // Three times INT_MAX does not fit an int, so the balance stops at the limit.
  Payout({.coins = INT_MAX}).Claim(3);
  EXPECT_EQ(Saved::CoinBalance, INT_MAX);
}
