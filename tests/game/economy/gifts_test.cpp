/*
 * Tests the free gifts, the reward streak, the daily tile and the gift of an update by playing
 * them. Most tests start with ComeHome, open a gift by its tile or button, take it by a tap or a
 * video, and compare Gained with the sum so far. StayAway moves the clock past a countdown, so
 * later amounts build on earlier ones and the order of the steps matters.
 */
#include "engine/layout/layouts.h"
#include "game/economy/gifts/reward_interface.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "tests/game/economy/player.h"

using namespace engine;
using Amounts = Payout::Amounts;

TEST(FreeGift, ComesByTimeOrOnceByAVideoAndEachCanBeDoubledOnce) {
  Playtest game;
  ComeHome(game);
  EXPECT_TRUE(game.IsShown("Gift/Ready"));
  journey::TapTile(game, "tile_gift");
  game.Wait(0.6);
  Open(game, "VipBox");
  journey::WatchTheVideo(game);
  game.Wait(0.8);
  Watch(game, "DoubleDiamonds");
  // The offer goes once it is used, so a box cannot be doubled twice.
  EXPECT_FALSE(game.IsShown("DoubleDiamonds"));
  EXPECT_EQ(Gained(), (Amounts{0, 3}));
  Open(game, "Choices/Thanks");
  EXPECT_FALSE(game.IsShown("CoinBox")) << "one box at a time";
  EXPECT_TRUE(game.TextOf("Countdown/Time").starts_with("00:0"));

  // The video ends the wait at once. The box then gives 150 coins and its doubling 300 more, which
  // makes the 450 that the purse shows on top of the first grant.
  Watch(game, "CollectNow");
  EXPECT_EQ(game.TextOf("CoinBox/Amount/Number"), "150");
  Open(game, "CoinBox");
  Watch(game, "DoubleCoins");
  game.Wait(3);
  EXPECT_EQ(game.TextOf("Purse/Total"), "18450");
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("CollectNow"));

  // 0.12 hours are 432 seconds, enough to outlast the countdown. The box taken after it brings
  // back the offer to skip the wait, which had been used up.
  StayAway(game, 0.12);
  EXPECT_EQ(game.TextOf("CoinBox/Amount/Number"), "200");
  Watch(game, "VipBox");
  EXPECT_EQ(Gained(), (Amounts{450, 4})) << "a new box is no double of the last";
  game.PressBack();
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("CollectNow"));

  Open(game, "Top/Store");
  game.PressBack();
  game.Wait(0.5);
  EXPECT_TRUE(Scenes::IsOpen("Rewards") && !Scenes::IsOpen("Store"));
  EXPECT_FALSE(Scenes::IsOpen("DailyReward")) << "it waits for the home screen";
}

TEST(FreeGift, HasAnAmountWhateverBecameOfItsList) {
  // A step past the end takes the last amount, one below zero the first, and an empty list gives
  // the third argument.
  EXPECT_EQ(GiftAmount({5, 6}, 4, 1), 6);
  EXPECT_EQ(GiftAmount({5, 6}, -1, 1), 5);
  EXPECT_EQ(GiftAmount({}, 0, 1), 1);
}

TEST(FreeGift, CountsDownOnItsButtonsAndIsSkippedAmongTheMiniGames) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Gift");
  Open(game, "CoinBox");
  for (int presses = 0; presses < 2; ++presses) game.PressBack();
  Layouts::Make("economy/gift-patch", &game.Find("Home"));
  game.Wait(1);
  EXPECT_TRUE(game.TextOf("Gift/Wait").starts_with("00:0"));
  // The patch and the home screen's button share one countdown, so skipping it on the patch makes
  // both ready.
  Watch(game, "GiftPatch/Skip");
  EXPECT_TRUE(game.IsShown("GiftPatch/Play"));
  EXPECT_TRUE(game.IsShown("Gift/Ready"));
  EXPECT_FALSE(game.IsShown("Gift/Wait"));
}

TEST(FreeGift, ABoxWithItsOwnAmountOnlyShowsIt) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Gift");
  game.Find("Offer").Find("PresetBoxes")->SetActive(true);
  game.Wait(0.1);
  Open(game, "PresetBoxes/Preset");
  EXPECT_EQ(game.TextOf("DoubleCoins/More"), "140");
  Watch(game, "DoubleCoins");
  // Neither the box nor the video may change the balance here, although the panel speaks of 140.
  EXPECT_EQ(Gained(), Amounts());
}

TEST(RewardStreak, PaysItsStepsInOrderPausesAndBeginsAgain) {
  Playtest game;
  ComeHome(game);
  journey::TapTile(game, "tile_reward_streak");
  game.Wait(0.6);
  // One round is five videos, worth 3500 coins and 6 diamonds together, and ends in a pause of ten
  // minutes.
  const auto playAll = [&] {
    for (int step = 0; step < 5; ++step) {
      Watch(game, "Step/Claim");
      if (step == 4)
        EXPECT_EQ(game.TextOf("CurrencyRewardPanel/Text"), "Your streak paid 3 diamonds and 2000 coins!");
      Open(game, "CurrencyRewardPanel/Ok");
    }
    EXPECT_FALSE(game.IsShown("Step/Claim"));
    EXPECT_TRUE(game.TextOf("Countdown/Time").starts_with("00:09:"));
  };
  playAll();
  EXPECT_EQ(Gained(), (Amounts{3500, 6}));
  EXPECT_EQ(Tunables::StoreWatchVideoRewardCoin, 1000) << "the store's videos pay what they did";
  // 0.17 hours are 612 seconds, just past the pause of 600. Two rounds make 7000 coins and 12
  // diamonds, and the first step after the skipped pause adds 500 coins.
  StayAway(game, 0.17);
  game.Wait(1);
  playAll();
  Watch(game, "Pause/Skip");
  EXPECT_FALSE(game.IsShown("Pause"));
  Watch(game, "Step/Claim");
  EXPECT_EQ(Gained(), (Amounts{7500, 12}));
}

TEST(DailyTile, OpensTheReward) {
  Playtest game;
  ComeHome(game);
  journey::TapTile(game, "tile_daily");
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("Offer/Collect"));
}

TEST(UpdateGift, OfMoreDiamondsThanIconsEndsAllTheSame) {
  Playtest game;
  ComeHome(game);
  const int before = Saved::DiamondBalance;
  // The gift takes its size from this field, which Gained also subtracts, so the test compares the
  // balance itself.
  Saved::InGameDiamond = 250;
  LevelLoader::LoadLevelAdditive("PopUp", "NewDiamondUpdate");
  game.Wait(0.6);
  // The back key must not close the popup, since the gift is still to be claimed.
  game.PressBack();
  Open(game, "NewDiamondUpdate/Claim");
  // The popup closes by itself when the flight is over. It must not wait for 250 icons to land,
  // yet the whole 250 has to be paid.
  game.WaitFor([] { return !Scenes::IsOpen("PopUp"); }, 15);
  EXPECT_EQ(Saved::DiamondBalance, before + 250);
}
