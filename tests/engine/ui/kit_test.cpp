// The kit's templates at work, used as a player uses them.
#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"
#include "engine/ui/toggle.h"

using namespace engine;

namespace {

TEST(Kit, PartsDoWhatTheyShow) {
  Playtest game("Kit");
  EXPECT_TRUE(game.IsShown("DressesTab/On"));
  // Taking one tab must let go of the other, so both marks are checked.
  game.Tap("ClosetTab");
  EXPECT_FALSE(game.IsShown("DressesTab/On"));
  EXPECT_TRUE(game.IsShown("ClosetTab/On"));

  auto* toggle = game.Find("Toggle").Get<Toggle>();
  EXPECT_TRUE(toggle->IsOn());
  game.Tap("Toggle");
  EXPECT_FALSE(toggle->IsOn());

  auto* slider = game.Find("Slider").Get<Slider>();
  game.Drag("Slider/Knob", {60, 0});
  // The knob starts in the middle and has 192 units to travel: 0.5 + 60 / 192 is about 0.81.
  EXPECT_NEAR(slider->Value(), 0.5 + 60 / 192.0, 0.02);

  auto* dresses = game.Find("Dresses").Get<ScrollView>();
  game.Drag("Dresses", {-200, 0});
  // Two seconds let the list come to rest, so it must be back within its end.
  game.Wait(2);
  EXPECT_GT(dresses->Position().x, 0.2f);
  EXPECT_LE(dresses->Position().x, 1.001f);
}

}  // namespace
