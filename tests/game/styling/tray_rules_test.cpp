// The rules of the tray, the camera and the score card that need no scene.
#include <gtest/gtest.h>

#include "engine/core/random.h"
#include "game/gamedata/items/price_table.h"
#include "game/persistence/saved.h"
#include "game/styling/score/score_report.h"
#include "game/styling/tray/canvas_category.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/tray/tray_order.h"
#include "game/styling/tray/tray_shape.h"
#include "game/ui/cards/item_card.h"

using MyGame::Category;
using MyGame::SubCategory;

namespace {

// Rows are written as letters: perfect, hot, catalogue, seasonal, fresh, and "-" for a plain one. The answer is
// their places.
std::string Order(std::string_view kinds, const TrayOrder::Rules& rules) {
  // A seasonal row is marked as an arrival too, while a fresh one is an arrival only.
  std::vector<TrayOrder::Row> rows;
  for (char kind : kinds)
    rows.push_back({kind == 'P', kind == 'H', kind == 'C', kind == 'S' || kind == 'F', kind == 'S'});
  std::string places;
  // Each place is written as one digit, so the orders can be told apart only with up to ten rows.
  for (std::size_t place : TrayOrder::Of(rows, rules).places) places += std::to_string(place);
  return places;
}

}  // namespace

TEST(TrayOrder, FavouritesLeadByThePatternAndCataloguesAndArrivalsFollow) {
  const struct {
    const char *kinds, *pattern, *places;
  } cases[] = {{"HHPH-", "P,P,H,H", "20134"}, {"PPPHHH", "P,P,H,H", "213405"}, {"PHPH", "H", "1203"},
               {"HP", "p, H,x,", "10"},       {"-FSCFSC", "P", "6325410"},     {"", "P,P,H,H", ""}};
  for (const auto& [kinds, pattern, places] : cases)
    EXPECT_EQ(Order(kinds, {.pattern = pattern, .shufflesRest = false}), places)
        << kinds << " by " << pattern;
}

TEST(TrayOrder, ThePinnedRowStaysLastWhileTheOthersAreMixed) {
  engine::Random::Seed(1);
  const std::string places = Order("-----H", {.pinsLast = true});
  // The hot row still leads, and the pinned one is the last of the list, place 4. Only 0 to 3 are
  // mixed, and the fixed seed makes sure that they do not happen to come out in their old order.
  EXPECT_EQ(places.front(), '5');
  EXPECT_EQ(places.back(), '4');
  EXPECT_NE(places, "501234");
  EXPECT_TRUE(std::ranges::is_permutation(places, std::string("012345")));
}

TEST(TrayShape, SmallCardsFillTwoRowsAndTallOnesOne) {
  const struct {
    Category canvas;
    bool isMakeupLevel;
    int cards;
    glm::vec2 cell;
    int perPanel, columns;
  } cases[] = {
      {Category::Bag, false, 3, {125, 138}, 12, 3},      {Category::Bag, false, 8, {125, 138}, 12, 5},
      {Category::Bag, false, 11, {125, 138}, 12, 6},     {Category::Bag, false, 13, {125, 138}, 12, 6},
      {Category::Skintone, false, 8, {110, 123}, 12, 6}, {Category::Skintone, true, 14, {136, 286}, 14, 14},
      {Category::Music, false, 4, {125, 265}, 4, 4},     {Category::Food, false, 20, {136, 286}, 20, 20}};
  for (const auto& [canvas, isMakeupLevel, cards, cell, perPanel, columns] : cases) {
    SCOPED_TRACE(testing::Message() << cards << " of " << engine::NameOf(canvas));
    const TrayShape shape = TrayShape::Of(canvas, SubCategory::Modern, isMakeupLevel, cards);
    EXPECT_EQ(shape.cell, cell);
    EXPECT_EQ(shape.cardsPerPanel, perPanel);
    EXPECT_EQ(shape.ColumnsFor(std::min(cards, perPanel)), columns);
  }
}

TEST(TrayShape, AFewSmallCardsGrowOnATabletAndStayTogether) {
  for (int cards : {4, 6, 7, 8, 10, 12}) {
    SCOPED_TRACE(cards);
    // Copied before either is filled, because Fill changes the shape itself and the tablet must
    // start from the same one.
    TrayShape phone = TrayShape::Of(Category::Bag, SubCategory::Modern, false, cards), tablet = phone;
    phone.Fill(723, cards);
    EXPECT_EQ(phone.cell, (glm::vec2{125, 138}));
    tablet.Fill(960, cards);
    EXPECT_GT(tablet.cell.x, 130);
    const auto columns = static_cast<float>(tablet.ColumnsFor(cards));
    // There is one gap fewer than there are columns. The row must be wider than 630 without
    // leaving the 960 of the tray, and the gap is held at 28, so the room goes into larger cards
    // and not into holes between them.
    const float width = columns * (tablet.cell.x + tablet.gap) - tablet.gap;
    EXPECT_GT(width, 630);
    EXPECT_LE(width, 960.1f);
    EXPECT_LE(tablet.gap, 28);
  }
}

TEST(TrayTabs, TheClosetIsNamedByCanvasAndTheme) {
  using enum CanvasCategory::ButtonType;
  // The theme can change the answer for the same canvas: hair has three, one of them for the shop.
  // A canvas without a name for its tab gets NONE.
  const std::tuple<Category, SubCategory, CanvasCategory::ButtonType> cases[] = {
      {Category::Hair, SubCategory::Shop, ITEMS},      {Category::Hair, SubCategory::Modern, HAIRSTYLE},
      {Category::Hair, SubCategory::Vintage, CLOSET},  {Category::BG, SubCategory::Modern, MAKEUP},
      {Category::BG, SubCategory::Vintage, BG},        {Category::Lips, SubCategory::Vintage, MAKEUP},
      {Category::Dress, SubCategory::Bridezilla, NONE}};
  for (const auto& [canvas, theme, type] : cases)
    EXPECT_EQ(CanvasCategory::TypeOf(canvas, theme), type)
        << engine::NameOf(canvas) << ", " << engine::NameOf(theme);
}

TEST(TrayCards, ThumbnailsAreAskedForWithoutLeadingZeros) {
  // The name is put in lower case and the number loses its zeros. What is not a plain number, such
  // as x1, is kept as it is.
  EXPECT_EQ(ItemCard::ThumbnailKey("Bag_010"), "bag_thumb_10");
  EXPECT_EQ(ItemCard::ThumbnailKey("bag_x1"), "bag_thumb_x1");
}

TEST(LockedItem, ThePromptFollowsCurrencyVideosAndTheWordingSwitch) {
  using enum MyGame::CurrencyType;
  const struct {
    MyGame::CurrencyType currency;
    bool offersVideo;
    int wording;
    std::string key;
    int amount;
  } cases[] = {{Coin, true, 1, "getWenoughcoins", 3},
               {Diamond, true, 0, "buyOrUseDiamond", 1},
               {Coin, true, 0, "buyOrUseCoins", 1},
               {Diamond, false, 1, "enoughdiamonds", 3},
               {Diamond, false, 0, "you_need_diamonds", 3}};
  for (const auto& [currency, offersVideo, wording, key, amount] : cases) {
    // Both switches get the same value, so a prompt can differ only by currency, wording and
    // whether a video is offered, and not by which switch was read.
    Saved::SufficentTrayTextWVideoType = Saved::SufficentTrayTextWOVideoType = wording;
    // The item costs 3 and the other number is 1. Each wording tells one of these two, so the
    // amount has to be chosen together with the key; the difference of 2 is never told.
    const auto prompt = LockedItemPanel::PromptFor({"dress_1", currency, 3}, 1, offersVideo);
    EXPECT_EQ(prompt.key, key);
    EXPECT_EQ(prompt.amount, amount) << key;
  }
}

TEST(ScoreCard, WhatMayBeImprovedComesFirst) {
  using enum Category;
  const ScoreCard::Row dress{Dress, 7, true}, skin{Skintone, 0, true}, bare{Hair}, styled{Hair, 0, true},
      place{BG}, noBag{.category = Bag, .isNone = true};

  // Canvases without an item come first, and both of them are counted. Skin tone does not appear
  // at all, although it is in use.
  ScoreCard card = ScoreCard::Of({skin, bare, dress, place}, false);
  EXPECT_EQ(card.rows, (std::vector{place, bare, dress}));
  EXPECT_EQ(card.numberOfUnusedItems, 2);

  card = ScoreCard::Of({styled, dress, noBag}, false);
  // Choosing none puts the bag at the head of the list but does not make it unused, so the count
  // is 0. Even so, not all items have been used, and the two answers must not be derived from each
  // other.
  EXPECT_EQ(card.rows, (std::vector{noBag, dress, styled}));
  EXPECT_EQ(card.numberOfUnusedItems, 0);
  EXPECT_FALSE(card.HasAllItemsBeenUsed());

  card = ScoreCard::Of({styled, dress, noBag}, true);
  EXPECT_EQ(card.rows, std::vector{styled}) << "a make-up level lists only make-up";
  EXPECT_TRUE(card.HasAllItemsBeenUsed());
}
