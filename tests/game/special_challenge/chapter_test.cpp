// The chapters that ship, played from the home screen.
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/results/stars.h"
#include "tests/game/special_challenge/challenger.h"
#include "tests/support/chapters.h"
#include "tests/support/reports.h"

using namespace engine;

namespace {

// Starts each test on the list of chapters and ends it with a check that the game reported no
// errors.
class ChallengeChapter : public Challenger {
 protected:
  ChallengeChapter() {
    styling::Arrive(game);
    OpenTheChapters();
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  static std::pair<int, int> Balance() { return {Saved::CoinBalance, Saved::DiamondBalance}; }
};

}  // namespace

// Plays three levels, collects two gifts and the mega reward, then enters the chapter again to see
// that the balance no longer moves.
TEST_F(ChallengeChapter, OneWithLevelsOfItsOwnIsPlayedToItsMegaRewardAndEachIsPaidOnce) {
  OpenChapter(1);
  PlayLevel(0);
  // Next leads straight to the following level, so just the first one is picked from the list.
  for (int position : {1, 2}) {
    results::TapNext(game);
    PlayTheChosenLevel(position);
  }
  // The chapter needs 25 stars for its mega reward. The test stops here if play did not bring
  // them, since the waits below would have nothing to wait for.
  ASSERT_GE(Handler().Progress()->TotatlStarsActual(), 25);
  EXPECT_EQ(Handler().Progress()->levelsPlayed, 3);
  EXPECT_EQ(SavedRecords::PlayerState().OverallTotalPlayedSClevels, 3);
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 0);
  const auto [coins, diamonds] = Balance();

  // Two gifts come one after the other in the same panel. The first is merely thanked for, the
  // second is doubled by a video.
  results::TapNext(game);
  WaitUntilShown("Reached/Panel/Thanks");
  TapAndWait("Reached/Panel/Thanks");
  WaitUntilShown("Reached/Panel/Thanks");
  game.Tap("Reached/Panel/Double");
  journey::WatchTheVideo(game);
  game.Wait(1);
  game.PressBack();
  WaitUntilShown("MegaReached");
  TapAndWait("MegaReached/Panel/Claim");
  // Listening starts after the claim, so the count below covers just what is reported on the way
  // out.
  const HeardReports reports;
  game.PressBack();
  ArriveAt("SpecialChallenge");
  EXPECT_EQ(reports.Count("display_bridal_faceoff_bonus_reward", "coins_diamonds"), 1)
      << "the prize is named again";
  // The 300 coins count twice because of the video. The balance was taken before the first gift,
  // so the sum holds both gifts and the mega reward.
  const std::pair paid{coins + 2 * 300 + 1200, diamonds + 3 + 12};
  EXPECT_EQ(Balance(), paid);
  EXPECT_EQ(game.Find("Chapter_1").SiblingIndex(), 2) << "what is done comes last";

  // The finished chapter has moved to the end of the list and must be scrolled into reach.
  game.Drag("List", {0, 700});
  game.Wait(1);
  game.Tap("Chapter_1/Again");
  ArriveAt("SpecialChallengeLevelSelect");
  // Gives a second payment time to happen, so that the last comparison of the balance means
  // something.
  game.Wait(3);
  EXPECT_EQ(game.TextOf("Collected"), "25/25");
  game.Tap("AllDone/Onward");
  ArriveAt("SpecialChallenge");
  game.PressBack();
  ArriveAt("MainMenu");
  EXPECT_EQ(Balance(), paid);
}

// Plays two levels of the chapter and leaves, then comes back for the gift. Stars and wins go to
// the challenge, while the count of regular levels is still 40.
TEST_F(ChallengeChapter, OneMadeOfRegularLevelsKeepsItsOwnProgressAndPaysOnTheWay) {
  const HeardReports reports;
  OpenChapter(0);
  // The second level is closed while the first is unplayed, so the tap brings up a notice instead
  // of a card.
  TapAndWait("1");
  ASSERT_TRUE(game.IsShown("Oops"));
  game.PressBack();
  game.Wait(1);

  PlayLevel(0);
  results::TapNext(game);
  PlayTheChosenLevel(1);
  EXPECT_EQ(Handler().Progress()->currentStars.at(1), LevelStars(GameDatas::myCurrentScore));
  // The comparison counts as 0 or 1: one win if the level just played was won, otherwise none.
  EXPECT_EQ(Handler().TotalLevelWon(), GameDatas::myCurrentScore > GameDatas::botScore);
  EXPECT_EQ(Saved::LevelsPlayed, 40);
  // Taken before leaving, because the gift of 400 is paid on the next visit to the chapter and not
  // on the result screen.
  const int coins = Saved::CoinBalance;
  game.PressBack();
  ArriveAt("SpecialChallenge");
  EXPECT_EQ(reports.Count("display_end_screen", "next_level_button"), 0) << "no button was tapped";
  // Tapped directly instead of through OpenChapter, which would wait for the story that comes on a
  // first visit.
  game.Tap("Chapter_0");
  WaitUntilShown("Reached/Panel/Thanks");
  EXPECT_EQ(Saved::CoinBalance, coins + 400);
  EXPECT_EQ(game.TextOf("Progress/Ring"), "2/5");
  EXPECT_GE(reports.Count("display_bridal_faceoff_bonus_reward", "The Shop Across the Street"), 1);
}

// The highest level is one shared value that changes with the chapter. Going from chapter 0 to 1
// and back to 0 shows that it is set again to 5, even when the chapter has been entered before.
TEST_F(ChallengeChapter, ALongOneIsStillLongAfterAShortOne) {
  for (int index : {0, 1}) {
    OpenChapter(index);
    game.PressBack();
    ArriveAt("MainMenu");
    // The daily reward may open over the home screen and would take the next tap.
    if (Scenes::IsOpen("DailyReward")) game.PressBack();
    game.Wait(3);
    OpenTheChapters();
  }
  game.Tap("Chapter_0");
  ArriveAt("SpecialChallengeLevelSelect");
  EXPECT_FALSE(game.IsShown("Info")) << "its story is told once";
  EXPECT_EQ(Tunables::SPECIAL_CHALLENGE_MAX_LEVEL, 5);
}

TEST_F(ChallengeChapter, ATapWithoutANetworkDoesNotSpoilTheNext) {
  // Keeps the old reachability while cutting the network, so that the same value can be put back.
  const auto network = std::exchange(Device::Facts().network, Reachability::None);
  TapAndWait("Chapter_0");
  ASSERT_TRUE(Scenes::IsOpen("NoInternet"));
  game.PressBack();
  game.Wait(1);
  Device::Facts().network = network;
  // Opening the chapter in full proves that the failed tap left no unfinished entry behind.
  OpenChapter(0);
}

TEST_F(ChallengeChapter, TheBackKeyClosesItsPanelsBeforeItLeaves) {
  OpenChapter(1);
  // The first pair is spelled out because the list takes its element type from it; the others are
  // converted to that type.
  for (const auto& [button, panel] :
       {std::pair{"Help", "HowToPlay"}, {"About", "Poster"}, {"Mega", "MegaInfo"}}) {
    TapAndWait(button);
    EXPECT_TRUE(game.IsShown(panel)) << panel;
    game.PressBack();
    game.Wait(0.6);
    EXPECT_FALSE(game.IsShown(panel)) << panel;
    ASSERT_TRUE(journey::IsAt("SpecialChallengeLevelSelect"));
  }
}

TEST_F(ChallengeChapter, TheBestStarsAndEveryWinAreKept) {
  OpenChapter(0);
  // StoreStars is not told which level it is for, so the current one is set beforehand.
  CurrentLevel::position = GameDatas::SpecialChallengeID = 1;
  // Kept stars are the best so far, and a level counts as won once. Stars are celebrated when they
  // reach the best or bring the first win: after a 7, a lost 5 gives 0, a first win with 4 gives 4
  // and a second such win gives 0. The kept 7 stays until the 9.
  const struct {
    const char* what;
    int stars;
    bool hasWon;
    int kept, wins, celebrated;
  } plays[] = {{"a defeat", 7, false, 7, 0, 7},       {"the same again", 7, false, 7, 0, 7},
               {"a worse defeat", 5, false, 7, 0, 0}, {"a first win with fewer stars", 4, true, 7, 1, 4},
               {"a second one", 4, true, 7, 1, 0},    {"a better defeat", 9, false, 9, 1, 9}};
  for (const auto& play : plays) {
    SCOPED_TRACE(play.what);
    Handler().StoreStars(play.stars, play.hasWon);
    EXPECT_EQ(Handler().Progress()->TotatlStarsActual(), play.kept);
    EXPECT_EQ(Handler().TotalLevelWon(), play.wins);
    EXPECT_EQ(Handler().NewStars(), play.celebrated);
    EXPECT_EQ(Handler().CanShowSliderProgressionAnimation(), play.hasWon);
  }
  // With the mega reward claimed, even a won 10 that beats the kept 9 brings no new stars and no
  // moving slider.
  Handler().Progress()->claimReward(Handler().Config().MegaIndex());
  Handler().StoreStars(10, true);
  EXPECT_EQ(Handler().NewStars(), 0) << "there is nothing left to collect for";
  EXPECT_FALSE(Handler().CanShowSliderProgressionAnimation());
}

// One run stores stars and a win in a folder. A second run starts offline on the same folder and
// has to find both.
TEST(ChallengeProgress, IsThereAfterAStartWithoutANetwork) {
  using Qorv::SpecialChallenge::MainChallengeHandler;
  const std::string folder = Places::Temporary() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    styling::Arrive(game);
    CurrentLevel::position = GameDatas::SpecialChallengeID = 1;
    MainChallengeHandler::instance->StoreStars(7, true);
  });
  Playtest game;
  // The folder must be in place before the preloader starts to read.
  Places::Use(folder);
  Device::Facts().network = Reachability::None;
  game.Load("Preloader");
  game.WaitFor(MainChallengeHandler::IsSpecialChallengeAvailable);
  EXPECT_EQ(MainChallengeHandler::instance->Progress()->TotatlStars(), 7);
  EXPECT_EQ(MainChallengeHandler::instance->TotalLevelWon(), 1);
}

TEST_F(ChallengeChapter, FollowingWithoutANetworkSaysSo) {
  Device::Facts().network = Reachability::None;
  TapAndWait("FollowUs");
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(ChallengeChapter, ThePlainTileLeadsToTheChaptersToo) {
  game.PressBack();
  ArriveAt("MainMenu");
  // The layout is put on the home screen by hand and renamed, so that the tap can find it.
  Layouts::Make("special_challenge/plain-tile", &game.Find("Notices"))->name = "Tile";
  game.Wait(0.2);
  game.Tap("Tile");
  ArriveAt("SpecialChallenge");
}

TEST_F(ChallengeChapter, ContinuingFromHomeStartsItsNextDuelWithoutTheList) {
  game.PressBack();
  ArriveAt("MainMenu");
  // This flag makes Enter go on to the level at the current position instead of showing the list.
  Qorv::GameManager::FromContinuPlaying = true;
  Handler().selected = 2;
  CurrentLevel::position = 0;
  Handler().Enter();
  // Whether the level is a duel is asked of the loaded level data, so PlayTheChosenLevel has to
  // wait for it.
  game.WaitFor([] { return Handler().IsLevelsDataReady(); });
  PlayTheChosenLevel(0);
  EXPECT_EQ(Handler().Progress()->levelsPlayed, 1);
}

// A level finished with 100 earns a gift that is due on the next visit. A panel opened first holds
// it back: the balance stays the same for five seconds, and the 300 coins come after the panel is
// closed.
TEST_F(ChallengeChapter, AGiftWaitsForWhatThePlayerHasOpenedMeanwhile) {
  OpenChapter(1);
  game.Tap("0");
  chapters::FinishLevel(game, 100);
  game.PressBack();
  ArriveAt("SpecialChallenge");
  const auto before = Balance();
  game.Tap("Chapter_1");
  ArriveAt("SpecialChallengeLevelSelect");
  game.Tap("About");  // while the stars still fly
  game.Wait(5);
  EXPECT_EQ(Balance(), before);
  game.PressBack();
  WaitUntilShown("Reached/Panel/Thanks");
  EXPECT_EQ(Balance().first, before.first + 300);
}
