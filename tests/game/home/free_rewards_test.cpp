#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events.h"
#include "tests/support/journey.h"

using namespace engine;

TEST(FreeRewardsTile, LeadsToTheMiniGamesOnlyWithANetwork) {
  Playtest game;
  journey::PlayFirstRun(game);
  Layouts::Make("HomeScreen/free-rewards", &game.Find("Canvas"));
  Device::Facts().network = Reachability::None;
  game.Tap("Canvas/FreeRewards");
  game.Wait(0.5);
  EXPECT_TRUE(Scenes::IsOpen("NoInternet"));
  EXPECT_NE(QorvFireBaseEvents::MinigamePopupSource, GameScreen::home_thumbnail);

  game.PressBack();
  game.Wait(0.5);
  Device::Facts().network = Reachability::Mobile;
  game.Tap("Canvas/FreeRewards");
  EXPECT_EQ(QorvFireBaseEvents::MinigamePopupSource, GameScreen::home_thumbnail);
}
