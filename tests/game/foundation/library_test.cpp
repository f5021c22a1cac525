/*
 * Tests small building blocks of the game: lists, a byte store, an object pool, rewards and their
 * wheel, the back key, and cached promotion pictures. Simple helpers are called directly; whatever
 * needs time is moved on frame by frame, and pictures come from faked web addresses whose requests
 * are counted. Several of these parts keep static state, so within a test the order of the calls
 * is often what is being tested.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/files/files.h"
#include "engine/layout/layouts.h"
#include "engine/net/http.h"
#include "engine/render/pixels.h"
#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "game/content/promotions/promo_caching.h"
#include "game/content/promotions/vaze_also_play.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/library/better_list.h"
#include "game/foundation/library/byte_buffer.h"
#include "game/foundation/library/object_pool.h"
#include "game/foundation/rewards/rewards.h"
#include "game/foundation/rewards/spin_wheel.h"
#include "game/foundation/scenes/back_button.h"
#include "game/persistence/saved.h"
#include "tests/support/frames.h"

using namespace engine;

namespace {

TEST(BetterList, ShuffleLeavesNothingInItsPlace) {
  // Begins at two, because a single entry has nowhere else to go. Each entry holds its own index,
  // so an equal pair afterwards is one that did not move.
  for (int size = 2; size < 6; ++size) {
    std::vector<int> list(static_cast<std::size_t>(size));
    for (int i = 0; i < size; ++i) list[static_cast<std::size_t>(i)] = i;
    BetterList::Shuffle(list);
    for (int i = 0; i < size; ++i) EXPECT_NE(list[static_cast<std::size_t>(i)], i);
  }
}

TEST(BetterList, FindsActiveObjectsAndFlags) {
  Object* home = Object::Make("Home");
  Object* tile = Object::Make("Tile", home);
  Object::Make("Tile", home)->SetActive(false);
  // This tile is active itself but lies under an inactive parent, so it must not be found, just
  // like the switched-off one.
  Object::Make("Tile", Object::Make("Hidden", nullptr, false));
  EXPECT_EQ(BetterList::FindGameObjectOfName("Tile"), std::vector{tile});
  // The result follows the order of the enum and not the order in which the flags were combined.
  EXPECT_EQ(BetterList::GetFlags(ItemCanvas::Top | ItemCanvas::Dress),
            (std::vector{ItemCanvas::Dress, ItemCanvas::Top}));
}

TEST(ByteBuffer, ClosesTheGapOfWhatIsRemoved) {
  // Added before Initialize, which drops it: the check below expects it to be gone.
  ByteBuffer::AddBytes("early", {1});
  ByteBuffer::Initialize(1);
  for (std::uint8_t n : {1, 2, 3}) ByteBuffer::AddBytes(std::to_string(n), Bytes(300'000, n));
  // Taking out the first block moves the two behind it, so their recorded positions have to move
  // as well. The large fourth block then tests that they also survive the room it needs.
  ByteBuffer::RemoveBytes("1");
  ByteBuffer::AddBytes("4", Bytes(30'000'000, 4));
  EXPECT_FALSE(ByteBuffer::HasBytes("early"));
  EXPECT_FALSE(ByteBuffer::HasBytes("1"));
  for (std::uint8_t n : {2, 3}) EXPECT_EQ(ByteBuffer::GetBytes(std::to_string(n), false), Bytes(300'000, n));
  EXPECT_EQ(ByteBuffer::GetBytes("4", false).back(), 4);
  EXPECT_TRUE(ByteBuffer::GetBytes("/no/such/file", true).empty());
}

TEST(ObjectPool, UsesAgainWhatLiesOnTop) {
  auto* pool = Object::Make("Pool")->Add<QorvPlugin::GameObjectPool>();
  pool->prefab = Object::Make("Marker");
  Object* first = pool->GetObject();
  pool->ReturnObject(first);
  // Returning an object twice must count once; otherwise two users would share it.
  pool->ReturnObject(first);
  EXPECT_EQ(pool->GetObject(), first);
  EXPECT_NE(pool->GetObject(), first) << "given back twice, it must not be handed out twice";
}

TEST(Rewards, ChanceGoesThroughThemFromTheRarest) {
  using Qorv::Reward::ChooseWeighted;
  std::vector<Qorv::Reward::RewardData> rewards{{0, 0, 1, 0.5f}, {0, 0, 1, 0.2f}, {0, 0, 1, 0.3f}};
  struct Case {
    float chance;
    int chosen;
  };
  // The shares are added up from the smallest: index 1 covers up to 0.2, index 2 up to 0.5, index
  // 0 the rest. So 0.4 falls to index 2, and 1 still has an owner.
  for (auto [chance, chosen] : {Case{0, 1}, {0.1f, 1}, {0.4f, 2}, {0.9f, 0}, {1, 0}})
    EXPECT_EQ(ChooseWeighted(rewards, chance), chosen) << chance;
  // Without rewards the answer is 0 too, so a result of 0 does not prove that there is a reward.
  EXPECT_EQ(ChooseWeighted({}, 0.5f), 0);
}

TEST(Rewards, UnlockerKnowsTheFeatureBesideIt) {
  Object* wheel = Object::Make("Wheel");
  auto* unlocker = wheel->Add<Qorv::Reward::RewardUnlocker>();
  // The key comes from a feature on the same object, so it stays empty until the controller is
  // added.
  EXPECT_EQ(unlocker->LastUnlockKey(), "");
  wheel->Add<Qorv::SpinWheel::SpinWheelController>();
  EXPECT_EQ(unlocker->LastUnlockKey(), "SpinWheel_last_unlock");
}

TEST(SpinWheel, TurnsAtLeastTwiceToItsSector) {
  using Qorv::SpinWheel::DegreesToSpin;
  EXPECT_EQ(DegreesToSpin(0, 8, 3, false), 1080);
  // Eight sectors are 45 degrees each. Sector 2 lies 90 ahead, so 3 turns become 1080 + 90; sector
  // 6 would be 270 ahead and is reached by going 90 less, at 990.
  EXPECT_EQ(DegreesToSpin(2, 8, 3, false), 1170);
  EXPECT_EQ(DegreesToSpin(6, 8, 3, false), 990);
  EXPECT_EQ(DegreesToSpin(0, 8, 3, true), 1080);
}

TEST(SpinWheel, StopsAtWhatItPays) {
  Playtest game;
  Object* canvas = Object::Make("Canvas");
  canvas->Add<Canvas>();
  Layouts::Make("spin-wheel", canvas);
  auto* wheel = Object::FindAny<Qorv::SpinWheel::SpinWheelController>();
  Qorv::Reward::RewardCollectionSO rewards;
  rewards.Init(Resources::Text("Spin_Wheel_Reward_Data").value());
  wheel->CreateWheelWithData(rewards);
  // Built twice on purpose: the second build has to clear away the dividers of the first.
  wheel->CreateWheelWithData(rewards);
  EXPECT_EQ(wheel->dividerParent->Children().size(), rewards.rewards.size()) << "none of the first are left";
  // Replaces the choice of the reward, so that sector 3 is certain to win.
  wheel->rewardBrain = [](auto&) { return 3; };
  int won = 0;
  wheel->OnRewardSelectedEvent.Add([&](const std::string&, const auto& reward) { won = reward.count; });
  wheel->Collect();
  game.Wait(1);
  EXPECT_EQ(wheel->spinWheel->LocalRotation().z, 0) << "it is locked";
  wheel->Unlock();
  wheel->Collect();
  // One frame of three seconds must not carry the wheel past its target or skip the payment.
  game.Frame(3);  // a long frame on a slow device
  game.Wait(15);
  EXPECT_EQ(won, rewards.rewards[3].count);
  // Three full turns and three sectors of 45 degrees make 1215; the angle is kept whole and not
  // reduced to one turn.
  EXPECT_NEAR(wheel->spinWheel->LocalRotation().z, 3 * 360 + 3 * 45, 0.1);
  wheel->Unlock();
  EXPECT_EQ(wheel->spinWheel->LocalRotation().z, 0);
  EXPECT_EQ(game.Errors(), "");
}

TEST(BackKey, GoesToTheTopmostScreenThatTakesIt) {
  struct Screen : Component {};
  std::string taken;
  auto open = [&](const char* name, bool takes = true) {
    Scenes::Define(name, [&taken, name, takes] {
      // The comma expression notes the name and then yields true, meaning that the key was used. A
      // screen that returns false lets the key go on to the next.
      BackButtonScript::Answer(BackOrder::Screen, Object::Make(name)->Add<Screen>(),
                               [&taken, name, takes] { return takes && (taken += name, true); });
    });
    Scenes::Load(name, Scenes::Open().empty() ? LoadMode::Single : LoadMode::Additive);
    RunFor(0.1);
  };
  auto close = [](const char* name) {
    Scenes::Unload(name);
    RunFor(0.1);
  };
  auto press = [&](bool key = true) {
    taken.clear();
    BackButtonScript::backButtonPressed(key);
    return taken;
  };
  open("home");
  open("store");
  open("gifts");
  EXPECT_EQ(press(), "gifts") << "opened from the store";
  // Closing and reopening puts the store above the gifts, so the order of opening decides and not
  // the order in which the scenes were defined.
  close("store");
  open("store");
  EXPECT_EQ(press(), "store") << "opened from the gifts";
  open("toast", false);
  EXPECT_EQ(press(), "store");
  auto* notice = Object::Make("notice")->Add<Screen>();
  BackButtonScript::Answer(BackOrder::InfoPopup, notice, [&] { return taken += "notice", true; });
  EXPECT_EQ(press(), "notice") << "it belongs to the lowest scene, and lies over all";
  // Once the object is destroyed its answer no longer counts, and the key returns to the screens.
  notice->GetObject()->DestroyNow();
  for (const char* name : {"toast", "store", "gifts"}) close(name);

  // These two values together start the first-time flow. Home then ignores the key but still obeys
  // a button on the screen, while the Intro scene opened below takes the key even so.
  Tunables::CurrentFTUEFlow = 2;
  Saved::FTUE = MyGame::FTUEStates::WelcomeScreen;
  EXPECT_EQ(press(), "") << "the first-time flow blocks the key ...";
  EXPECT_EQ(press(false), "home") << "... but no button on the screen";
  open("Intro");
  EXPECT_EQ(press(), "Intro");
}

TEST(BackKey, AScreenPassesItOnToWhatLiesOverIt) {
  struct Screen : Component {};
  bool isNoticeShown = true;
  std::string taken;
  auto* home = Object::Make("home")->Add<Screen>();
  BackButtonScript::Answer(BackOrder::Screen, home, [&] {
    // First offers the press to whatever lies above and leaves only if nothing took it, so the
    // first press writes "notice " and the second "leave ".
    return BackButtonScript::CloseTopmost(BackOrder::SignIn) || (taken += "leave ", true);
  });
  auto close = [&] { return isNoticeShown = false, taken += "notice ", true; };
  // The last function tells whether the notice is showing; once it says false, home is no longer
  // covered and the notice gets no more presses.
  BackButtonScript::Answer(BackOrder::UpdateNotice, home, close, [&] { return isNoticeShown; });
  EXPECT_TRUE(BackButtonScript::IsCovered(*home));
  BackButtonScript::backButtonPressed(true);
  EXPECT_FALSE(BackButtonScript::IsCovered(*home));
  BackButtonScript::backButtonPressed(true);
  EXPECT_EQ(taken, "notice leave ");
  home->GetObject()->DestroyNow();
}

TEST(PromoCaching, FetchesEachPictureOnce) {
  Http::useNetwork = false;
  int requests = 0;
  Http::Fake("https://example.org/*", [&](const HttpRequest& request) {
    ++requests;
    if (request.address.ends_with("broken")) return HttpAnswer{.body = "no picture"};
    auto picture = Pixels::Blank(4, 4).EncodePng();
    return HttpAnswer{.body = std::string(picture.begin(), picture.end())};
  });
  Saved::EndScreenAlsoPlay =
      R"({"1":{"image_url":"https://example.org/1","click_url":""},"2":{"image_url":"https://example.org/broken"}})";
  auto run = [] {
    Object* object = Object::Make("Promotions");
    auto* cache = object->Add<PromoCaching>();
    cache->LoadAllPromotionData();
    // A second call while the first is still loading must not ask again: two pictures make two
    // requests.
    cache->LoadAllPromotionData();
    RunFor(2);
    object->DestroyNow();
  };
  run();
  EXPECT_EQ(requests, 2);
  EXPECT_TRUE(Files::Exists(PromoCaching::PictureFile(1)));
  EXPECT_FALSE(Files::Exists(PromoCaching::PictureFile(2)));
  // The first picture is now on disk, while the broken one was never stored, so this run adds a
  // single request: 2 + 1 = 3.
  run();
  EXPECT_EQ(requests, 3) << "only what is still missing";
}

TEST(Promotion, ATinyPictureIsFetchedAgain) {
  struct Screen : Component {};
  int width = 8, requests = 0;
  Http::Fake("https://example.org/*", [&](const HttpRequest&) {
    ++requests;
    auto picture = Pixels::Blank(width, 20).EncodePng();
    return HttpAnswer{.body = std::string(picture.begin(), picture.end())};
  });
  auto load = [] {
    VazeAlsoPlay game;
    // The click address is a number here, not a text, and the entry must still load.
    game.Populate(ParseJson(R"({"campaign": "veil", "image_url": "https://example.org/a", "click_url": 3})"),
                  "1", true);
    auto* screen = Object::Make("Screen")->Add<Screen>();
    screen->StartRoutine(game.Load());
    RunFor(1);
    // The routine works on the local game object, so the screen running it has to go before that
    // object does.
    screen->GetObject()->DestroyNow();
    return game.IsLoaded() ? game.GetSprite()->width : 0;
  };
  EXPECT_EQ(load(), 8);
  // The stored picture is 8 wide and counts as tiny, so the second load asks again and gets 20.
  // That one is kept, and the third load needs no request, which leaves the count at 2.
  width = 20;
  EXPECT_EQ(load(), 20);
  EXPECT_EQ(load(), 20);
  EXPECT_EQ(requests, 2);
}

}  // namespace
