// Around a duel of a challenge: the search before it, and the face-off.
#include <algorithm>
#include <map>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/results/opponent/contestant.h"
#include "game/results/screen/result_card.h"
#include "game/results/screen/score_handler.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/submission/hand_over.h"
#include "tests/game/special_challenge/challenger.h"
#include "tests/support/reports.h"

using namespace engine;

namespace {

// Leaves each test at the search for a rival, just after the first level of the third chapter was
// tapped. The tests themselves wait for the search to appear.
class ChallengeDuel : public Challenger {
 protected:
  ChallengeDuel() {
    styling::Arrive(game);
    OpenTheChapters();
    // The third chapter lies further down the list and must be scrolled into reach.
    game.Drag("List", {0, 700});
    game.Wait(1);
    OpenChapter(2);
    game.Tap("0");
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  // Nothing in the game leads there.
  void FaceOff(float score, float botScore) {
    // A real duel comes first because the submission below needs a saved look.
    FightTheDuel();
    // Clears what that duel earned, so that the stars and wins a test reads come from the chosen
    // scores.
    Handler().GetChallengeProgression(2)->levelWons[0] = false;
    Handler().Progress()->currentStars[0] = 0;
    // The scores must be set before the submission, which already stores stars and win from them.
    GameDatas::myCurrentScore = score;
    GameDatas::botScore = botScore;
    HandOver::Complete(*LevelFacts::SavedLook());
    LevelLoader::LoadLevel(Strings::SCENE_COMPARE_SCREEN_MPC, Strings::SCENE_IN_GAME);
    ArriveAt(Strings::SCENE_COMPARE_SCREEN_MPC);
  }
};

}  // namespace

// Closing the card starts the level early. At 0.4 seconds the button is not there yet; at 1 second
// it is, while the regular start still refuses a tap.
TEST_F(ChallengeDuel, TheSearchCanBeCutShortOnceBothHaveTakenTheirPlaces) {
  game.WaitFor([] { return Scenes::IsOpen("OpponentSearchChallenge"); });
  game.Wait(0.4);
  EXPECT_FALSE(game.IsShown("Card/Head/Close"));
  game.Wait(0.6);
  EXPECT_EQ(game.TextOf("Card/Head/Title"), "Tea, with Terms");
  EXPECT_THROW(game.Tap("Main/Start"), PlayerError);
  const HeardReports reports;
  game.Tap("Card/Head/Close");
  results::WaitForTheLevel(game);
  EXPECT_EQ(reports.Count("display_level_info_popup", "start_level"), 1);
  // The rival's name has to be in the list of names, and there just once.
  EXPECT_EQ(std::ranges::count(Strings::BOOT_USER_NAMES, Qorv::GameManager::opponentName), 1);
}

// The search lies over the list of levels, and one press of the key has to leave both for the home
// screen.
TEST_F(ChallengeDuel, TheBackKeyLeavesTheSearchWithTheList) {
  WaitUntilShown("Rival");
  game.PressBack();
  ArriveAt("MainMenu");
  EXPECT_FALSE(Scenes::IsOpen("OpponentSearchChallenge"));
}

TEST_F(ChallengeDuel, ThePauseLeadsToANewRivalOrBackToTheLevels) {
  // Replay leads to a new search, which the second round needs in order to begin. The second way
  // ends at the list, where neither broken-off duel counts as played.
  for (const char* way : {"Menu/Replay", "Menu/Levels"}) {
    PassTheSearch();
    for (const char* button : {"Header/Pause", way, "Yes"}) TapAndWait(button);
  }
  ArriveAt("SpecialChallengeLevelSelect");
  EXPECT_EQ(game.TextOf("Progress/Ring"), "0/4");
}

TEST_F(ChallengeDuel, ItHasNoClockAndItsTipSpeaksOfNone) {
  WaitUntilShown("Rival");
  game.Wait(1);
  game.Tap("Card/Head/Close");
  WaitUntilShown("TimerTutorial");
  EXPECT_TRUE(game.IsShown("Challenge"));
  EXPECT_FALSE(game.IsShown("WithTimer"));
  TapAndWait("TimerTutorial/Panel/Ok");
  EXPECT_FALSE(game.IsShown("Digits"));

  // A regular duel follows for contrast: it does have a clock, and its tip says so.
  styling::OpenLevel(game, 0, GameMode::Multiplayer);
  WaitUntilShown("WithTimer");
  // Two seconds with the tip open would be enough for a clock to start by mistake.
  game.Wait(2);
  EXPECT_FALSE(TimeKeeper::isTimerOn) << "she is reading what it is";
}

TEST_F(ChallengeDuel, NoRivalComesTwiceBeforeAllHaveCome) {
  WaitUntilShown("Rival");
  game.Wait(2);
  std::map<std::string, Sprite*> faces{{game.TextOf("Rival"), Qorv::GameManager::opponentProfile.Get()}};
  // The rival of this duel is already in the map, so drawing starts at one. A repeated name would
  // not enter the map again, and the size would then fall short of the number of names.
  for (std::size_t i = 1; i < Strings::BOOT_USER_NAMES.size(); ++i) {
    const Contestant rival = Contestant::NextInTurn();
    faces.emplace(rival.name, rival.picture.Get());
  }
  EXPECT_EQ(faces.size(), Strings::BOOT_USER_NAMES.size());
  // These draws may repeat a name. The picture must then be the one seen with it before, and an
  // unknown name would throw.
  for (int i = 0; i < 100; ++i) {
    const Contestant again = Contestant::Anybody();
    EXPECT_EQ(again.picture, faces.at(again.name)) << "she has another face";
  }
}

TEST_F(ChallengeDuel, TheFaceOffPlaysToANarrowWinAndLeadsToTheResult) {
  // 80 and 79.6 both show as 8 points, so it is the exact scores that decide the crown and the
  // win.
  FaceOff(80, 79.6f);
  EXPECT_EQ(Handler().Progress()->currentStars[0], 8) << "before anything is shown";
  EXPECT_EQ(Handler().TotalLevelWon(), 1);
  // The key must not break off the face-off, which still has to reach its Next button.
  game.PressBack();
  WaitUntilShown("Buttons/Next", 40);
  EXPECT_EQ(game.TextOf("PlayerScore/Points"), "8");
  EXPECT_EQ(game.TextOf("BotScore/Points"), "8");
  EXPECT_TRUE(game.IsShown("PlayerScore/Crown"));
  game.Tap("BotFullView");
  TapAndWait("CloseFullView");
  game.Tap("Buttons/Next");
  ArriveAt("ScoreScene");
  game.Wait(1);
  EXPECT_TRUE(ScoreHandlerScript::instance->card->Look()) << "of the look that was just made";
  EXPECT_TRUE(Files::List(Places::Persistent() + "/Profile", "*.bytes", Files::Depth::All).empty());
}

TEST_F(ChallengeDuel, OneTapSkipsTheFaceOffAndATieIsNoWin) {
  FaceOff(85, 85);
  const HeardReports reports;
  // Skipping is tried only after the countdown is gone and the button is there.
  game.WaitFor([&] { return game.IsShown("Main/Skip") && !game.IsShown("CountDown"); });
  TapAndWait("Main/Skip");
  EXPECT_EQ(reports.Count("compare_screen", "faceoffscreen_skip"), 1);
  EXPECT_TRUE(game.IsShown("Buttons/Next"));
  EXPECT_TRUE(game.IsShown("BotScore/Crown"));
  EXPECT_EQ(game.TextOf("PlayerScore/Points"), "8");
  EXPECT_EQ(Handler().TotalLevelWon(), 0);

  // The developer buttons are hidden, so they are switched on to reach the rival's other look.
  game.Find("Developer").SetActive(true);
  TapAndWait("PreviousLook");
  WaitUntilShown("Exact");
  EXPECT_NE(GameDatas::botScore, 85) << "her other look is scored anew";
}
