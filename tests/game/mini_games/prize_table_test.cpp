/*
 * Checks how the prizes of the scratch card are read, drawn and dealt. A table is read from JSON,
 * Draw picks the index of a prize by weight, and Deal lays out the cells for that index. Both the
 * table in force and small ones made here are used.
 */
#include "game/mini_games/scratch_card/prize_table.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/testing/playtest.h"

static PrizeTable WithWeights(std::initializer_list<int> weights) {
  PrizeTable table;
  // The size is read before the prize is added, so the names are the indices 0, 1, 2.
  for (int weight : weights)
    table.allPrizes.push_back({.name = std::to_string(table.allPrizes.size()), .probability = weight});
  return table;
}

TEST(ScratchPrizes, OnlyTheWonOneLiesThreeTimesOnAShippedCard) {
  engine::Playtest game;
  const PrizeTable table = PrizeTable::InForce();
  for (int card = 0; card < 200; ++card) {
    const std::size_t won = table.Draw();
    const auto cells = table.Deal(won);
    ASSERT_EQ(cells.size(), 12u);
    // Three equal cells mark a win, so no other prize may lie there three times.
    for (std::size_t prize : cells) ASSERT_EQ(std::ranges::count(cells, prize) >= 3, prize == won);
  }
  for (const PrizeItem& prize : table.allPrizes)
    EXPECT_EQ(prize.Currency() == MyGame::CurrencyType::Diamond, prize.value < 10) << prize.name;
}

TEST(ScratchPrizes, AreDrawnByWeight) {
  const PrizeTable table = WithWeights({1, 0, 1, 2});
  int drawn[4] = {};
  for (int card = 0; card < 4000; ++card) ++drawn[table.Draw()];
  EXPECT_EQ(drawn[1], 0);
  // The weights add up to 4, so index 3 is due half of 4000 draws. The margin is about five
  // standard deviations. If no prize has weight, the last one is drawn.
  EXPECT_NEAR(drawn[3], 2000, 160);
  EXPECT_EQ(WithWeights({0, 0, 0}).Draw(), 2u);
}

TEST(ScratchPrizes, AreReadAlsoFromOneTextAndWithGaps) {
  const auto table = PrizeTable::Read(
      R"("{\"scratchdata\": {\"totalcardstodisplay\": 2, \"items\": {\"1\": {\"name\": \"VOID\"}, \"2\": {}, \"9\": {}}}}")");
  // The JSON arrives wrapped in a string, and the entries without content are left out.
  ASSERT_TRUE(table);
  ASSERT_EQ(table->allPrizes.size(), 1u);
  EXPECT_TRUE(table->allPrizes[0].IsVoid());
  EXPECT_TRUE(table->Deal(0).empty());
  for (const char* broken :
       {"", "[]", R"({"scratchdata": {"items": {}}})", R"({"scratchdata": {"items": {"1": {}}}})"})
    EXPECT_FALSE(PrizeTable::Read(broken)) << broken;
}
