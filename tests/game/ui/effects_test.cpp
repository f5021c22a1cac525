/*
 * Checks the effects and small helpers of the screens, mostly by playing a scene: a test taps or
 * drags, lets the time of the effect pass and then reads what is on the screen. The first two
 * tests use the Effects board; the others define a small scene of their own or call plain
 * functions. Where an effect reports through an event, the test adds a listener that writes into
 * its locals.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "engine/ui/scroll_view.h"
#include "game/character/filters/post_effects.h"
#include "game/foundation/constants/run_state.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/comparison/drag_line.h"
#include "game/ui/helpers/dynamic_localization.h"
#include "game/ui/helpers/move_up_scroll_helper.h"
#include "game/ui/helpers/sound_script.h"
#include "game/ui/helpers/swipe_handler.h"
#include "game/ui/lists/small_box_masonry.h"
#include "game/ui/motion/hand_click.h"
#include "game/ui/ticker/ticker.h"

using namespace engine;

// The board of all effects, used by a finger.
TEST(Effects, EveryPageWorks) {
  Playtest game("Effects");
  game.Tap("Coins");
  game.Wait(1.2);
  EXPECT_EQ(game.TextOf("CoinCounter/Amount"), "500");
  game.Tap("Diamonds");
  game.Tap("Stars");
  game.Tap("Collect");
  game.Wait(2);
  EXPECT_EQ(game.TextOf("DiamondCounter/Amount"), "10");

  game.Tap("LooksTab");
  game.Tap("Next");
  game.Wait(1);
  EXPECT_TRUE(game.IsShown("Previous"));

  game.Tap("BricksTab");
  game.Wait(0.5);
  auto list = game.Find("List").Get<ScrollView>();
  // 1 is the top of the list, and smaller values lie further down.
  EXPECT_EQ(list->Position().y, 1);
  game.Drag("List", {0, 400});
  game.Wait(1);
  EXPECT_LT(list->Position().y, 0.9);
  game.Tap("Up");
  game.Wait(0.5);
  EXPECT_NEAR(list->Position().y, 1, 0.001);
  EXPECT_EQ(game.Errors(), "");
}

TEST(DragLine, MovesTheMaskWithTheLine) {
  Playtest game("Effects");
  float split = -1;
  PhotoFilters::PostEffectController::SplitAction.Add([&](float at) { split = at; });
  game.Tap("CompareTab");
  game.Wait(2);  // the line comes in from the edge
  const Object& mask = game.Find("Mask");
  EXPECT_NEAR(mask.LocalPosition().x, 0, 0.001);
  EXPECT_EQ(split, 0) << "no filter is chosen";

  // From here on the split is reported. The handle is measured from the middle of a canvas 768
  // wide: 192 would give a share of 0.25 and a split of 0.75, and the mask goes a quarter of 10 *
  // 1080 / 1920 = 5.625, about 1.41.
  RunState::IsFilterModeGameplay = true;
  game.Drag("Handle", {192, 0});  // a quarter of the canvas, less the first pixels
  const float share = game.Find("Handle").GetRect()->AnchoredPosition().x / 768;
  EXPECT_NEAR(share, 0.25, 0.02);
  EXPECT_NEAR(mask.LocalPosition().x, share * 10 * 1080 / 1920, 0.001);
  EXPECT_NEAR(split, 0.5 + share, 0.001);
  game.Wait(0.2);
  EXPECT_EQ(game.Find("AfterLabel").GetRect()->AnchoredPosition().x, 200);
  EXPECT_EQ(game.Find("BeforeLabel").GetRect()->AnchoredPosition().x, 0);

  // This would take the handle far beyond half the canvas, 384, so it has to stop by itself.
  game.Drag("Handle", {600, 0}, 1);
  const float right = game.Find("Left").GetRect()->WorldCorners()[2].x;
  EXPECT_GT(right, 1000);
  EXPECT_LT(right, 1080) << "its far arrow stays on the screen";
  SyncTransformWithRectTransformV2::ResetDragPos.Raise();
  EXPECT_EQ(split, 0);
  EXPECT_EQ(game.Errors(), "");
}

TEST(DragLineController, ScaleByPlaceAndDevice) {
  using Type = Devices::DeviceType;
  auto scale = &DragLineController::ScaleAt;
  // The results are compared exactly, so they must be these very floats and not come from a
  // calculation that rounds differently.
  EXPECT_EQ(scale(0, Type::IPAD, true), 0.1f);
  EXPECT_EQ(scale(-50, Type::IPHONE, false), 0.022f);
  EXPECT_EQ(scale(50, Type::IPHONEX, true), 0.018f);
  EXPECT_EQ(scale(100, Type::NONE, false), 0.019f);
  EXPECT_EQ(scale(101, Type::IPAD, false), 0.023f);
}

TEST(SmallBoxMasonry, ColumnsInterlock) {
  Playtest game;
  Layouts::Define("scenes/Bricks",
                  R"(<scene><canvas name="Canvas"><row name="List" at="0 0 1080 100"/></canvas></scene>)");
  game.Load("Bricks");
  Object& list = game.Find("List");
  SmallBoxMasonry::ConfigureThumbnailParent(&list);
  std::string shapes;
  // Boxes go left and right in turn: 0, 2 and 4 are tall, small, tall; 1 and 3 are small, tall.
  // Read by their index this gives TssTT, and boxes side by side differ in height.
  SmallBoxMasonry::SpawnAlternatingColumns(&list, 5, [&](int index, SmallBoxVariant variant, Object* column) {
    shapes += variant == SmallBoxVariant::Tall ? 'T' : 's';
    Object* box = Object::Make("Box" + std::to_string(index), column);
    box->Add<Image>();
    SmallBoxMasonry::ApplyRootSize(box, variant);
  });
  // The sizes are there after a layout has run. The left column is 410 + 16 + 300 + 16 + 410 =
  // 1152 high, and the list takes the higher column plus 10.
  game.Frame();
  EXPECT_EQ(shapes, "TssTT");
  auto height = [&](const char* name) { return game.Find(name).GetRect()->Size().y; };
  EXPECT_EQ(height("MasonryColLeft"), 410 + 16 + 300 + 16 + 410);
  EXPECT_EQ(height("MasonryColRight"), 300 + 16 + 410);
  EXPECT_EQ(height("List"), 410 + 16 + 300 + 16 + 410 + 10);
  EXPECT_EQ(game.Find("MasonryColumns").GetRect()->Size().x, 716);
  EXPECT_EQ(game.Errors(), "");
}

TEST(Ticker, MessagesFollowEachOther) {
  Playtest game;
  Layouts::Define("scenes/News", R"(<scene><canvas name="Canvas"><box name="Strip" at="0 0 1080 64">
      <Ticker ticker-item-prefab="effects/message" item-duration="2"><filler-items value="first"/></Ticker>
    </box></canvas></scene>)");
  game.Load("News");
  const Object& strip = game.Find("Strip");
  auto shown = [&] {
    return std::ranges::count_if(strip.Children(), [](const Object* item) { return item->IsActive(); });
  };
  EXPECT_EQ(shown(), 1);
  game.Wait(1.6);
  EXPECT_EQ(shown(), 1);
  // The second item enters between 1.6 and 1.8 seconds, so two are needed at once; 20 seconds and
  // a new text later these two are still enough.
  game.Wait(0.2);
  EXPECT_EQ(shown(), 2) << "the next one comes before the first has left";
  strip.Get<Ticker>()->UpdateText({"one"});
  game.Wait(20);
  EXPECT_EQ(strip.Children().size(), 2u) << "items are used again";
  game.Find("Strip").SetActive(false);
  EXPECT_EQ(shown(), 0);
  EXPECT_EQ(game.Errors(), "");
}

TEST(HandClick, PauseHoldsTheNextTap) {
  Playtest game;
  Layouts::Define("scenes/Hand", R"(<scene><canvas name="Canvas"><box name="Hand">
      <image name="Ripple"/><image name="Finger" anchors="0.5 0.5" position="0 0"/>
      <HandClick hand-image="@Finger" ripple-image="@Ripple"/></box></canvas></scene>)");
  game.Load("Hand");
  int taps = 0;
  HandClick::OnCompleteEvent.Add([&] { ++taps; });
  auto& hand = *game.Find("Hand").Get<HandClick>();
  game.Wait(1);
  // Falls into a tap, which runs to its end and is counted; the next one waits until the pause is
  // lifted.
  hand.Pause(true);
  game.Wait(5);
  EXPECT_EQ(taps, 1) << "the one that had begun";
  hand.Pause(false);
  game.Wait(2.7);
  EXPECT_EQ(taps, 2);
  hand.StopHandClick();
  game.Wait(5);
  EXPECT_EQ(taps, 2);
}

TEST(SwipeHandler, HearsSwipesAtTheirEnd) {
  Playtest game;
  Layouts::Define("scenes/Swipe", R"(<scene><object name="Swipes"><SwipeHandler/></object></scene>)");
  game.Load("Swipe");
  auto& swipes = *game.Find("Swipes").Get<SwipeHandler>();
  int right = 0, left = 0;
  swipes.OnSwipeRight.Add([&] { ++right; });
  swipes.OnSwipeLeft.Add([&] { ++left; });
  // The events are named against the finger: it goes left here, and OnSwipeRight is the one to
  // hear it. Exactly 50 pixels do not count; the 200 of the next drag do, and once.
  game.DragAt({500, 500}, {450, 500});
  game.Frame();
  EXPECT_EQ(right, 0) << "50 pixels are none yet";
  game.DragAt({500, 500}, {300, 500});
  game.Frame();
  EXPECT_EQ(right, 1);
  swipes.detectSwipeOnlyAfterRelease = false;
  // The 105 pixels hold two stretches of more than 50, so without waiting for the release the
  // event comes twice.
  game.DragAt({300, 500}, {405, 500}, 0.5);
  game.Frame();
  EXPECT_EQ(left, 2) << "one for every 50 pixels and more";
}

TEST(MoveUpScrollHelper, ComesWithTheDistanceFromTheTop) {
  auto shows = [](float content, float view, float position) {
    return MoveUpScrollHelper::ShouldShow(content, view, position);
  };
  EXPECT_FALSE(shows(1001, 1000, 0));
  // (1320 - 1000) * (1 - 0.5) = 160 is just enough, while 0.51 leaves 156.8. Below 0 the list is
  // pulled past its bottom and the helper still shows. NaN must give false, which a negated
  // comparison would get wrong.
  EXPECT_TRUE(shows(1320, 1000, 0.5f)) << "exactly 160";
  EXPECT_FALSE(shows(1320, 1000, 0.51f));
  EXPECT_TRUE(shows(1320, 1000, -0.2f));
  EXPECT_FALSE(shows(1320, 1000, NAN));
}

TEST(DynamicLocalization, KeepsTheKeyOverBadTexts) {
  Playtest game;
  DynamicLocalization::UpdateKeyValues(R"({"wvt":"watch_now"})");
  // An empty table and a text that is no JSON must both leave the key from the first call.
  DynamicLocalization::UpdateKeyValues("{}");
  DynamicLocalization::UpdateKeyValues("no table");
  EXPECT_EQ(DynamicLocalization::Watch_Video_Key, "watch_now");
}

TEST(SoundScript, SwitchesTheSoundAndKeepsIt) {
  Playtest game;
  Layouts::Define("scenes/Sound", R"(<scene><canvas name="Canvas">
      <button name="Sound" sprite="kit/star" at="100 100 200 200" on-click="SoundScript.toggleSound">
        <SoundScript sound-on="kit/icons/sound" sound-off="kit/icons/mute"/></button></canvas></scene>)");
  game.Load("Sound");
  // Starts as true, so that a false must have come from the event.
  bool heard = true;
  SoundManager::OnSoundToggled.Add([&](bool on) { heard = on; });
  const Image& picture = *game.Find("Sound").Get<Image>();
  EXPECT_EQ(picture.GetSprite()->name, "sound");
  game.Tap("Sound");
  EXPECT_EQ(picture.GetSprite()->name, "mute");
  EXPECT_FALSE(heard);
  EXPECT_FALSE(Saved::IsSoundOn);
}
