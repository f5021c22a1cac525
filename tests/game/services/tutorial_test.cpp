/*
 * Runs the tutorial twice in one game, first by tapping through its six pictures and then by
 * skipping it. Either way the scene has to close, its visible flag has to drop and no error may be
 * left behind.
 */
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"

using engine::Playtest;

namespace {

TEST(Tutorial, LeadsThroughItsPicturesAndAway) {
  Playtest game;
  for (bool skips : {false, true}) {
    game.Load("Tutorial");
    EXPECT_TRUE(RunState::tutorialVisible);
    if (skips) {
      game.Tap("Skip");
    } else {
      for (const char* step : {"Diary", "Wishes", "Rail", "Pieces", "Score", "Coins"}) {
        game.Tap(std::string(step) + "/Next");
        game.Wait(0.1);
      }
      game.Wait(0.5);
      game.Tap("Ready/Ok");
    }
    game.Wait(0.2);
    EXPECT_FALSE(engine::Scenes::IsOpen("Tutorial"));
    EXPECT_FALSE(RunState::tutorialVisible);
    EXPECT_EQ(game.Errors(), "");
  }
}

}  // namespace
