// The style diary and the style events, from the home screen up to the moment at which a level is prepared.
#include <gtest/gtest.h>

#include <tuple>

#include "engine/core/json.h"
#include "engine/device/device.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/levels/new_themes.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/levels/list/offline_page.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/scriptable_object_holder.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"

using namespace engine;
using namespace journey;
using MyGame::EventCategory;

namespace {

// Each test begins after the first run has been played and ends with the check that the game
// logged no errors. The preparation of a level is replaced, so a successful tap on a card shows up
// in `started` and no level is loaded.
class LevelLists : public testing::Test {
 protected:
  void SetUp() override {
    PlayFirstRun(game);
    // This coroutine notes the chosen position and ends at once. It keeps the position and not the
    // id, because the tests name the cards by position too.
    Qorv::Ask().prepareLevel = [this]() -> Routine {
      started.push_back(CurrentLevel::position);
      co_return;
    };
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  // Writes the counters straight into the save. Positions begin at zero, so HasPlayed(12) makes 0
  // to 11 the played levels and 12 the next one. No score is recorded; a test that needs one calls
  // levelComplete itself. The first-visit flags are cleared because a first visit opens at the top
  // instead of at the next level.
  static void HasPlayed(int levels, int duels = 0) {
    Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
    Saved::LevelsPlayed = levels;
    Saved::MultiPlayerLevelsPlayed = duels;
    Saved::IsFirstStyleDiary = Saved::IsFirstStyleEvent = false;
  }
  static OEventsListsManager& List() { return *Object::FindAny<OEventsListsManager>(); }
  // The scroll offset counted in rows, each 710 units high: 0 at the top, 12 when card 12 has
  // reached the upper edge, and a fraction while the list moves.
  static float Row() { return List().scrollContent->AnchoredPosition().y / 710; }
  // Looks at three rows from the topmost visible one, kept between 0 and the last level: at 76.5
  // of 78 levels these are 76 and 77. A failed ASSERT_TRUE leaves only this helper, so the calling
  // test runs on.
  void ExpectNoGap() {
    const int top = std::max(static_cast<int>(Row()), 0);
    for (int row = top; row < std::min(top + 3, List().Progress().levels); ++row)
      ASSERT_TRUE(game.IsShown(std::to_string(row))) << "row " << row;
  }

  Playtest game;
  std::vector<int> started;
};

}  // namespace

TEST_F(LevelLists, ANewPlayerIsPointedAtTheFirstLevelAndKeptFromTheSecond) {
  // Created before the diary opens, so that reports sent during the opening are counted too.
  HeardReports reports;
  OpenTheDiary(game);
  EXPECT_EQ(game.TextOf("0/Place/Number"), "01");
  EXPECT_TRUE(game.IsShown("0/Pointer"));
  EXPECT_TRUE(game.IsShown("1/Locked"));
  EXPECT_EQ(Saved::FTUE, MyGame::FTUEStates::FTUEFinished);

  ScrollToLevel(game, 2);
  game.Tap("2");
  game.Wait(0.5);
  // Back has two effects here: it closes the notice and returns the list from level 2 to the level
  // to play.
  game.PressBack();
  EXPECT_FALSE(game.IsShown("Oops"));
  EXPECT_EQ(Row(), 0) << "back at the level to play";
  game.Tap("1");
  game.Wait(0.5);
  EXPECT_TRUE(started.empty());
  // Ok starts level 0, although level 1 was tapped. The taps on 2 and on 1 each sent a "locked"
  // report, hence the count of two below.
  game.Tap("Oops/Notice/Ok");
  EXPECT_EQ(started, std::vector{0});
  EXPECT_EQ(GameDatas::startSource, "level_select_common_popup");
  EXPECT_EQ(reports.Count("select_sp_level", "locked"), 2);
  EXPECT_EQ(reports.Count("display_ftue_levelselect_sp"), 1);
}

TEST_F(LevelLists, TheDiaryOpensAtTheNextLevelAndReplaysEarlierOnes) {
  HasPlayed(12);
  // Records are kept by id but cards are named by position, so position 11 has to be translated
  // first. The score is 8.65 to show that the diary keeps both decimals.
  const int id = GameDataManager::GetLevelOrder(GameMode::SinglePlayer, 11);
  QorvPlayerState::GetEventInfo(EventCategory::StyleDiary, id, false)->levelComplete(86.5f / 10);
  OpenTheDiary(game);
  EXPECT_EQ(Row(), 12);
  // The window begins one row before the next level, so the level played last is built as well.
  EXPECT_EQ(List().Window(), (LevelWindow{11, 16}));
  EXPECT_TRUE(game.IsShown("12/Next"));
  EXPECT_FALSE(game.IsShown("12/Score"));
  EXPECT_EQ(game.TextOf("11/Score/Amount"), "8.65");

  ScrollToLevel(game, 11);
  game.Tap("11/Again");
  EXPECT_EQ(started, std::vector{11});
  EXPECT_EQ(CurrentLevel::id, id);
  EXPECT_EQ(GameDatas::startSource, "level_select_replay");
  EXPECT_EQ(GameDatas::tagText(), game.TextOf("11/Theme"));
  // The replaced preparation has already returned, yet the list must still refuse taps, or a
  // second tap could start another level.
  EXPECT_THROW(game.Tap("11"), PlayerError) << "while the level is prepared";
}

TEST_F(LevelLists, FifteenCardsShowAllLevelsWithoutAGap) {
  HasPlayed(70);
  OpenTheDiary(game);
  for (float way : {500.f, -500.f}) {
    // The first pass goes down to the end, the second back to the top. The limit of 200 drags
    // turns a list that is stuck into a failure instead of an endless loop.
    for (int flings = 0; way > 0 ? Row() < 76.5f : Row() > 0.5f; ++flings) {
      ASSERT_LT(flings, 200);
      game.Drag("List", {0, way}, 0.1);  // the list never rests
      ExpectNoGap();
    }
  }
  game.Wait(2);
  // Still 15 cards after a trip through the whole diary, so cards are reused. Row 0 must have got
  // its own picture back on the way.
  EXPECT_EQ(List().contentHolderForEvents->Children().size(), 15u);
  EXPECT_EQ(game.Find("0/Picture").FindDeep("Shown")->Get<Image>()->GetSprite()->name, "event_header_1");

  int pages = 0;
  // Added only now that the list rests at the top, so the drags above don't count.
  ScrollerClass::OnContentLoaded.Add([&] { ++pages; });
  game.Wait(1);
  EXPECT_EQ(pages, 0) << "the top page is not built again and again";
}

TEST_F(LevelLists, LevelsThatAreOpenFromTheStartCountAsPlayedOnce) {
  // Three open levels make positions 0 and 1 count as played and 2 the next. The second visit
  // below must leave the count at 2 and not add to it again. Position 1 has no record, so its card
  // shows no score.
  Saved::DefaultLevelsUnlocked = 3;
  OpenTheDiary(game);
  game.PressBack();
  game.Wait(1);
  ASSERT_TRUE(IsAt("MainMenu"));
  LevelLoader::LoadLevel("OfflineEventsLists", "MainMenu");
  game.Wait(0.5);
  EXPECT_EQ(Saved::LevelsPlayed, 2);
  EXPECT_FALSE(game.IsShown("1/Score"));
  EXPECT_TRUE(game.IsShown("2/Next"));
  EXPECT_TRUE(game.IsShown("3/Locked"));
}

TEST_F(LevelLists, OfflineOnlyTheLevelsOfGraceStart) {
  HasPlayed(5);
  OpenTheDiary(game);
  // Grace covers the positions below 5: without a network 4 still starts, while 5 brings up the
  // panel.
  Saved::GracePlay = 5;
  Device::Facts().network = Reachability::None;
  game.Tap("5");
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("GracePlayPanel"));
  game.PressBack();
  game.Wait(0.6);
  ScrollToLevel(game, 4);
  game.Tap("4");
  EXPECT_EQ(started, std::vector{4});
}

TEST_F(LevelLists, TheGuidedStartTapsOnlyTheFirstLevelAndLeavesItWithinReach) {
  Tunables::CurrentFTUEFlow = 2;
  Saved::FTUE = MyGame::FTUEStates::LevelInfoScreen;
  // Without a network the panel comes up on opening, before any tap. The network returns before
  // card 0 is tapped.
  Device::Facts().network = Reachability::None;
  LevelLoader::LoadLevel("OfflineEventsLists", "MainMenu");  // as the welcome does
  game.Wait(0.6);
  EXPECT_FALSE(game.IsShown("Oops"));
  EXPECT_FALSE(game.IsShown("Head/Back"));
  game.Tap("GracePlayPanel/Ok");
  game.Wait(0.6);
  Device::Facts().network = Reachability::LocalNetwork;
  game.Tap("0");
  EXPECT_EQ(started, std::vector{0});
  // Starting the level also moves the guide on from LevelInfoScreen.
  EXPECT_EQ(Saved::FTUE, MyGame::FTUEStates::InfoScreen);
}

TEST_F(LevelLists, TheMentorWelcomesToTheEventsWhichNeedANetwork) {
  HasPlayed(10, 3);
  QorvPlayerState::GetEventInfo(EventCategory::OnlineContest,
                                GameDataManager::GetLevelOrder(GameMode::Multiplayer, 2), false)
      ->levelComplete(8.5f);
  // Has to follow HasPlayed, which clears this flag; the mentor's panel depends on it.
  Saved::IsFirstStyleEvent = true;
  CurrentLevel::id = -1;
  TapTile(game, "tile_style_events");
  game.Wait(2);
  game.Tap("NPCTipsPanel/Box/Go");
  EXPECT_FALSE(GameDatas::m_IsFirstTimeMultiplayer);
  // Events show the score without decimals, so the 8.5 recorded above reads 8.
  EXPECT_EQ(game.TextOf("2/Score/Amount"), "8");

  // A grace of 10 would cover position 3 in the diary, but events need the network all the same.
  Saved::GracePlay = 10;
  Device::Facts().network = Reachability::None;
  game.Tap("3");
  game.Wait(0.6);
  EXPECT_TRUE(Scenes::IsOpen("NoInternet"));
  game.PressBack();
  game.Wait(0.6);
  Device::Facts().network = Reachability::LocalNetwork;
  game.Tap("3/Next/Play");
  EXPECT_EQ(started, std::vector{3});
  EXPECT_EQ(GameDatas::MultiPlayerEventID, GameDataManager::GetLevelOrder(GameMode::Multiplayer, 3));
  EXPECT_FALSE(GameDatas::BotLook[0].empty());
}

TEST_F(LevelLists, AfterTheLastEarnedEventTheDiaryGoesOn) {
  // Two events are played, and the third waits for diary level 5 while only four are done.
  HasPlayed(4, 2);
  OpenTheEvents(game);
  EXPECT_EQ(game.TextOf("2/Locked/Why"), "Finish level 5 of the style diary to open this page.");
  game.Tap("2");
  game.Wait(0.5);
  EXPECT_TRUE(started.empty());
  // Back closes just the notice and stays with the events. The card is tapped again to try the
  // other way out, which leads to the diary.
  game.PressBack();
  EXPECT_TRUE(IsAt("OnlineEventsLists"));
  game.Tap("2");
  game.Wait(0.5);
  game.Tap("DiaryFirst/Notice/Ok");
  game.WaitFor([] { return IsAt("OfflineEventsLists"); }, 1);
}

TEST_F(LevelLists, BoughtEventsOpenAtTheNextLevelAlsoAfterAReplay) {
  HasPlayed(10, 40);
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(174);
  // The state after a replay of position 2. The list must open by the 40 played events and not by
  // the last one.
  Saved::LastPlayedLevelMultiPlayer = 2;
  OpenTheEvents(game);
  EXPECT_EQ(Row(), 40);
  ExpectNoGap();
  EXPECT_FALSE(game.IsShown("More"));
  game.Tap("Head/Back");
  game.WaitFor([] { return IsAt("MainMenu"); }, 1);
}

TEST_F(LevelLists, OfBoughtEventsTheFirstThatWasNotPlayedIsNext) {
  // Four events are played, but at positions 0, 1, 2 and 20. The count alone would make 4 the
  // next; the records show that 3 is the first one missing.
  HasPlayed(10, 4);
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(174);
  for (int position : {0, 1, 2, 20}) {
    const int id = GameDataManager::GetLevelOrder(GameMode::Multiplayer, position);
    QorvPlayerState::GetEventInfo(EventCategory::OnlineContest, id, false)->levelComplete(7);
  }
  OpenTheEvents(game);
  EXPECT_EQ(Row(), 3);
  ScrollToLevel(game, 20);
  game.Tap("20/Again");
  EXPECT_EQ(GameDatas::startSource, "level_select_replay");
}

TEST_F(LevelLists, LockedEventsAreBoughtOnceFromTheHomeScreen) {
  HeardReports reports;
  const int coins = Saved::CoinBalance;
  TapTile(game, "tile_style_events");
  game.Wait(0.6);
  EXPECT_EQ(game.TextOf("Locked/Wallet"), fmt::format("You have {} coins.", coins));
  EXPECT_EQ(reports.Count("select_content", "locked"), 1);
  game.Tap("Locked/Unlock");
  EXPECT_EQ(Saved::CoinBalance, coins - GameDatas::MPUnlockConfig.UnlockCurrencyAmount);
  game.Tap("Unlocked/News/Play");
  game.WaitFor([] { return IsAt("OnlineEventsLists"); }, 1);
  EXPECT_EQ(reports.Count("select_content", "unlocked"), 2) << "the first tap ever, and the popup";
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("0/Pointer"));
  game.Tap("NPCTipsPanel/Box/Go");
  game.Wait(0.5);
  // Bought events have no order: 20 starts although none before it was played.
  ScrollToLevel(game, 20);
  game.Tap("20/Next/Play");
  EXPECT_EQ(started, std::vector{20});

  // The purchase comes with the progress to her next device.
  const std::string progress = ToJson(SavedRecords::PlayerState());
  // An empty state plays the new device. The check that event 20 is shut again shows that what
  // opens the events afterwards comes from the copy. Position 173 is the last of the 174.
  SavedRecords::PlayerState() = {};
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(0);
  EXPECT_FALSE(StyleEventAccess::IsOpenNow(20));
  EXPECT_TRUE(ScriptableObjectHolder::TakeCloudCopy(progress));
  EXPECT_TRUE(StyleEventAccess::IsOpenNow(173));
}

TEST_F(LevelLists, TheOfferOfMoreEventsNamesTheMilestoneAndLeadsToTheDiary) {
  HasPlayed(3);
  GameDatas::MPUnlockConfig.UnlockCurrencyType = MyGame::CurrencyType::Diamond;
  // One diamond more than the player owns, so the popup offers Buy in place of Unlock.
  GameDatas::MPUnlockConfig.UnlockCurrencyAmount = Saved::DiamondBalance + 1;
  OpenTheEvents(game);
  game.Tap("More");
  game.Wait(0.6);
  EXPECT_EQ(game.TextOf("Locked/Levels"), "Finish level 5 of the style diary to open more.");
  EXPECT_FALSE(game.IsShown("Locked/Unlock"));
  HeardReports reports;
  game.Tap("Locked/Buy");
  game.Wait(1);
  EXPECT_EQ(reports.Count("tap_diamond_store", "mp_chapter_locked_popup_home"), 1);
  game.PressBack();
  game.Wait(0.6);
  game.Tap("More");
  game.Wait(0.6);
  game.Tap("Locked/PlayDiary");
  game.WaitFor([] { return IsAt("OfflineEventsLists"); }, 1);
  EXPECT_EQ(CurrentLevel::mode, GameMode::SinglePlayer);
}

TEST_F(LevelLists, FestiveLevelsWearTheirTrimAndPassItToNoOther) {
  // Checks that each picture named in the card data can be loaded as a sprite.
  for (const auto& card : Qorv::GameManager::levelCardsSO->levelCardsDataList)
    EXPECT_TRUE(Resources::Get<Sprite>(card.levelCardImage));
  HasPlayed(4);
  OpenTheDiary(game);
  EXPECT_TRUE(game.IsShown("4/Garland"));
  // With 15 cards used in turn, position 19 falls on the card of position 4 (19 - 15), which must
  // take its garland off again.
  ScrollToLevel(game, 19);  // the same card
  EXPECT_FALSE(game.IsShown("19/Garland"));
}

TEST_F(LevelLists, PageButtonsTurnTheDiary) {
  HasPlayed(20);
  OpenTheDiary(game);
  // Both ways and against both ends.
  for (auto [button, taps, row] :
       {std::tuple{"ListBack", 4, 0}, {"PageOn", 2, 18}, {"ListBack", 1, 8}, {"PageOn", 10, 77}}) {
    // Each entry goes on from where the one before stopped. A turn forward repeats the last row of
    // the page, so two taps lead from 0 over 9 to 18; a turn back goes the full ten, from 18 to 8.
    // Surplus taps at either end must do no harm.
    for (int i = 0; i < taps; ++i) {
      game.Tap(button);
      game.Wait(0.3);
      ExpectNoGap();
    }
    EXPECT_NEAR(Row(), row, row == 77 ? 2 : 0.1) << button;
  }

  auto* buttons = Object::FindAny<HandleOfflinePage>();
  // Called with the window itself: 0 to 78 holds the whole diary and needs no buttons, while 5 to
  // 10 leaves rows on both sides.
  buttons->HandleButtonVisibility(0, 78);
  EXPECT_FALSE(game.IsShown("PageOn") || game.IsShown("ListBack"));
  buttons->HandleButtonVisibility(5, 10);
  EXPECT_TRUE(game.IsShown("PageOn") && game.IsShown("ListBack"));
}
