// The word puzzle, played by touch from the home screen.
#include <gtest/gtest.h>

#include "engine/core/text.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/mini_games/word_connect/host/mini_game_handler.h"
#include "game/mini_games/word_connect/testing/cheat_handler.h"
#include "game/persistence/saved.h"
#include "tests/game/mini_games/player.h"
#include "tests/support/reports.h"

using namespace engine;
using namespace QorvPlugin::WordConnect;

namespace {

// The waits on both sides let a caller use this right after the tap that opens a popup, and tap
// the screen below as soon as it returns.
void Confirm(Playtest& game) {
  game.Wait(0.5);
  game.Tap("Ok");
  game.Wait(0.5);
}

// From the icon to the level after so many.
void Open(Playtest& game, int completed = 0) {
  journey::PlayFirstRun(game);
  // Set after the first run and before the tap on the tile, so the game opens on the level that
  // follows: 7 gives LEVEL 8, 4 gives LEVEL 5.
  Saved::LastCompletedWordConnectLevel = completed;
  journey::TapTile(game, "tile_word_thread");
  // The rules of the game come up on this first opening and have to be confirmed before the board
  // can be played. WordConnectTools turns them off by a setting instead.
  game.WaitFor([&] { return game.IsShown("how_to_play"); });
  Confirm(game);
}

// The result comes a moment after the last word, so it is waited for. The extra half second is for
// its buttons, which the callers tap next.
void SeeTheResult(Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Result"); }, 2);
  game.Wait(0.5);
}

TEST(WordConnect, PaysALevelWithItsCoinLettersAndExtraWordsOnce) {
  Playtest game;
  Open(game, 7);  // NOTE, with coins on NOT
  ASSERT_EQ(game.TextOf("LevelTitle"), "LEVEL 8");
  Solve(game);
  SeeTheResult(game);
  game.Tap("Result/Card/Next");
  game.Wait(2);
  const int coins = Saved::CoinBalance;
  // The first run leaves 18000. The three coin letters of NOT add 3 and the level itself adds 10.
  EXPECT_EQ(coins, 18000 + 3 + 10);

  // TONE is not on this board and counts as an extra word. The first one has to be confirmed; the
  // repeated TONE and the wrong TNO must leave the count at 1.
  Spell(game, "TONE");
  Confirm(game);
  Spell(game, "TONE");
  Spell(game, "TNO");
  EXPECT_EQ(game.TextOf("Extra/Count"), "1");
  Solve(game);
  // The second before the result belongs to the completed level.
  for (const char* button : {"Skip", "Helpers/Hint", "Host/Back"}) game.Tap(button);
  SeeTheResult(game);
  // 10 for the level and 1 for the extra word. The amount at the top still shows the old sum until
  // Next is tapped.
  EXPECT_EQ(game.TextOf("Earned"), "11");
  EXPECT_EQ(game.TextOf("Host/Currency/Coins/Amount"), std::to_string(coins)) << "they have not flown yet";
  // Two taps in a row must act as one: a second step would show LEVEL 11, and a second payment
  // would show more than 11 new coins.
  game.Tap("Result/Card/Next");
  game.Tap("Result/Card/Next");
  game.Wait(3);
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 10");
  EXPECT_EQ(game.TextOf("Host/Currency/Coins/Amount"), std::to_string(coins + 11));

  game.PressBack();
  game.Wait(0.5);
  game.Tap("DontGiveUp/Panel/Yes");
  game.Wait(0.5);
  EXPECT_FALSE(Scenes::IsOpen("WordConnect"));
  EXPECT_EQ(game.Errors(), "");
}

// The earlier run ends on the result, before Next is tapped. The 10 coins and the completed level
// must therefore be saved when the level is solved, not when the player goes on.
TEST(WordConnect, AKillOnTheResultLosesNothing) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    Open(game);
    Solve(game);
    SeeTheResult(game);
  });
  Playtest game;
  // The folder is chosen before the start, because the start is what reads the saved progress.
  Places::Use(folder);
  journey::StartAgain(game);
  EXPECT_EQ(Saved::CoinBalance, 18010);
  EXPECT_EQ(Saved::LastCompletedWordConnectLevel, 1);
}

TEST(WordConnect, FromTheHubALeftResultPaysOnceAndLeadsBack) {
  Playtest game;
  ComeHome(game);
  OpenTheHub(game);
  game.Tap("word_connect/Play");
  Confirm(game);
  Solve(game);
  SeeTheResult(game);
  // Both ways of going back are used without a wait between them. The second must neither pay
  // again nor close the hub that the first leads to.
  game.Tap("Host/Back");
  game.PressBack();
  game.Wait(3);
  EXPECT_FALSE(Scenes::IsOpen("WordConnect"));
  EXPECT_TRUE(Scenes::IsOpen("MiniGameLevelSelect"));
  EXPECT_EQ(Gained(), (Payout::Amounts{10, 0}));
  EXPECT_EQ(game.Errors(), "");
}

TEST(WordConnect, TheStoreOpensOverIt) {
  Playtest game;
  Open(game);
  game.Tap("Host/Currency/Coins");
  game.Wait(0.6);
  // The store covers the button, and Tap throws for what a finger cannot reach. That is also why
  // the last tap of this test needs no expectation: it would throw if the store were still in the
  // way.
  EXPECT_THROW(game.Tap("Host/Back"), PlayerError);
  game.PressBack();
  game.Wait(0.6);
  game.Tap("Helpers/Shuffle");
}

TEST(WordConnect, HelpIsExplainedOnceAndThenGivenAtOnce) {
  Playtest game;
  Open(game, 4);
  // This refers to the level that is open now, so it is read only before that level is skipped.
  auto& progress = Controller().CurrentActiveLevel()->puzzle.Progress();
  game.Tap("Helpers/Hint");
  EXPECT_EQ(progress.hintsUsed, 0);
  game.Wait(0.5);
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("DontGiveUp")) << "one press closes one thing";
  EXPECT_TRUE(game.IsShown("Hint/Video"));
  game.Tap("Helpers/Hint");
  // Two and not one: the hint that was explained is given as its explanation closes, and this tap
  // gives the next without a question.
  EXPECT_EQ(progress.hintsUsed, 2);

  // A copy of the place, to be compared with the same letter's place after the shuffle.
  const glm::vec3 before = game.Find("Wheel/Letters").Children()[0]->WorldPosition();
  game.Tap("Shuffle");
  Confirm(game);
  EXPECT_NE(game.Find("Wheel/Letters").Children()[0]->WorldPosition(), before);

  game.Tap("Skip");
  Confirm(game);
  game.Tap("Skip");
  // Level 5 was open, so two skips lead past 5 and 6. Both count as completed, but the coins stay
  // at 18000, as a skipped level pays nothing.
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 7");
  EXPECT_EQ(Saved::LastCompletedWordConnectLevel, 6);
  EXPECT_EQ(Saved::CoinBalance, 18000);
  EXPECT_FALSE(game.IsShown("Skips"));
}

TEST(WordConnect, OnlyTheTickOfItsWarningSkipsALevel) {
  Playtest game;
  Open(game, 4);
  const HeardReports reports;
  for (bool isByKey : {true, false}) {
    // Without this the second round would find the warning already shown, and the tap on Skip
    // would skip the level at once.
    Settings::Delete("SkipLevelToastPopupShown");
    game.Tap("Helpers/Skip");
    game.Wait(0.2);
    // A fifth of a second after the warning opens, a tap beside it must not close it. The same tap
    // after another 0.3 seconds does.
    game.Tap("skip_level_toast/Calm");  // meant for the button
    game.Wait(0.3);
    EXPECT_TRUE(game.IsShown("skip_level_toast"));
    if (isByKey) game.PressBack();
    else game.Tap("skip_level_toast/Calm");
    game.Wait(0.5);
    // One press closes the warning and goes no further, so the question about giving up must not
    // appear either.
    EXPECT_FALSE(game.IsShown("skip_level_toast") || game.IsShown("DontGiveUp"));
  }
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 5");
  EXPECT_EQ(game.TextOf("Skips/Label"), "1");
  EXPECT_EQ(reports.Count("display_minigame_gameplay", "skip"), 0);
}

TEST(WordConnect, TipsLeaveBoardAndWheelFree) {
  Playtest game;
  Open(game);
  // The y of one corner in the world, where up is greater. Lower edges are read from corner 0 and
  // upper edges from corner 2.
  const auto edge = [&](const std::string& element, int corner) {  // 0 is the lower left, 2 the upper right
    return game.Find(element).GetRect()->WorldCorners()[corner].y;
  };
  for (glm::ivec2 screen : {glm::ivec2{540, 960}, {540, 1170}, {878, 1170}, {1600, 900}}) {
    engine::Screen::SetSize(screen.x, screen.y);
    // Each tip is shown once, so its setting is deleted to bring it back for the next screen size.
    for (const char* shown : {"HintToastPopupShown", "ShuffleToastPopupShown", "SkipLevelToastPopupShown"})
      Settings::Delete(shown);
    game.Wait(1);  // a skipped level makes room for the next one
    for (const std::string button : {"Hint", "Shuffle", "Skip"}) {
      game.Tap("Helpers/" + button);
      game.Wait(0.5);
      // The button Hint leads to hint_toast, but Skip leads to skip_level_toast and needs its own
      // case.
      const std::string card = (button == "Skip" ? "skip_level" : Lower(button)) + "_toast/Place/Tip/Card";
      // The top of the card may reach the bottom of the board, and its bottom the top of the
      // wheel, with one unit allowed for rounding.
      EXPECT_LT(edge(card, 2), edge("Board", 0) + 1) << button << " on " << screen.x << " x " << screen.y;
      EXPECT_GT(edge(card, 0), edge("Wheel", 2) - 1) << button << " on " << screen.x << " x " << screen.y;
      Confirm(game);
    }
  }
}

TEST(WordConnect, ListsOpenWhatWasReachedAndLeadBack) {
  Playtest game;
  Open(game, 1);
  Solve(game);
  SeeTheResult(game);
  game.Tap("Categories");
  game.Wait(2);
  // Only level 2 has been solved after the one set as completed, so this category is still locked,
  // as is Level4 in the open one.
  game.Tap("wc_pincushion");
  ASSERT_TRUE(game.IsShown("locked_level"));
  Confirm(game);
  game.Tap("wc_sketchbook");
  game.Wait(0.5);
  game.Tap("Level4");
  Confirm(game);
  game.Tap("Level1");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 1");
  game.Tap("Host/Back");
  game.Wait(0.5);
  game.Tap("DontGiveUp/Panel/Yes");
  // From the level the way back leads through the levels and the packs to the result, one screen
  // for each press. The press on the result leaves the game.
  for (const char* screen : {"Levels", "Packs", "Result"}) {
    game.Wait(0.5);
    EXPECT_TRUE(game.IsShown(std::string(screen) == "Result" ? "Result" : std::string("Screens/") + screen))
        << screen;
    game.PressBack();
  }
  game.Wait(0.5);
  EXPECT_FALSE(Scenes::IsOpen("WordConnect"));
  // Level 2 has paid its 10. Level 1 was opened again but left unsolved and pays nothing.
  EXPECT_EQ(Saved::CoinBalance, 18010);
  EXPECT_EQ(game.Errors(), "");
}

TEST(WordConnect, AResultThatIsComeBackToOpensNoLockedLevel) {
  Playtest game;
  Open(game);
  Solve(game);
  SeeTheResult(game);
  game.Tap("Categories");
  game.Wait(2);
  // Level 2 is opened from the list and left unsolved before the player returns to the result of
  // level 1. Next must open level 2 again, and not level 3, which is still locked.
  for (const char* button : {"wc_sketchbook", "Level2", "Host/Back", "DontGiveUp/Panel/Yes", "Host/Back",
                             "Host/Back", "Result/Card/Next"}) {
    game.Tap(button);
    game.Wait(0.5);
  }
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 2");
}

struct WordConnectTools : testing::Test {
  Playtest game;
  WordConnectTools() {
    journey::PlayFirstRun(game);
    // Marks the rules as seen, so that the scenes loaded by these tests start without the popup
    // that Open confirms.
    Settings::SetInt("FTUE_HowToPlay", 1);
  }
};

TEST_F(WordConnectTools, TheRobotSolvesEveryShippedLevel) {
  game.Load("WordConnectCheats");
  auto& cheats = *Object::FindAny<Testing::CheatHandler>();
  cheats.wordDelay = 0;
  game.Tap("Robot");
  // The limit ends the test if the robot gets stuck: 20000 frames of 0.25 seconds.
  for (int frame = 0; cheats.IsTesting() && frame < 20000; ++frame) game.Frame(0.25);
  std::string expected = "[Level Tester] Automated Level Testing Report\n\n";
  // An almost empty catalogue would also match its own short report, so the number of levels is
  // checked first.
  ASSERT_GE(Controller().Levels().levelCount, 100);
  for (int level = 1; level <= Controller().Levels().levelCount; ++level)
    expected += fmt::format("Level {} Pass\n", level);
  EXPECT_EQ(Files::ReadText(Places::Persistent() + "/LevelTestReport.txt"), expected);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(WordConnectTools, AVideoDoublesAClaim) {
  game.Load("WordConnectCheats");
  game.Wait(0.5);
  Solve(game);
  SeeTheResult(game);
  game.Tap("ClaimTwice");
  journey::WatchTheVideo(game);
  game.WaitFor([&] { return game.IsShown("Result/Card/Next"); });
  // Level 1 pays 10, and the video doubles it to 20. Both the card and the saved balance must show
  // it.
  EXPECT_EQ(game.TextOf("Earned"), "20");
  EXPECT_EQ(Saved::CoinBalance, 18020);
}

TEST_F(WordConnectTools, TheSampleSellsHints) {
  game.Load("WordConnectSample");
  game.Wait(0.5);
  game.Tap("TargetHint");
  game.Tap("cell_2_2");
  game.Tap("cell_2_1");  // picking has ended
  game.Tap("Canvas/Hint");
  game.Tap("MultiHint");
  EXPECT_EQ(game.TextOf("Purse/Amount"), "415");
  // The hint reveals the last two letters, so the level ends without a word being spelled.
  game.Tap("MultiHint");  // two letters are left
  game.Wait(2);
  EXPECT_EQ(game.TextOf("Done"), "LEVEL 1 COMPLETED");
  game.Tap("Card/Next");
  EXPECT_EQ(game.TextOf("LevelTitle"), "LEVEL 2");
  EXPECT_EQ(game.Errors(), "");
}

}  // namespace
