/*
 * Opens the scene "Loading" once for each kind of destination and compares the message that it
 * shows with the scene that it leads to. Each case sets the screen number and the profile flag,
 * carries out the load, reads the messages, and only then runs a full frame that moves on.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

// Each way in says what comes, and leads there.
TEST(LoadingOverlay, SaysWhatComes) {
  Playtest game;
  Layouts::Define("scenes/Profile", "<scene/>");
  Layouts::Define("scenes/OnlineEventsLists", "<scene/>");
  struct Case {
    int screen;
    bool isProfile;
    const char *shown, *next;
  };
  // The first and the last case share screen 1, so the last one proves that the profile flag
  // outweighs the screen number.
  for (const Case& test :
       {Case{1, false, "Waiting", "OnlineEventsLists"}, Case{3, false, "Votes", "OnlineEventsLists"},
        Case{4, false, "Winners", "OnlineEventsLists"}, Case{1, true, "Profile", "Profile"}}) {
    Qorv::GameManager::MainMenuScreenNum = test.screen;
    RunState::openProfile = test.isProfile;
    std::string shown;
    // The next screen comes with the first frame: look before that.
    Scenes::Load("Loading");
    Scenes::CarryOut();
    World::Step(1 / 60.0);
    // All four messages are gathered, so a second one on screen gives "WaitingVotes" where
    // "Waiting" is expected.
    for (const char* text : {"Waiting", "Votes", "Winners", "Profile"})
      if (game.IsShown(std::string("Message/") + text)) shown += text;
    EXPECT_EQ(shown, test.shown);
    game.Frame();
    EXPECT_TRUE(Scenes::IsOpen(test.next)) << test.shown;
    EXPECT_FALSE(RunState::openProfile);
  }
  EXPECT_EQ(game.Errors(), "");
}
