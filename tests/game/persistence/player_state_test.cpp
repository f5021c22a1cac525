/*
 * Checks how unlocking, watched videos, bought looks and featured chapters change what the player
 * owns or sees. The item tests put a small level source with three dresses in place of the special
 * events, so the calls on QorvPlayerState reach rows that the test can look into. What these calls
 * ask of the rest of the game is answered through persistence::Ask, which the fixture empties
 * again. The remaining tests need no fixture.
 */
#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/look_port.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"
#include "tests/support/stand_ins.h"

using MyGame::Category;
using MyGame::EventCategory;

namespace {

// An event with three dresses of its own, the last of which shares its score with the second.
struct ItemsTest : testing::Test, LevelSource {
  std::vector<Table> dresses{Dress("dress_1", "dress_1"), Dress("dress_2", "dress_2"),
                             Dress("dress_3", "dress_2")};
  TableData progress;

  static Table Dress(const char* label, const char* scoreMap) {
    // The doubled braces are fmt's way to write a single one; the text becomes a plain JSON object
    // with two keys.
    auto row =
        engine::FromJson<Table>(fmt::format(R"({{"m_label":"{}","m_scoreMap":"{}"}})", label, scoreMap));
    row.SetPaths();
    return row;
  }
  std::vector<Table>* GetSourceTable(Category category) override {
    // Only dresses exist in this event; any other category has no table.
    return category == Category::Dress ? &dresses : nullptr;
  }

  ItemsTest() {
    for (Table& row : dresses) row.InitLocalData(progress.GetProgressionData(row.Index(), false), nullptr);
    // The source is registered as a plain pointer to the fixture, and the mode is switched so that
    // lookups for the current level come here.
    LevelSource::Set(GameMode::SpecialEvents, this);
    CurrentLevel::mode = GameMode::SpecialEvents;
  }
  ~ItemsTest() override {
    // The fixture is about to go, so its pointer must not stay registered. The answers are emptied
    // as well, because they would otherwise reach the next test.
    LevelSource::Set(GameMode::SpecialEvents, nullptr);
    persistence::Ask() = {};
  }
};

TEST_F(ItemsTest, UnlockingMarksTheFirstRowOfTheItem) {
  // The second and third dress share the score map "dress_2", yet only the first match is marked
  // and the count rises by one.
  QorvPlayerState::UnlockItem(Category::Dress, "dress_2", false);
  EXPECT_FALSE(dresses[0].IsUnlocked());
  EXPECT_TRUE(dresses[1].IsUnlocked());
  EXPECT_FALSE(dresses[2].IsUnlocked());
  EXPECT_EQ(Saved::OutfitUnlockCount, 1);
}

TEST_F(ItemsTest, VideosUnlockAnItemAndTravelWithThePlayer) {
  engine::Playtest game;
  const auto* styling = engine::Object::Make("Styling")->Add<StylingStandIn>();
  persistence::Ask().lastVideoType = [] { return std::string("video"); };
  // Three videos are needed. The check inside the loop sees the dress locked after 0, 1 and 2
  // videos, and the third one unlocks it.
  for (int video = 0; video < 3; ++video) {
    EXPECT_FALSE(dresses[0].IsUnlocked());
    QorvPlayerState::UpdateVideoCountInTable(Category::Dress, "dress_1", 3);
  }
  EXPECT_TRUE(dresses[0].IsUnlocked());
  EXPECT_EQ(styling->videosShown, 3);
  // This is the player's saved record and not the fixture's own progress table, so it shows that
  // the count is also kept for saving.
  const ProgressionData& kept = Saved::tableProgression.GetData(Category::Dress, "dress_1");
  EXPECT_TRUE(kept.isUnlocked);
  EXPECT_EQ(kept.totalVideo_RV, 3);
}

TEST_F(ItemsTest, ADiscountedItemIsUnlockedWhenNothingIsLeftToPay) {
  // The last argument is what is left to pay: with 40 the video counts but the dress stays locked,
  // and with 0 it opens.
  QorvPlayerState::UpdateRelayVideoCountInTable(Category::Dress, "dress_1", 1, 40);
  EXPECT_FALSE(dresses[0].IsUnlocked());
  QorvPlayerState::UpdateRelayVideoCountInTable(Category::Dress, "dress_1", 1, 0);
  EXPECT_TRUE(dresses[0].IsUnlocked());
}

TEST_F(ItemsTest, ALookOfTheStylistBringsItsItems) {
  persistence::Ask().aiLooks = [] {
    return std::vector<Qorv::AIStylist::AIVideoInfos>{
        {.level = 4,
         .aiLevelInfos = {{"ailook1", {"hair_3", "skintone_1", ""}, "look.one"},
                          {"ailook2", {"dress_9"}, "look.two"}},
         .setProductId = "set.four"}};
  };
  QorvPlayerState::UnlockItemsForAILook("ailook1", "look.one");
  // Only the hair is kept from this look; its skin tone is not added to the unlocked items.
  EXPECT_EQ(Saved::itemsUnlocked, std::vector<std::string>{"hair_3"});
  QorvPlayerState::UnlockItemsForAILook("", "set.four");
  // The id of the whole set brings the items of both looks, and hair_3, which is already there, is
  // not added twice.
  EXPECT_EQ(Saved::itemsUnlocked, (std::vector<std::string>{"hair_3", "dress_9"}));
}

TEST(PlayerState, LooksAreMadeWhenTheyAreAskedFor) {
  // With true as the last argument a missing look is not made, with false it is made and kept. A
  // second request for the same diary level then gives the same object.
  EXPECT_EQ(QorvPlayerState::GetEventInfo(EventCategory::OnlineContest, 7, true), nullptr);
  auto look = QorvPlayerState::GetEventInfo(EventCategory::StyleDiary, 7, false);
  EXPECT_EQ(look->eventID, 7);
  EXPECT_EQ(QorvPlayerState::GetEventInfo(EventCategory::StyleDiary, 7, true), look);
  EXPECT_EQ(QorvPlayerState::SinglePlayerEventInfoList.size(), 1u);
  // Here two requests for the same id give two different objects, unlike in the diary.
  EXPECT_NE(QorvPlayerState::GetEventInfo(EventCategory::Makeyourdress, 3, true),
            QorvPlayerState::GetEventInfo(EventCategory::Makeyourdress, 3, true));
  EXPECT_EQ(QorvPlayerState::GetEventInfo(EventCategory::MakeOverLook, 3, false), nullptr);
}

TEST(PlayerState, FeaturedChaptersTakeTurnsAndBeginAnewAfterAnUpdate) {
  // Moves on by one visit and then reads the three indices, so the first result already belongs to
  // the first visit.
  auto visit = [] {
    QorvPlayerState::IncrementSE_FFO_FT_ChapterSelectIndex();
    return std::vector{QorvPlayerState::vuvudorEdadeIndex(), QorvPlayerState::rudeDizaIndex(),
                       QorvPlayerState::SE_ChapterSelect_Index()};
  };
  // The first value alternates between 15 and 9, and the second counts up separately for each of
  // them: 1, 2 beside 15 and 0, 1 beside 9. The third counts the visits from 0. After an update
  // all three start over.
  EXPECT_EQ(visit(), (std::vector{15, 1, 0}));
  EXPECT_EQ(visit(), (std::vector{9, 0, 1}));
  EXPECT_EQ(visit(), (std::vector{15, 2, 2}));
  EXPECT_EQ(visit(), (std::vector{9, 1, 3}));
  RunState::HasPlayerUpdatedVersion = true;
  EXPECT_EQ(visit(), (std::vector{15, 1, 0}));
}

TEST(LookPort, BringsScoredLooksAndKeepsNewerOnes) {
  auto look = [](int level, float score) {
    auto made = std::make_shared<EventInfo>();
    made->eventID = level;
    made->score = score;
    return made;
  };
  LookFile::Looks looks{look(2, 90)};
  for (int run = 0; run < 2; ++run) {
    // Only level 5 comes in: level 3 has no score, level 2 is already there with 90, and 99 lies
    // above the 78 that is passed. The second run shows that repeating it adds nothing.
    LookPort::Add({look(5, 60), look(3, 0), look(2, 40), look(99, 80)}, 78, looks);
    ASSERT_EQ(looks.size(), 2u);
    EXPECT_EQ(looks[0]->score, 90);
    EXPECT_EQ(looks[1]->eventID, 5);
  }
}

}  // namespace
