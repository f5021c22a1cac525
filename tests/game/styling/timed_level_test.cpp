/*
 * Plays the level with a clock from its first tap to its end, and checks when the clock runs,
 * stops and starts afresh. Each test begins by letting the level stand, so that a clock which
 * started too early is noticed, and then taps the toast that sets it going. Tests of the end let
 * the time run out frame by frame until the panel for it appears. From there they follow its ways
 * out: a video for more time, a new start, or leaving.
 */
#include <gtest/gtest.h>

#include "engine/render/sprite_renderer.h"
#include "game/character/character_model.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace styling;

namespace {

void Begin(Playtest& game) {
  OpenLevel(game, LevelOf(MyGame::LevelType::RudeDiza));
  game.Wait(2);
  ASSERT_EQ(game.TextOf("Timer/Seconds"), "60") << "it waits for the player";
  game.Tap("StartToast");
  DismissTips(game);
}

// Runs in quarter seconds and stops as soon as the panel is up. The limit of 70 seconds is ten
// more than the clock has, so a clock that hangs fails the test instead of holding it for ever.
void RunOut(Playtest& game) {
  for (int second = 0; second < 70 && !game.IsShown("TimeUp"); ++second)
    for (int frame = 0; frame < 4; ++frame) game.Frame(0.25);
  game.Wait(0.5);
}

}  // namespace

TEST(TimedLevel, StandsStillWhileThePlayerCannotStyle) {
  Playtest game;
  Begin(game);
  for (const char* cover : {"Pause", "Enlarge", "Score/Mentor"}) {
    const std::string before = game.TextOf("Timer/Seconds");
    game.Tap(cover);
    game.Wait(3);
    game.PressBack();
    // Three seconds pass under the cover, but the clock may lose one at most, which allows for the
    // moments around the taps.
    EXPECT_NEAR(std::stoi(game.TextOf("Timer/Seconds")), std::stoi(before), 1) << cover;
    game.Wait(2);
    // Compared as text, which works because the clock always writes two digits here.
    EXPECT_LT(game.TextOf("Timer/Seconds"), before);
  }
  PlayToTheEnd(game);
  EXPECT_TRUE(journey::IsAt("ScoreScene"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(TimedLevel, OnlyItsCardTellsATimeLimit) {
  Playtest game;
  Begin(game);
  game.Tap("Header/Message");
  EXPECT_EQ(game.TextOf("TimeLimit"), "You have 60 seconds for the whole look.");
  game.Load("MainMenu");
  OpenLevel(game, 0);
  EXPECT_FALSE(game.IsShown("Timer"));
  game.Tap("Header/Message");
  EXPECT_FALSE(game.IsShown("TimeLimit"));
}

TEST(TimedLevel, OneVideoGivesFifteenSecondsHoweverOftenItIsAskedFor) {
  Playtest game;
  Begin(game);
  RunOut(game);
  EXPECT_EQ(game.TextOf("Timer/Seconds"), "00");
  EXPECT_EQ(game.TextOf("Revive"), "+15 seconds");
  game.Tap("Revive");
  // The back key is pressed while the video is being asked for. It must neither bring a second
  // reward nor lose the one that is due: the clock shows 15, not 30.
  game.PressBack();
  journey::WatchTheVideo(game);
  EXPECT_FALSE(game.IsShown("TimeUp"));
  EXPECT_EQ(game.TextOf("Timer/Seconds"), "15");
}

TEST(TimedLevel, HerDressStaysOnWhileShoesAreChosen) {
  Playtest game;
  Begin(game);
  OpenCanvas(game, MyGame::Category::Dress);
  TapCard(game);
  OpenCanvas(game, MyGame::Category::Shoes);
  TapCard(game);
  game.Wait(1);
  const Ref<SpriteRenderer> dress = InGameScript::instance->m_playerCharacter->dress;
  // Both are checked because a dress can be hidden in two ways, by switching it off or by making
  // it transparent.
  EXPECT_TRUE(dress->IsEnabled() && dress->color.a == 1) << "the whole figure is in view";
}

TEST(TimedLevel, CanBeBegunAgainOrLeft) {
  Playtest game;
  Saved::GamePlayCount = 4;
  const HeardReports reports;
  Begin(game);
  TapCard(game);
  RunOut(game);
  game.Tap("StartOver");
  game.Wait(3);
  // The first start and the new one together count as one game: 4 becomes 5, and the report for
  // the fifth is sent once.
  EXPECT_EQ(Saved::GamePlayCount, 5);
  EXPECT_EQ(reports.Count("gameplay_5"), 1);
  EXPECT_EQ(InGameScript::GetOutFitIds(), "");
  EXPECT_FALSE(game.IsShown("DoneButtons/Next")) << "the dress has to be chosen again";
  EXPECT_EQ(game.TextOf("Timer/Seconds"), "60") << "it waits for the tap";
  game.Tap("StartToast");
  EXPECT_EQ(game.TextOf("Timer/Seconds"), "60");

  RunOut(game);
  game.Tap("TimeUp/Panel/Close");
  // The key closes only the topmost question. The panel beneath must stay, or the player would be
  // left in a level without time.
  game.PressBack();
  EXPECT_FALSE(game.IsShown("Leave")) << "the key takes the question back";
  EXPECT_TRUE(game.IsShown("TimeUp"));
  game.Tap("TimeUp/Panel/Close");
  game.Tap("Leave/Panel/Yes");
  game.WaitFor([] { return journey::IsAt("OfflineEventsLists"); }, 1);
  EXPECT_EQ(game.Errors(), "");
}
