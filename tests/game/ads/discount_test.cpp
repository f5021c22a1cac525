/*
 * Checks two layers: DiscountSteps, which splits a discount into equal shares, and the rules read
 * from a JSON text, which supply the percentage by mode and price. The first test goes through a
 * table of prices; the second gives one config a good text and then a broken one.
 */
#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "game/ads/discount/handler.h"

using namespace Qorv::DiscountBonusReward;
using enum MyGame::CurrencyType;
using List = std::vector<int>;

TEST(DiscountSteps, TakeEqualSharesOffAndRoundHalvesToEven) {
  // In the last case half of 7 is 3.5, a share of 0.7 for each of five steps. The unrounded prices
  // 6.3, 5.6, 4.9, 4.2 and 3.5 give 6, 6, 5, 4 and 4, so rounding errors do not add up. Coins go
  // to multiples of 50: 2500 less 625 is 1875, shown as 1900.
  const struct {
    int price;
    MyGame::CurrencyType currency;
    float percent;
    List off, before, after;
  } cases[] = {{0, Coin, 50, {0}, {0}, {0}},
               {1000, Coin, 30, {300}, {1000}, {700}},
               {1500, Coin, 50, {400, 400}, {1500, 1100}, {1100, 750}},
               {2500, Coin, 50, {600, 600}, {2500, 1900}, {1900, 1250}},
               {2000, Coin, 150, {1500, 1500}, {2000, 500}, {500, 0}},
               {6000, Coin, 50, List(5, 600), {6000, 5400, 4800, 4200, 3600}, {5400, 4800, 4200, 3600, 3000}},
               {0, Diamond, 50, {}, {}, {}},
               {3, Diamond, 50, {0, 0, 0}, {3, 2, 2}, {2, 2, 2}},
               {7, Diamond, 50, List(5, 1), {7, 6, 6, 5, 4}, {6, 6, 5, 4, 4}}};
  for (const auto& want : cases) {
    SCOPED_TRACE(want.price);
    const auto steps = DiscountSteps::Of(want.price, want.currency, want.percent);
    EXPECT_EQ(steps.displayAmountList, want.off);
    EXPECT_EQ(steps.StrikeOutAmountList, want.before);
    EXPECT_EQ(steps.DiscountAmountList, want.after);
  }
  for (auto [price, videos] : {std::pair{1499, 0}, {1500, 2}, {3000, 3}, {4999, 4}, {5000, 5}, {50000, 5}})
    EXPECT_EQ(DiscountSteps::Of(price, Coin, 50).GetVideoCount(), videos) << price;
  // 2 is one past the two steps and -1 lies before them; both give the last entry.
  EXPECT_EQ(DiscountSteps::Of(2500, Coin, 50).GetStrikeOutPrice(2), 1900);
  EXPECT_EQ(DiscountSteps::Of(2500, Coin, 50).GetDiscountPrice(-1), 1250);
}

TEST(DiscountRules, AreFoundByModeAndPriceAndSurviveADamagedText) {
  engine::Playtest game;
  DefaultValuesConfig config;
  config.UpdateDiscountInfoFromRemote(R"([{"Mode": 3, "DiscountRange": [
      {"MinRange": 1000, "MaxRange": 2000, "Value": 10}, {"MinRange": 0, "MaxRange": 3000, "Value": 20}]},
      {"Mode": 7, "LayoutID": 2}])");
  config.UpdateDiscountInfoFromRemote("[{");
  EXPECT_TRUE(game.HasLogged("discount_rv_bonus"));

  EXPECT_EQ(config.GetDiscountInfo(GameMode::SpecialEvents)->LayoutID, 2);
  EXPECT_FALSE(config.GetDiscountInfo(GameMode::SpecialChallenge));
  EXPECT_FALSE(config.GetDiscountInfo(GameMode::MakeYourDress));
  DiscountInfo& rule = *config.GetDiscountInfo(GameMode::Multiplayer);
  // 1000 still gets the wide range's 20; the narrow range holds from 1001 up to and including
  // 2000.
  for (auto [price, percent] : {std::pair{0, 20}, {1000, 20}, {1001, 10}, {2000, 10}, {3001, 0}})
    EXPECT_EQ(rule.GetDiscountPercentage(price, Coin), percent) << price;

  EXPECT_TRUE(rule.CanShowRVDRelay(2500, Coin));
  EXPECT_FALSE(rule.CanShowRVDRelay(4, Diamond));
  EXPECT_TRUE(rule.IsEmpty()) << "the steps of the price before are gone";
}
