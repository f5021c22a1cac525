/*
 * Tests the daily reward at two levels: the chain of reward sets alone, and the popup as a player
 * meets it. The chain tests build a collection from JSON and pass their own times to Check and
 * Claim, so they need no running game. The popup tests bring a new player to the home screen with
 * ComeHome, move the device's clock with StayAway and compare Gained with what should have been
 * paid. Whatever has to be in place at the start, such as a time feed or a stored file, is set
 * before ComeHome. The gift boxes at the end have a scene of their own.
 */
#include "engine/core/json.h"
#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "game/economy/daily/daily_rewards_manager.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/clock/server_time_manager.h"
#include "game/foundation/scenes/level_loader.h"
#include "tests/game/economy/player.h"
#include "tests/support/kills.h"
#include "tests/support/web_server.h"

using namespace engine;
using namespace Qorv::DailyRewards;
using Amounts = Payout::Amounts;

namespace {

// The chain counts in milliseconds, while RewardIntervalTime is given in hours.
constexpr std::int64_t kHour = 3'600'000;

// The two sets name each other as next, so the chain never ends.
RewardCollection TwoDays() {
  return FromJson<RewardCollection>(R"({"StartSetKey": "a", "RewardIntervalTime": 24, "RewardSets": [
      {"Key": "a", "NextKey": "b", "Status": 1}, {"Key": "b", "NextKey": "a"}]})");
}

bool IsPopupOpen() { return Scenes::IsOpen("DailyReward"); }

}  // namespace

TEST(DailyChain, MovesOneStepForEachClaimAndRemindsAfterTwoIntervals) {
  RewardCollection chain = TwoDays();
  // The first check starts the reminder's interval: 10 + 24 = 34, which leaves one hour at hour
  // 33.
  EXPECT_TRUE(chain.Check(10 * kHour).isAvailable);
  EXPECT_EQ(chain.Check(33 * kHour).untilReminder, kHour)
      << "never claimed: one interval from the first check";

  chain.Claim("a", 99 * kHour);
  // Set "a" is already claimed, so the chain stays at "b", but the time moves on to hour 100. The
  // claim at hour 90 does not take it back. The next reward is therefore due at 100 + 24 = 124,
  // and the reminder at 100 + 48 = 148.
  chain.Claim("a", 100 * kHour);
  chain.Claim("a", 90 * kHour);  // by a clock that was set back
  EXPECT_EQ(chain.GetCurrentRewardSet()->Key, "b");
  for (auto [hour, isDue] : {std::pair{80, false}, {123, false}, {124, true}, {9000, true}})
    EXPECT_EQ(chain.Check(hour * kHour).isAvailable, isDue) << hour;
  EXPECT_EQ(chain.Check(147 * kHour).untilReminder, kHour);
}

TEST(DailyChain, AClaimByAClockThatWasAYearAheadWaitsNoLongerThanAnother) {
  RewardCollection chain = TwoDays();
  chain.Claim("a", 9000 * kHour);
  // The order of the hours matters. The check at 240 finds the claim far in the future and begins
  // the wait anew from there, so the reward is due at 240 + 24 = 264.
  for (auto [hour, isDue] : {std::pair{240, false}, {263, false}, {264, true}})
    EXPECT_EQ(chain.Check(hour * kHour).isAvailable, isDue) << hour;
}

TEST(DailyChain, TakesARemoteChainOfAnyShape) {
  RewardCollection chain = TwoDays();
  chain.Claim("a", kHour);
  // The player's "b" is not in the new list, and the chain goes on at "y", the set after the
  // start. The player's own claim time wins over the remote 5. After "z" the next key names no
  // set, which leads back to the start "x".
  chain.Merge(FromJson<RewardCollection>(R"({"StartSetKey": "x", "ClaimTimeStamp": 5, "RewardSets": [
      {"Key": "x", "NextKey": "y", "Status": 1}, {"Key": "y", "NextKey": "z"}, {"Key": "z", "NextKey": "?", "Status": 1}]})"));
  EXPECT_EQ(chain.ClaimTimeStamp, kHour);
  for (const char* key : {"y", "z", "x"}) {
    ASSERT_EQ(chain.GetCurrentRewardSet()->Key, key);
    chain.Claim(key, 2 * kHour);
  }
  EXPECT_TRUE(chain.Check(2 * kHour).isAvailable) << "it has no interval";
}

TEST(DailyReward, ComesByItselfForEightDays) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Store");
  game.PressBack();  // the second arrival of the run

  Amounts sum;
  // The eighth day pays what the first did: after seven sets the chain begins again.
  for (const Amounts& day :
       {Amounts{500, 0}, {0, 1}, {800, 0}, {1000, 0}, {0, 2}, {1500, 0}, {2500, 3}, {500, 0}}) {
    game.WaitFor(IsPopupOpen, 11);
    game.Wait(0.6);
    game.Tap("Offer/Collect");
    game.WaitFor([&] { return game.IsShown("Collected/Thanks"); }, 5);
    EXPECT_EQ(game.IsShown("Paid/InCoins"), day.coins > 0);
    EXPECT_EQ(game.IsShown("Paid/InDiamonds"), day.diamonds > 0);
    Open(game, "Collected/Thanks");
    sum = {sum.coins + day.coins, sum.diamonds + day.diamonds};
    ASSERT_EQ(Gained(), sum);

    // Half an hour of the 24 is left, so the tile answers with a countdown instead of the popup.
    // The second absence completes the day, or overshoots it by days after a reward with diamonds,
    // which must not break the chain.
    StayAway(game, 23.5);
    Open(game, "Places/Daily");
    ASSERT_FALSE(IsPopupOpen());
    EXPECT_NE(game.TextOf("MentorLine/Label").find("00:29:"), std::string::npos);
    StayAway(game, day.diamonds > 0 ? 100 : 0.5);
  }
}

TEST(DailyReward, ClosingPaysWhatWasAskedForLastAndUsesTheDayUp) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Daily");
  Open(game, "Flight/Top/Currency/Coins");
  game.PressBack();
  game.Wait(0.5);
  ASSERT_TRUE(game.IsShown("Offer/Collect")) << "the back key has closed only the store";

  // With this fault no video can be shown, so the bonus stays asked for but unwatched. Closing
  // then pays the bonus of 1500 instead of the plain 500.
  Settings::SetText("ads.fault", "show");
  Open(game, "Offer/Bonus");
  Open(game, "Searching/Close");
  game.Tap("Daily/Close");
  // The back key comes while the popup is already closing and must not pay a second time.
  game.PressBack();
  game.Wait(1);
  EXPECT_EQ(Gained(), (Amounts{1500, 0}));
  // The claim now lies 100 hours ahead of the clock, and that does not make a new day.
  StayAway(game, -100);
  Open(game, "Places/Daily");
  EXPECT_FALSE(IsPopupOpen());
}

TEST(DailyReward, ALossOfPowerUsesNoDayUpUnpaid) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Daily");
  // Earlier writes are finished first, so that they do not mix with those of the claim.
  FileWriter::Finish();
  Kills kills;
  game.Tap("Offer/Collect");
  FileWriter::Finish();
  const std::vector<std::string> flushed = Kills::Flushed();
  const auto day = std::ranges::find(flushed, "RewardsCollactionDataNew.bin");
  EXPECT_NE(day, flushed.end());
  // The search ends at the day's file, so PlayerState.bin is found only if it was flushed before.
  // In the opposite order a loss of power between the two could leave the day used up and the
  // money missing.
  EXPECT_NE(std::find(flushed.begin(), day, "PlayerState.bin"), day) << "the money reaches the disk first";
}

TEST(DailyReward, StaysBelowTheMiniGames) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Daily");
  Open(game, "Flight/Top/Currency/Coins");
  game.Drag("Shelves", {0, 700});
  game.Wait(1);
  Open(game, "MoreGames/Games");
  StoreScene::Open("hub");
  game.Wait(0.6);
  game.PressBack();
  game.Wait(0.6);
  // The popup is still open underneath, but the mini games cover it, so a tap must not reach its
  // button.
  EXPECT_THROW(game.Tap("Offer/Collect"), PlayerError);
  game.PressBack();
  game.Wait(0.6);
  EXPECT_FALSE(Scenes::IsOpen("MiniGameLevelSelect"));
  EXPECT_TRUE(IsPopupOpen());
}

TEST(DailyReward, GoesByTheTimeFeedAndOutlivesADamagedFile) {
  Playtest game;
  WebServer feed(
      [](const std::string&) { return WebServer::Answer{R"({"currentDateTime": "1900000000000"})"}; });
  Http::useNetwork = true;
  Settings::SetText("time_feed_address", feed.address);
  const std::string file = Places::Persistent() + "/RewardsCollactionDataNew.bin";
  // The text breaks off in the middle of a set. It is written before the game starts, so that the
  // damaged file is what the game reads.
  SaveOneString(file, R"({"RewardSets": [{"Key": )");
  ComeHome(game);
  EXPECT_TRUE(game.HasLogged("RewardsCollactionDataNew.bin is damaged"));
  Open(game, "Places/Daily");
  Open(game, "Daily/Close");
  EXPECT_EQ(Gained(), (Amounts{500, 0}));

  // The feed keeps giving the same moment, so 48 hours on the device bring no new day. The stored
  // claim has to lie within a minute of the feed's time.
  StayAway(game, 48);
  Open(game, "Places/Daily");
  EXPECT_FALSE(IsPopupOpen()) << "the device's clock wins nothing";
  auto stored = FromJson<RewardCollection>(LoadOneString(file).value());
  EXPECT_EQ(stored.GetCurrentRewardSet()->Key, "rewardSet2");
  EXPECT_NEAR(stored.ClaimTimeStamp, 1.9e12, 60'000);
}

TEST(DailyGiftBoxes, PayOnceMoreForAVideo) {
  Playtest game;
  ComeHome(game);
  LevelLoader::LoadLevelAdditive("DailyGiftBoxes");
  game.Wait(0.6);
  EXPECT_EQ(game.TextOf("Choice/Day"), "For Debug: DAY 1");
  game.Tap("Box1");
  game.WaitFor([&] { return game.IsShown("Opened/Double"); }, 3);
  Watch(game, "Opened/Double");
  game.Wait(3);
  // The number on show and the balance must agree on 1000 once the video has paid.
  EXPECT_EQ(game.TextOf("Entry/Number"), "1000");
  Open(game, "Opened/Close");
  EXPECT_FALSE(Scenes::IsOpen("DailyGiftBoxes"));
  EXPECT_EQ(Gained(), (Amounts{1000, 0}));
}
