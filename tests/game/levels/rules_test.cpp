/*
 * Checks the rules behind the level lists and the level info on plain values, mostly as tables of
 * input and expected result. The paging cases follow a window of rows from its opening through
 * turns and swipes; a window includes its start and excludes its end. The card cases cover the
 * choice of a text key, the mandatory categories and the face that speaks. The last test lists
 * which style events are open for a given progress.
 */
#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "game/gamedata/levels/event_data.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/levels/info/card_rules.h"
#include "game/levels/info/npc_info.h"
#include "game/levels/list/paging.h"

using MyGame::Category;

// GoogleTest finds this by argument-dependent lookup, so it has to stay in the namespace of
// LevelWindow. Failures then print "19 .. 24".
void PrintTo(const LevelWindow& window, std::ostream* out) { *out << window.start << " .. " << window.end; }

TEST(LevelPages, OpenAroundThePlayersLevel) {
  const struct {
    ListProgress progress;
    bool isFirstVisit;
    LevelWindow window;
  } cases[] = {{{78, 0, 1}, false, {0, 5}},  {{78, 20, 3}, false, {19, 24}},
               {{78, 20, 3}, true, {0, 5}},  {{78, 77, 77}, false, {76, 78}},
               {{78, 78, 2}, false, {0, 5}}, {{174, 174, 50}, false, {47, 52}}};
  // A window opens one row before the next level and spans five: next 20 gives 19 to 24, cut at
  // the end for 77. With nothing left to play the third value decides: 50 - 3 = 47, while 2 is
  // held at 0. A first visit starts at the top.
  for (const auto& c : cases) EXPECT_EQ(LevelWindow::Opening(c.progress, c.isFirstVisit), c.window);
}

TEST(LevelPages, TurnByTenAndStopAtTheEnds) {
  const struct {
    LevelWindow from;
    int direction;
    LevelWindow to;
  } cases[] = {{{19, 24}, 1, {23, 33}},
               {{19, 24}, -1, {9, 19}},
               {{0, 5}, -1, {0, 10}},
               {{70, 78}, 1, {77, 78}},
               {{77, 78}, 1, {77, 78}}};
  // Forward begins with the last row of the old window (24 - 1 = 23), back ends at its first row.
  // At the top the start stays 0 and the page still gets its full ten rows.
  for (const auto& c : cases) EXPECT_EQ(c.from.Turned(c.direction, 10, 78), c.to);
}

TEST(LevelPages, TurnOnlyNearTheEdgeThatASwipeLeadsTo) {
  const LevelWindow window{10, 20};
  // A negative swipe turns forward from four rows before the end, here 20 - 4 = 16. A positive one
  // turns back near the start, and no movement turns nothing.
  EXPECT_EQ(window.Swiped(-50, 16), 1);
  EXPECT_EQ(window.Swiped(-50, 15.9f), 0);
  EXPECT_EQ(window.Swiped(50, 10), -1);
  EXPECT_EQ(window.Swiped(50, 19), 0);
  EXPECT_EQ(window.Swiped(0, 10), 0);
}

TEST(LevelCardRules, TimedLevelsNameThemselvesOutsideTheDesignMode) {
  using enum MyGame::LevelType;
  // The same level type gives different keys: in MakeYourDress the mode decides.
  EXPECT_STREQ(CardRules::ModeKey(GameMode::Multiplayer, RudeDiza, false), "zozivud_uruzid_aka");
  EXPECT_STREQ(CardRules::ModeKey(GameMode::MakeYourDress, RudeDiza, false), "bridal_lookbook_aka");
  EXPECT_STREQ(CardRules::ModeKey(GameMode::SpecialEvents, None, true), "wedding_treats_aka");
}

TEST(LevelCardRules, MandatoryAreTheNamedCanvasesThatTheLevelHas) {
  // The result follows the order of the names, not that of the level's categories.
  EXPECT_EQ(CardRules::Mandatory({"swim", "dress", "nonsense", "shoes"},
                                 {Category::Shoes, Category::Hair, Category::Dress}),
            (std::vector{Category::Dress, Category::Shoes}));
}

TEST(LevelCardRules, ALoneCompanionSpeaksForTheMentor) {
  engine::Playtest game;
  const struct {
    std::vector<Companion> party;
    NPCFaceType mood;
    const char* picture;
    int frame;
  } cases[] = {{{{{"brdxl_a"}}}, NPCFaceType::Sad, "Faces/brdxl_a_round_sad", 1},
               {{{{"mob_a", "bms_a"}}}, NPCFaceType::Normal, "Faces/mob_a_round_smile", 5},
               {{{{"bms_a"}}, {{"bms_a"}}}, NPCFaceType::Happy, "kit/mentor_round_happy", 4},
               {{{{"bms_unknown"}}}, NPCFaceType::Happy, "kit/mentor_round_happy", 4},
               {{Companion{}}, NPCFaceType::Sad, "kit/mentor_round_sad", 4},
               {{}, NPCFaceType::None, "", 4}};
  // Only a single companion with a known picture shows its own face. Two companions, an unknown
  // name or an empty companion fall back to the mentor in frame 4; without a party and mood there
  // is no picture.
  for (const auto& c : cases) {
    const NPCFace face = NPCFace::Of(c.party, c.mood);
    EXPECT_EQ(face.picture, c.picture);
    EXPECT_EQ(face.frame, c.frame);
  }
}

TEST(LevelRules, StyleEventsOpenWhenTheyAreEarnedOrBought) {
  struct Case {
    const char* name;
    StyleEventAccess access;
    std::vector<int> open;
  };
  const Case cases[] = {
      {"a new player", {.levels = 9, .openFromStart = 1}, {0}},
      {"a milestone", {.levels = 9, .next = 1, .openFromStart = 1, .unlocked = 4}, {0, 1}},
      {"all earned ones were played", {.levels = 9, .next = 4, .unlocked = 4}, {0, 1, 2, 3}},
      {"more than is earned today", {.levels = 9, .next = 6, .unlocked = 4}, {0, 1, 2, 3, 4, 5}},
      {"in any order", {.levels = 9, .next = 1, .unlocked = 4, .isInOrder = false}, {0, 1, 2, 3}},
      {"without milestones", {.levels = 9, .next = 2, .isFree = true}, {0, 1, 2}},
      {"bought", {.levels = 9, .unlocked = 9}, {0, 1, 2, 3, 4, 5, 6, 7, 8}},
  };
  for (const Case& each : cases) {
    std::vector<int> open;
    // Runs one position past both ends, which must stay shut. In order, an event opens up to the
    // next one if it is unlocked: next 1 of 4 gives 0 and 1, next 4 of 4 ends at 3. Events already
    // played stay open beyond the unlocked count.
    for (int position = -1; position <= each.access.levels; ++position)
      if (each.access.IsOpen(position)) open.push_back(position);
    EXPECT_EQ(open, each.open) << each.name;
  }
  EXPECT_TRUE(StyleEventAccess({.levels = 9, .next = 1}).IsOpen(7, true)) << "played out of turn";
}
