// Every tile of the home screen leads into its mode and back.
#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/section_row.h"
#include "game/levels/info/level_info_popup.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"
#include "tests/support/chapters.h"
#include "tests/support/design.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"

using namespace engine;

namespace {

// Taps the tiles, the dock and the featured row of the home screen and checks which scene or level
// each opens and that the way back works. The fixture starts past the first run, with enough
// progress for the modes to be open. Its helpers read the featured row by geometry: a tile counts
// as featured when it stands in the middle, and tests wait on that to time their taps and swipes.
// Each test must also end without errors from the game.
class HomeTiles : public testing::Test {
 protected:
  HomeTiles() {
    journey::PlayFirstRun(game);
    Saved::LevelsPlayed = 40;
    Saved::MultiPlayerUnlocked = 1;
    RunState::ChapterSelectVisitCount = 2;  // the daily reward has had its visit
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  static bool IsHome() { return journey::IsAt("MainMenu") && !MainMenuScript::instance->IsCovered(); }
  // By the back key, through whatever a first visit has opened.
  void GoHome() {
    // Where a level asks whether to give up, Yes is tapped instead of pressing back again. Five
    // rounds are the limit, so a scene that does not close fails the check below instead of
    // looping forever.
    for (int presses = 0; presses < 5 && !IsHome(); ++presses) {
      if (game.IsShown("DontGiveUp/Panel/Yes")) game.Tap("DontGiveUp/Panel/Yes");
      else game.PressBack();
      game.Wait(1);
    }
    // A fatal failure in a helper only leaves the helper, so callers that must not go on wrap the
    // call in ASSERT_NO_FATAL_FAILURE.
    ASSERT_TRUE(IsHome());
  }

  // Returns the number of the tile whose centre lies within one unit of the view's centre, or -1
  // while the row is between two tiles. The number is the last character of the name, so
  // FeaturedEvent_4 gives 4, and this holds for single digits only.
  int Featured() {
    const Object& view = game.Find("FeaturedEvents/Scroll");
    for (const Object* tile : view.Find("Content")->Children())
      if (std::abs(tile->GetRect()->BoundsIn(*view.GetRect()).Center().x -
                   view.GetRect()->Area().Center().x) < 1)
        return tile->name.back() - '0';
    return -1;
  }
  // A negative way drags to the left and brings the next tile, a positive one the tile before. The
  // pause lets the row settle, so that Featured does not answer -1.
  void Swipe(float way) {
    game.Drag("FeaturedEvents/Scroll", {way, 0}, 0.15);
    game.Wait(0.5);
  }
  // With six tiles, five swipes reach any of them; the limit of eight leaves room for a swipe that
  // goes astray.
  void TapFeatured(int position) {
    for (int swipes = 0; swipes < 8 && Featured() != position; ++swipes) Swipe(-250);
    game.Tap(fmt::format("FeaturedEvent_{}/Play", position));
    game.Wait(0.5);
  }

  Playtest game;
};

TEST_F(HomeTiles, LeadIntoTheirModesAndBack) {
  const std::pair<const char*, const char*> tiles[] = {{"tile_style_diary", "OfflineEventsLists"},
                                                       {"tile_style_events", "OnlineEventsLists"},
                                                       {"tile_special_challenge", "SpecialChallenge"},
                                                       {"tile_special_events", "SpecialEvents"},
                                                       {"tile_wedding_treats", "VuvudorEdadeEvents"},
                                                       {"zozivud_uruzid_aka", "VuvudorEdadeEvents"},
                                                       {"tile_lucky_spin", "SpinWheel"},
                                                       {"tile_scratch_card", "ScratchCard"},
                                                       {"tile_word_thread", "WordConnect"},
                                                       {"tile_reward_streak", "RewardStreak"},
                                                       {"free_rewards", "MiniGameLevelSelect"},
                                                       {"tile_spot_it", "STD_Gameplay"},
                                                       {"tile_gift", "Rewards"},
                                                       {"tile_store", "Store"}};
  const HeardReports reports;
  for (const auto& [tile, scene] : tiles) {
    SCOPED_TRACE(tile);
    journey::TapTile(game, tile);
    game.WaitFor([&] { return Scenes::IsOpen(scene); });
    game.Wait(1);
    ASSERT_NO_FATAL_FAILURE(GoHome());
  }
  EXPECT_EQ(reports.Count("display_minigame_gameplay", "spot_the_difference_home"), 1);
  const std::pair<const char*, const char*> places[] = {{"Dock/Places/Gift", "Rewards"},
                                                        {"Dock/Places/Daily", "DailyReward"},
                                                        {"Dock/Places/Looks", "Profile"},
                                                        {"Header/Profile", "Profile"},
                                                        {"Header/Settings", "Settings"}};
  for (const auto& [place, scene] : places) {
    SCOPED_TRACE(place);
    game.Tap(place);
    game.WaitFor([&] { return Scenes::IsOpen(scene); });
    game.Wait(1);
    ASSERT_NO_FATAL_FAILURE(GoHome());
  }

  game.Tap("Dock/Places/Catalogue");
  game.Wait(1);
  // The catalogue is not awaited as a scene of its own: it is enough that the menu no longer
  // counts as uncovered, and that the back key uncovers it.
  EXPECT_FALSE(IsHome());
  ASSERT_NO_FATAL_FAILURE(GoHome());

  std::string opened;
  Device::openWith = [&](const std::string& address) { return opened = address, true; };
  journey::TapTile(game, "tile_follow_us");
  EXPECT_EQ(opened, AppConfiguration::INSTAGRAM_CONFIG.PageURL);
  EXPECT_FALSE(game.IsShown("FollowUs/Blip"));
}

// Does without the fixture, because the size and diagonal of the screen must be set before the
// game loads, and because the first dialogs are part of what is tested: the hint may not scroll
// the line while they are open.
TEST(HomeOnATablet, ShowsThatItsLineOfModesScrollsAndLetsTheLastBeReached) {
  Playtest game;
  Screen::SetSize(585, 780);
  Device::Facts().diagonal = 10;
  game.Load("Preloader");
  journey::AcceptTheTerms(game);
  game.Frame();
  const ScrollView& line = *game.Find("Modes/Scroll").Get<ScrollView>();
  // Rounded, so that tiny differences in fitting do not count as another size. One element left in
  // the set means that all the titles agree.
  std::set<float> sizes;
  for (const auto* tile : line.GetObject()->GetAllInChildren<Qorv::SectionItemUI>())
    sizes.insert(std::round(tile->titleText->ShownSize()));
  EXPECT_EQ(sizes.size(), 1u) << "the titles beside one another have one size";
  for (const char* button : {"Begin", "NotNow"}) {
    game.WaitFor([&] { return game.IsShown(button); });
    game.Wait(0.5);
    EXPECT_LT(line.Position().x, 0.01f) << "the hint waits until it can be seen";
    game.Tap(button);
  }
  // Presses in the corner, away from the line, and holds for two seconds. Cancel then ends the
  // touch without a release.
  Pointer::Press(0, {1, 1});
  game.Wait(2);
  EXPECT_LT(line.Position().x, 0.01f) << "the hint waits for a finger that was down before it";
  Pointer::Cancel(0);
  const Object& second = game.Find("SpecialRecommendations_Item_UI_1_SEQ_0");
  bool isMet = false;
  // The buttons only set a flag, so a tap on the tile is noticed without leaving the page.
  for (Button* button : second.GetAllInChildren<Button>()) button->ReplaceAll([&] { isMet = true; });
  game.WaitFor([&] { return line.Position().x > 0.05f; });
  game.Wait(0.5);
  const auto corners = second.GetRect()->WorldCorners();
  // A tenth of the way along the diagonal from one corner to the opposite one. So near the edge,
  // even a small shift of the line under the resting finger would carry the tile away from it and
  // the tap would miss.
  const glm::vec2 atItsEdge = second.GetRect()->GetCanvas()->ToScreen(glm::mix(corners[0], corners[2], 0.1f));
  Pointer::Press(0, atItsEdge);
  game.Wait(0.2);
  Pointer::Release(0, atItsEdge);
  EXPECT_TRUE(isMet) << "the hint moves no tile away from her finger";
  const float touchedAt = line.Position().x;
  game.WaitFor([&] { return line.Position().x != touchedAt; });
  // Press, move and release happen without a frame between them, as a very quick flick of 40
  // pixels. The position is read right after it, so a hint that later scrolled back to its old
  // place would show as a difference.
  Pointer::Press(0, atItsEdge);
  Pointer::Move(0, atItsEdge - glm::vec2(40, 0));
  Pointer::Release(0, atItsEdge - glm::vec2(40, 0));
  const float flickedTo = line.Position().x;
  game.Wait(3);
  EXPECT_NEAR(line.Position().x, flickedTo, 0.01f) << "the hint takes back no flick";

  for (int swipe = 0; swipe < 3; ++swipe) game.Drag("Modes/Scroll", {-800, 0});
  game.Wait(1);
  game.Tap("SpecialRecommendations_Item_UI_6_SEQ_1");
  chapters::Reach(game, "VuvudorEdadeEvents");
}

TEST_F(HomeTiles, TheFeaturedRowHasNoEnd) {
  MainMenuScript::instance->IncrementHomePageCount();
  // Seven turns over six tiles: 1, 2, 3, 4, 5, 0, 1. The step from 5 to 0 shows that the row goes
  // round forwards.
  for (int turn = 1; turn <= 7; ++turn) {
    game.WaitFor([&] { return Featured() == turn % 6; }, 3.5);
  }
  // From tile 1 the swipes back give 0, 5 and 4, so the row goes round in this direction too.
  for (int expected : {0, 5, 4}) {
    Swipe(250);
    EXPECT_EQ(Featured(), expected);
  }
  // The last swipe has already waited half a second, so these four make 4.5 seconds at rest, more
  // than the 3.5 allowed for a turn above. The next turn must then come within 1.5 seconds.
  game.Wait(4);
  EXPECT_EQ(Featured(), 4) << "it rests longer after a drag";
  game.WaitFor([&] { return Featured() == 5; }, 1.5);
}

TEST_F(HomeTiles, TheDailyTileOpensTheRewardOnce) {
  // The first tap finds the reward due and opens it; after the way back, the second tap on the
  // same tile must leave it closed.
  for (bool isDue : {true, false}) {
    journey::TapTile(game, "tile_daily");
    game.Wait(1);
    EXPECT_EQ(Scenes::IsOpen("DailyReward"), isDue);
    ASSERT_NO_FATAL_FAILURE(GoHome());
  }
}

TEST_F(HomeTiles, TheFeaturedRowRestsUnderAPopup) {
  game.WaitFor([&] { return Featured() == 1; });
  game.Wait(0.1);
  game.Tap("Header/Settings");
  // Ten seconds are enough for several turns of an uncovered row, so tile 1 still in the middle
  // means that it stood still under the settings.
  game.Wait(10);
  EXPECT_EQ(Featured(), 1);
  GoHome();
  game.WaitFor([&] { return Featured() == 2; }, 7);
}

TEST_F(HomeTiles, ATapOnTheFeaturedRowOpensTheTileThatSheAimedAt) {
  MainMenuScript::instance->IncrementHomePageCount();
  int opened = -1;
  // Each button records the number of its tile instead of starting anything. The tile is captured
  // by value, since the loop variable changes with each round.
  for (Object* tile : game.Find("FeaturedEvents/Scroll/Content").Children())
    for (Button* button : tile->GetAllInChildren<Button>())
      button->ReplaceAll([&opened, tile] { opened = tile->name.back() - '0'; });
  const Object& play = game.Find("FeaturedEvent_0/Play");
  // Worked out once and then kept: the finger stays at this point of the screen while the tiles
  // pass beneath it, so the tile under it depends on the moment.
  const glm::vec2 place = play.GetRect()->GetCanvas()->ToScreen(play.WorldPosition());
  const auto tap = [&] {
    opened = -1;
    Pointer::Press(0, place);
    game.Wait(0.1);
    Pointer::Release(0, place);
  };

  // Seconds since the row began to turn. After the last tap has begun, it is about to turn again.
  for (const auto& [moment, isForTheOneBefore] : {std::pair{0.0, true},
                                                  {0.1, true},
                                                  {0.2, true},
                                                  {0.3, true},
                                                  {0.5, true},
                                                  {0.7, false},
                                                  {3.3, false}}) {
    // Waits for a resting row and then for the first frame without a tile in the middle, which is
    // moment zero. A press at 0.5 is released at 0.6 and still counts for the tile before; at 0.7
    // it counts for the next, where tile 5 is followed by (5 + 1) % 6 = 0.
    game.WaitFor([&] { return Featured() >= 0; });
    const int before = Featured();
    game.WaitFor([&] { return Featured() < 0; });
    game.Wait(moment);
    tap();
    EXPECT_EQ(opened, isForTheOneBefore ? before : (before + 1) % 6) << moment;
  }

  game.WaitFor([&] { return Featured() >= 0; });
  const int before = Featured();
  // Drags without the pause that Swipe makes, so the tap comes while the row still moves. An early
  // tap in a turn of the row's own counts for the tile that leaves; after a drag it counts for the
  // one she pulled in.
  game.Drag("FeaturedEvents/Scroll", {-250, 0}, 0.15);
  tap();
  EXPECT_EQ(opened, (before + 1) % 6) << "the row is still on its way there";
}

TEST_F(HomeTiles, AFeaturedEventStartsItsNextLevelAndLeadsBack) {
  const HeardReports reports;
  for (int level : {0, 1}) {
    EXPECT_EQ(game.TextOf("FeaturedEvent_0/Title"), "SNOWED IN");
    TapFeatured(0);
    game.PressBack();  // the card has no way back
    journey::PassTheCard(game);
    results::WaitForTheLevel(game);
    EXPECT_EQ(CurrentLevel::mode, GameMode::SpecialEvents);
    // The second round starts from the same featured tile but has to reach position 1, so
    // finishing a level moves the tile on.
    EXPECT_EQ(CurrentLevel::position, level);
    chapters::FinishLevel(game, 80);
    game.Tap("Navigation/Home");
    chapters::Reach(game, "MainMenu");
  }
  EXPECT_EQ(reports.Count("featured_event_carousel"), 2);
}

TEST_F(HomeTiles, AFeaturedVariantStartsTheLevelThatItShows) {
  // Read before the tap, because the level takes the place of the page and its titles.
  const std::string title = game.TextOf("FeaturedEvent_1/Title");
  TapFeatured(1);
  game.WaitFor([] { return static_cast<bool>(LevelInfoPopup::Instance); });
  EXPECT_EQ(CurrentLevel::id, QorvPlayerState::vuvudorEdadeIndex());
  EXPECT_NE(GameDatas::tagText(), "default");
  EXPECT_EQ(title,
            Upper(TextLocalization::GetText(SpecialEventHandler::Instance->LevelNameKey(CurrentLevel::id))));
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
}

TEST_F(HomeTiles, AFeaturedChallengeNeedsANetwork) {
  Device::Facts().network = Reachability::None;
  TapFeatured(2);
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  GoHome();
  Device::Facts().network = Reachability::LocalNetwork;
  TapFeatured(2);
  chapters::PlayLevel(game);
  EXPECT_EQ(CurrentLevel::mode, GameMode::SpecialChallenge);
}

TEST_F(HomeTiles, AStartThatFailsLeavesThePageInReach) {
  Device::Facts().freeStorage = 5;
  TapFeatured(4);
  game.WaitFor([&] { return game.IsShown("NotEnoughSpace"); });
  // Click calls the button directly and not through the pointer, so the message lying over the
  // page cannot catch it.
  game.Find("FeaturedEvent_4/Play").Get<Button>()->Click();  // the second of two taps at once
  EXPECT_FALSE(game.IsShown("Entering"));

  Device::Facts().freeStorage = 5000;
  GoHome();
  journey::OpenTheDiary(game);
  // The failed start was for an event level. Its flag must be gone here, since it is shared state
  // that the diary would otherwise inherit.
  EXPECT_FALSE(Qorv::GameManager::IsVuvudorEdadeEvent);
}

TEST_F(HomeTiles, DesignModeHasTwoTilesAndAWayBack) {
  auto leave = [&] {
    game.PressBack();
    game.Wait(0.6);
    game.Tap("Yes");
    game.WaitFor(IsHome);
  };
  const HeardReports reports;
  designing::Enter(game);
  EXPECT_EQ(reports.Count("select_content", "Myd_Create_home"), 1);
  leave();
  TapFeatured(5);
  designing::AwaitLevel(game);
  leave();
}

TEST_F(HomeTiles, ThePlainBannerOffersAnotherMiniGameInEachSession) {
  Object& banners = game.Find("PlainBanners");
  // The page is switched off and the banners on by hand, with the minigame one as the only active
  // child, so the test does not depend on when the game would choose them.
  game.Find("Page").SetActive(false);
  banners.SetActive(true);
  for (Object* banner : banners.Children()) banner->SetActive(banner->name == "minigame");
  game.Frame();
  EXPECT_EQ(game.TextOf("minigame/Title"), "SPOT IT");
  game.Tap("minigame");
  game.WaitFor([] { return Scenes::IsOpen("STD_Gameplay"); });
}

}  // namespace
