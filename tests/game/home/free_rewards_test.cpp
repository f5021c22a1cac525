/*
 * Taps the free rewards tile first without and then with a network: offline it opens the notice
 * and leaves the source of the mini games alone, online it names the home tile as that source.
 */
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/analytics/context.h"
#include "tests/support/journey.h"

using namespace engine;

TEST(FreeRewardsTile, LeadsToTheMiniGamesOnlyWithANetwork) {
  Playtest game;
  journey::PlayFirstRun(game);
  Scenes::Load("Popups");
  game.Wait(0.1);
  Device::Facts().network = Reachability::None;
  game.Tap("Board/FreeRewards");
  game.Wait(0.5);
  EXPECT_TRUE(Scenes::IsOpen("NoInternet"));
  EXPECT_NE(QorvFireBaseEvents::MinigamePopupSource, GameScreen::home_thumbnail);

  // The notice has to be closed before the tile below it can be tapped again.
  game.PressBack();
  game.Wait(0.5);
  Device::Facts().network = Reachability::Mobile;
  game.Tap("Board/FreeRewards");
  EXPECT_EQ(QorvFireBaseEvents::MinigamePopupSource, GameScreen::home_thumbnail);
}
