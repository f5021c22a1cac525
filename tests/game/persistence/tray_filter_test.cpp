/*
 * Checks which rows of a table a tray shows, by their place and in their order. Each test offers a
 * few rows that would all be shown, changes one condition in the rows or the request, and reads
 * the labels that remain as one string. The filter writes the items it drops into leftOut, which
 * belongs to the level and carries over between calls, so the order of the calls in a test
 * matters. The last tests check the rule for the number of items and the model's family by
 * themselves.
 */
#include "game/persistence/tray/tray_filter.h"

#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/files/files.h"
#include "game/persistence/tray/model_family.h"
#include "tests/support/data.h"

using MyGame::Category;
using Row = TrayFilter::Row;

namespace {

// A level for model brd_a whose dresses are loaded. The rows have the ids "a", "b" and so on.
struct TrayTest : testing::Test {
  std::vector<Row> rows;
  TrayFilter::LeftOut leftOut;
  TrayFilter::Request request{.model = "brd_a", .bundles = {"modern_brd_a_dress_a"}};

  // Fits the request in theme, model and bundle. The tag "A" matches the bundle's ending "_a", so
  // case does not count.
  static Row Dress(std::string_view label) {
    return {.label = label, .theme = "Modern", .character = "brd_a", .bundleTag = "A"};
  }
  void Offer(std::initializer_list<std::string_view> labels) {
    for (std::string_view label : labels) rows.push_back(Dress(label));
  }
  // Not a mere look: Choose may add to leftOut, so a second call can depend on the first.
  std::string Shown() {
    std::string labels;
    for (std::size_t place : TrayFilter::Choose(rows, request, leftOut)) labels += rows[place].label;
    return labels;
  }
};

TEST_F(TrayTest, ShowsWhatIsLoadedAndFitsTheModel) {
  Offer({"a", "b", "c", "d", "e"});
  rows[1].bundleTag = "B";        // not loaded
  rows[2].character = "brdxl_a";  // of another model
  rows[3].hasLayout = false;
  rows[4].character = "none";  // for everybody
  EXPECT_EQ(Shown(), "ae");
}

TEST_F(TrayTest, OwnedItemsAreInTheClosetAndMayLeaveTheShop) {
  Offer({"a", "b"});
  rows[0].isUnlocked = true;
  EXPECT_EQ(Shown(), "ab");
  // The request is for the shop by default. There an owned item can be hidden, while the closet
  // shows nothing else.
  request.showsOwned = false;
  EXPECT_EQ(Shown(), "b");
  request.isShop = false;
  EXPECT_EQ(Shown(), "a");
}

TEST_F(TrayTest, AnEventMayAllowSomeItemsOnly) {
  Offer({"a", "b", "c"});
  std::vector<std::string> only{"c"};
  // The request only points to the list, which therefore has to live as long as the request is
  // used.
  request.only = &only;
  EXPECT_EQ(Shown(), "c");
}

TEST_F(TrayTest, LeavesOutTheFirstOfEachGroupForTheWholeLevel) {
  Offer({"a", "b", "c", "d", "e", "f", "g", "h"});
  request.hot = {"a"};
  // The hot item "a" is not counted. Of the other seven four are kept, and the three that go are
  // the first ones: b, c and d.
  request.reduction.nonRelevantFreeItemCount = {0.5f, 2, 10};
  EXPECT_EQ(Shown(), "aefgh");  // half of seven, rounded to the even four
  for (Row& row : rows) row.isUnlocked = true;
  rows.erase(rows.begin() + 4, rows.end());
  request.isShop = false;
  EXPECT_EQ(Shown(), "a") << "the closet leaves out the same items";
  leftOut.clear();
  // Now only b, c and d are counted. Half of three is 1.5, rounded to 2, so b alone is left out.
  EXPECT_EQ(Shown(), "acd") << "a new level decides anew";
}

TEST_F(TrayTest, ALookIntoTheClosetTakesNothingFromTheShop) {
  Offer({"a", "b", "c", "d", "e", "f"});
  // Only a and b are loaded. Half of two would be one, but the rule keeps at least two.
  for (std::size_t i = 2; i < rows.size(); ++i) rows[i].bundleTag = "elsewhere";
  request.reduction.nonRelevantFreeItemCount = {0.5f, 2, 10};
  for (bool isShop : {true, false, true}) {
    request.isShop = isShop;
    EXPECT_EQ(Shown(), isShop ? "ab" : "");
  }
}

TEST_F(TrayTest, KeepsOneFreeItem) {
  Offer({"a", "b", "c", "d", "e"});
  rows[3].price = 100;
  request.relevant = {"a", "b", "c"};
  request.isFreeTrimmed = true;
  // Of the free items a, b, c and e one remains, here c, beside d, which has a price. Once b is
  // worn, it is the one that stays.
  EXPECT_EQ(Shown(), "cd");
  request.worn = "b";
  EXPECT_EQ(Shown(), "bd");
}

// The content's check fills trays by the same cases: tests/content/tools_test.py.
TEST_F(TrayTest, ShowsWhatTheContentsCheckExpects) {
  const engine::Json data = engine::ParseJson(engine::Files::ReadText(TestData("trays.json")).value());
  engine::ReadJson(request.reduction, data["reduction"]);
  static constexpr std::string_view labels[] = {"a", "b", "c", "d", "e", "f", "g", "h"};
  for (const engine::Json& test : data["cases"]) {
    // The cases share one fixture, so all that an earlier case has filled is emptied first.
    rows.clear(), leftOut.clear(), request.perfect.clear(), request.hot.clear(), request.relevant.clear();
    for (const char kind : test["cards"].get<std::string>()) {
      // The label comes from the number of rows so far, so it is read before the row is added. A
      // case can have at most eight cards.
      const std::string_view label = labels[rows.size()];
      rows.push_back(Dress(label));
      // Each letter is one card: R and N have a price, R and r are relevant, P is perfect and H is
      // hot.
      rows.back().price = kind == 'R' || kind == 'N' ? 100 : 0;
      if (kind == 'P') request.perfect.insert(label);
      if (kind == 'H') request.hot.insert(label);
      if (kind == 'R' || kind == 'r') request.relevant.insert(label);
    }
    request.isFreeTrimmed = test.value("trimsFree", false);
    EXPECT_EQ(Shown(), test["shown"].get<std::string>()) << test.dump();
  }
}

TEST(ItemReduction, KeepsAPartWithinItsLimits) {
  // The first number is the part to leave out, the others limit what is kept. From 10 with 0.25
  // remain 7.5, rounded to 8 and cut to 6. From 5 with 0.5 remain 2.5, rounded to the even 2. A
  // part of 0 leaves out nothing, even beyond the upper limit, and a part of 2 falls to the lower
  // limit.
  struct {
    QorvPlugin::PerTypeItemCount rule;
    int count, kept;
  } cases[] = {{{0.5f, 2, 10}, 5, 2},  {{0.5f, 2, 10}, 7, 4}, {{0.6f, 1, 1}, 5, 1},
               {{0.25f, 2, 6}, 10, 6}, {{0, 1, 3}, 9, 9},     {{2, 3, 10}, 9, 3}};
  for (const auto& test : cases) EXPECT_EQ(test.rule.Kept(test.count), test.kept);
}

TEST(ModelFamily, DependsOnTheTheme) {
  struct {
    const char *model, *theme, *family;
  } cases[] = {{"brdm_a", "shesaidyes", "brdm_a_groom"},
               {"brdm_a", "modern", "brdm_a"},
               {"brd_c", "summeroflove", "brd_c"},
               {"brd_c", "modern", "brd_a"},
               {"brd_b", "engagement", "brd_b"},
               {"brd_n", "modern", "brd_a"},
               {"bms_b", "modern", "bms_a"},
               {"brdxl_a", "modern", "brdxl_a"},
               {"grm_a", "modern", "grm_a"}};
  for (const auto& test : cases) EXPECT_EQ(ModelFamily(test.model, test.theme), test.family) << test.model;
}

TEST_F(TrayTest, HairFitsTheFamilyOfTheModel) {
  Offer({"a"});
  // The row names the family and not the model: brdm_a becomes brdm_a_groom in this theme and
  // fits, while brdm_b does not.
  rows[0] = {.label = "a", .theme = "shesaidyes", .character = "brdm_a_groom", .bundleTag = "a"};
  request.category = Category::Hair;
  request.bundles = {"shesaidyes_brdm_a_groom_hair_a"};
  request.model = "brdm_a";
  EXPECT_EQ(Shown(), "a");
  request.model = "brdm_b";
  EXPECT_EQ(Shown(), "");
}

}  // namespace
