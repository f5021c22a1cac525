// The plain rules of design mode.
#include <gtest/gtest.h>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/testing/playtest.h"
#include "game/boutique_gameplay/pieces/draw_order.h"
#include "game/boutique_gameplay/pieces/geometry.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/gamedata/look/profile_folders.h"

using namespace design;
using engine::Files;
using enum MyGame::Category;

TEST(DesignRules, LaterPiecesLieInFrontUpToTheEndOfTheirRange) {
  // From 1050 a sleeve rises by 20 per count: 5 gives 1050 + 100 = 1150 and 18 gives 1050 + 360 =
  // 1410. A count of 40 stays at 1410, so later pieces share the top order instead of running into
  // the next layer's range.
  const std::tuple<const char*, int, int> cases[] = {{"mydsleeve", 0, 1050},  {"mydsleeve", 5, 1150},
                                                     {"mydsleeve", 18, 1410}, {"mydsleeve", 40, 1410},
                                                     {"mydtrail", 0, -179},   {"hair", 3, 0}};
  for (const auto& [layer, count, order] : cases)
    EXPECT_EQ(GetBaseSortingOrderFor(layer, count), order) << layer;
  for (int count : {0, 18, 24}) {
    // The mask's range is open at its lower end and closed at its upper one: an order equal to
    // first fails here, one equal to second passes.
    EXPECT_GT(PatternOrder(kDressOrder, count), GetCustomRangeForPatternMask(kDressOrder).first);
    EXPECT_LE(PatternOrder(kDressOrder, count), GetCustomRangeForPatternMask(kDressOrder).second);
  }
}

TEST(DesignRules, ASavedPlaceCountsBeforeThatOfTheLayout) {
  const Coordinates layout{"bms_d", {0.5f, 2, 0.5f}};
  EXPECT_EQ(PlacementOf(MYDBelt, &layout, {}).position, glm::vec2(0.5f, 2));
  EXPECT_EQ(PlacementOf(MYDBelt, &layout, {.position = {0.2f, 0}}).position, glm::vec2(0.2f, 0));
  // A saved scale of 0 stands for "none saved", so the layout's third number, 0.5, is used while
  // the position still comes from the saved place.
  EXPECT_EQ(PlacementOf(MYDBelt, &layout, {.position = {0.2f, 0}, .scale = 0}).scale, 0.5f);
  EXPECT_EQ(PlacementOf(MYDSticker, nullptr, {}).position, glm::vec2(0, 1));
  EXPECT_EQ(PlacementOf(MYDPattern, nullptr, {}).position, glm::vec2(0, 0));
}

TEST(DesignRules, APatternTurnsAroundItsPieceAndKeepsItsSize) {
  // The pattern lies (1, 0) from the old middle of its piece. Turned by 90 degrees that is (0, 1),
  // and added to the new middle (1, 1) it gives (1, 2). The piece's doubled scale stretches
  // neither this offset nor the pattern. The angle wraps: 300 + 90 = 390, which is 30.
  const Placement pattern = Carried({{2, 0}, 300, 1}, {{1, 0}, 0, 1}, {{1, 1}, 90, 2});
  EXPECT_LT(glm::distance(pattern.position, glm::vec2(1, 2)), 1e-5);
  EXPECT_FLOAT_EQ(pattern.angle, 30);
  EXPECT_EQ(pattern.scale, 1);
}

TEST(DesignRules, HandlesCanAlwaysBeReached) {
  const engine::Box reach{{-240, -100}, {240, 520}};
  for (const Frame& frame : {Frame{{0, 200}, {60, 60}, 0}, Frame{{0, 0}, {900, 1500}, 33},
                             Frame{{-380, -600}, {60, 60}, 0}, Frame{{300, 200}, {400, 60}, 180}}) {
    const auto places = frame.Handles(65, reach);
    for (std::size_t i = 0; i < places.size(); ++i) {
      // A place that equals its own clamp lies inside the reach, even for frames larger than the
      // reach or wholly outside it.
      EXPECT_EQ(places[i], glm::clamp(places[i], reach.min, reach.max));
      for (std::size_t j = 0; j < i; ++j)
        EXPECT_GE(glm::distance(places[i], places[j]), 65) << frame.middle.x;
    }
  }
}

TEST(DesignRules, ATallFrameIsCutWhereItsHandlesStop) {
  const engine::Box reach{{-240, -100}, {240, 520}};
  // The frame spans -900 to 900 in height and the reach -100 to 520, which leaves a middle of 210
  // and a half height of 310. The width of 200 to either side already fits within 240.
  const Frame cut = Frame{{0, 0}, {200, 900}, 0}.Within(reach, 50);
  EXPECT_EQ(cut.middle, glm::vec2(0, 210));
  EXPECT_EQ(cut.half, glm::vec2(200, 310));
  const Frame outside = Frame{{0, -400}, {60, 60}, 0}.Within(reach, 50);
  EXPECT_EQ(outside.middle, glm::vec2(0, -400)) << "it still shows where the piece is";
}

TEST(DesignRules, AnUpdatedDesignKeepsItsPlaceAndDeletesOnlyItsOwnPicture) {
  engine::Playtest game;
  const std::string own = ProfilePath(GameMode::MakeYourDress) + "MVLB_0_5_0.png.bytes";
  const std::string foreign = engine::Places::Persistent() + "/MVLB_1_5_1.png.bytes";
  MYDProgression progress;
  for (int level = 0; const std::string& path : {own, foreign}) {
    Files::Write(path, "picture");
    creations::SubmitMYD(progress, {.levelID = level++, .screenshotUrl = path});
  }
  // Level 1 was submitted last and so stands in front. Updating 1 and then 0 would put 0 there if
  // an update moved its entry.
  for (int level : {1, 0}) creations::SubmitMYD(progress, {.levelID = level, .screenshotUrl = "new"});

  ASSERT_EQ(progress.MYDSubmitted.size(), 2u);
  EXPECT_EQ(progress.MYDSubmitted.front().levelID, 1);
  EXPECT_FALSE(Files::Exists(own));
  EXPECT_TRUE(Files::Exists(foreign));
}

TEST(DesignRules, ADesignFromAnotherDeviceIsListedWithoutItsPicture) {
  engine::Playtest game;
  Files::Write(ProfilePath(GameMode::MakeYourDress) + "MVLB_1_8_1.png.bytes", "x");
  MYDProgression progress;
  progress.MYDSubmitted = {{.levelID = 2}, {.levelID = 1}, {.levelID = 0}};
  std::string list;
  for (const SearchedFile& design : creations::FindPictures(progress))
    list += std::to_string(design.level) + (design.filePath.empty() ? "? " : " ");
  // The design whose picture is found comes first; the others follow in the order of the progress
  // data, each with an empty path.
  EXPECT_EQ(list, "1 2? 0? ");
}
