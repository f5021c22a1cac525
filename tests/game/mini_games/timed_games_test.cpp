// The wheel and the scratch card, by touch.
#include "engine/files/places.h"
#include "engine/time/clock.h"
#include "game/foundation/constants/tunables.h"
#include "game/mini_games/scratch_card/prize_table.h"
#include "game/mini_games/timers/timed_game.h"
#include "tests/game/mini_games/player.h"

using namespace engine;
using Amounts = Payout::Amounts;

namespace {

// What differs between the two games: the slot in the hub, the tile at home, the scene and the
// setting for the wait. `play` plays one round and returns the prize on show, still unclaimed.
struct Game {
  std::string key, tile, scene, intervalKey;
  Amounts (*play)(Playtest&);
};
// Names the scene in failure messages; GoogleTest would otherwise print the raw bytes.
void PrintTo(const Game& game, std::ostream* out) { *out << game.scene; }

Amounts Sum(Amounts a, Amounts b) { return {a.coins + b.coins, a.diamonds + b.diamonds}; }

class TimedGames : public testing::TestWithParam<Game> {
 protected:
  void OpenFromHome(Playtest& game) {
    journey::TapTile(game, GetParam().tile);
    game.Wait(0.6);
  }
  // Leaves the prize on the screen so that each test can choose how the round ends. An empty prize
  // fails here, as the sums compared later would prove nothing.
  Amounts WinFromHome(Playtest& game) {
    ComeHome(game);
    OpenFromHome(game);
    const Amounts prize = GetParam().play(game);
    EXPECT_NE(prize, Amounts());
    return prize;
  }
};

INSTANTIATE_TEST_SUITE_P(MiniGames, TimedGames,
                         testing::Values(Game{"spin_wheel", "tile_lucky_spin", "SpinWheel",
                                              "spin_wheel_unlock_interval", Spin},
                                         Game{"scratch_card", "tile_scratch_card", "ScratchCard",
                                              "scratch_unlock_interval", Scratch}),
                         [](const auto& test) { return test.param.scene; });

}  // namespace

TEST_P(TimedGames, PayOnceGiveOneMoreRoundAndLeadHome) {
  Playtest game;
  const Amounts first = WinFromHome(game);
  // The counter still shows the old balance while the prize waits to be claimed.
  EXPECT_EQ(game.TextOf("Coins/Amount"), std::to_string(Saved::InGameCoin)) << "not collected yet";
  // Two taps in a row must pay once. The wait of ten minutes is then already running.
  game.Tap("Reward/Claim");
  game.Tap("Reward/Claim");
  game.Wait(3);
  EXPECT_EQ(Gained(), first);
  EXPECT_TRUE(game.TextOf("Round/Wait/Time").starts_with("00:09:"));

  Watch(game, "Again");
  const Amounts second = GetParam().play(game);
  Watch(game, "Reward/Double");
  game.Wait(3);
  // The second prize was doubled by the video and counts twice: 100 and then 50 coins would make
  // 200. After this extra round no other is offered.
  EXPECT_EQ(Gained(), Sum(first, Sum(second, second)));
  EXPECT_FALSE(game.IsShown("Again"));

  Open(game, "Next");
  EXPECT_FALSE(Scenes::IsOpen(GetParam().scene) || Scenes::IsOpen("MiniGameLevelSelect"));
  EXPECT_EQ(game.TextOf("Coins/Amount"), std::to_string(Saved::CoinBalance));
  EXPECT_EQ(game.Errors(), "");
}

TEST_P(TimedGames, PayALeftRewardAndLockTheirSlotUntilAVideoOrTheClockFreesIt) {
  Playtest game;
  ComeHome(game);
  OpenTheHub(game);
  const std::string slot = GetParam().key;
  Open(game, slot + "/Play");
  const Amounts prize = GetParam().play(game);
  // Leaves without claiming. The prize must be paid and the slot locked all the same.
  game.PressBack();
  game.Wait(0.6);
  EXPECT_EQ(Gained(), prize);
  EXPECT_FALSE(game.IsShown(slot + "/Play"));

  Watch(game, slot + "/Wait/Skip");
  Open(game, slot + "/Play");
  GetParam().play(game);
  // The second way out, by the close button, has to lock the slot as well. This time the clock
  // frees it and not a video.
  Open(game, "Round/Top/Close");
  EXPECT_TRUE(game.IsShown(slot + "/Wait"));
  StayAway(game, 0.2);
  game.Wait(1);
  EXPECT_TRUE(game.IsShown(slot + "/Play"));

  game.PressBack();
  game.Wait(0.6);
  EXPECT_TRUE(Scenes::IsOpen("Store")) << "where the player came from";
  EXPECT_EQ(game.Errors(), "");
}

TEST_P(TimedGames, TheOpenHubFollowsAWaitThatBecomesShorter) {
  Playtest game;
  ComeHome(game);
  OpenTheHub(game);
  const std::string slot = GetParam().key;
  Open(game, slot + "/Play");
  GetParam().play(game);
  game.PressBack();
  game.Wait(1);
  EXPECT_TRUE(game.TextOf(slot + "/Wait/Time").starts_with("00:09:"));
  // Cuts the wait to a minute while it runs. The open hub must work out the remaining time from
  // the new interval and drop from nine minutes to seconds.
  Settings::SetInt(GetParam().intervalKey, 60);
  game.Wait(2.5);
  EXPECT_TRUE(game.TextOf(slot + "/Wait/Time").starts_with("00:00:"));
}

TEST_P(TimedGames, KeepRewardAndLockThroughAKill) {
  const std::string folder = Places::Persistent() + "/player";
  // The earlier run ends with the prize won but not claimed.
  journey::InAnEarlierRun(folder, [this](Playtest& game) { WinFromHome(game); });
  Playtest game;
  // Must come before the start, which then finds the progress of the earlier run in this folder.
  Places::Use(folder);
  journey::StartAgain(game);
  EXPECT_NE(Gained(), Amounts());
  // Up to two popups may come up after the start, in either order, and would cover the tile.
  for (int popups = 0; popups < 2; ++popups) {
    game.Wait(3);
    if (game.IsShown("SignInPopup") || Scenes::IsOpen("DailyReward")) game.PressBack();
  }
  game.Wait(3);
  OpenFromHome(game);
  // The tile of a locked game leads to the hub, where its slot shows the wait.
  EXPECT_FALSE(Scenes::IsOpen(GetParam().scene));
  EXPECT_TRUE(game.IsShown(GetParam().key + "/Wait"));
}

TEST_P(TimedGames, KeepTheirRewardOnTheScreenWhenThereIsNoWait) {
  Playtest game;
  ComeHome(game);
  Settings::SetInt(GetParam().intervalKey, 0);
  OpenFromHome(game);
  const Amounts first = GetParam().play(game);
  // With no wait to show, the reward must still be there after two seconds to be claimed.
  game.Wait(2);
  game.Tap("Reward/Claim");
  game.Wait(3);
  const Amounts second = GetParam().play(game);
  // The second prize counts although nobody has claimed it yet.
  EXPECT_EQ(Gained(), Sum(first, second));
}

TEST_P(TimedGames, TakeRemotePrizesAndOutliveBrokenOnes) {
  Playtest game;
  ComeHome(game);
  // Set before the scene opens. Both games must come to 21 diamonds: the wheel by its count, the
  // card by three times 7. The wheel's second entry lacks an item and must not win.
  Tunables::SpinWheelRewardData =
      R"({"rewards": [{"itemId": 1, "count": 21, "probability": 1}, {"count": 1}]})";
  ScratchCardVariables::ScratchCardRewardData =
      R"({"scratchdata": {"items": {"1": {"name": "Diamonds", "value": 7}}}})";
  OpenFromHome(game);
  EXPECT_EQ(GetParam().play(game), (Amounts{0, 21}));
  game.PressBack();
  game.Wait(0.6);

  // Neither game can use this text: the wheel doesn't know the item and the card misses its own
  // section. They must still offer prizes.
  Tunables::SpinWheelRewardData = ScratchCardVariables::ScratchCardRewardData =
      R"({"rewards": [{"itemId": 9}]})";
  // Time away ends the lock from the first round, but may bring up the daily reward.
  StayAway(game, 0.2);
  if (Scenes::IsOpen("DailyReward")) game.PressBack();
  game.Wait(3);
  OpenFromHome(game);
  EXPECT_NE(GetParam().play(game), Amounts());
}

TEST(TimedGame, IsLockedInWhateverYearTheDeviceBelievesToBe) {
  Playtest game;
  const TimedGame& wheel = TimedGame::spinWheel;
  wheel.SetState(TimedGame::State::Next);
  // A moment before 1970 gives a negative time, which must count as a start like any other.
  for (const char* time : {"1969-12-31T17:00Z", "2026-05-01T10:00Z", "2130-05-01T10:00Z"}) {
    const auto moment = DateTime::Parse(time)->SinceEpoch();
    WallClock::Set(std::chrono::duration_cast<std::chrono::microseconds>(moment).count());
    wheel.SetUnlockTimeWithOffset(0);
    EXPECT_TRUE(wheel.IsLocked()) << time;
    // The offset moves the start into the past, so a full interval means that the wait has just
    // ended.
    wheel.SetUnlockTimeWithOffset(wheel.Interval());
    EXPECT_FALSE(wheel.IsLocked()) << time;
  }
  EXPECT_EQ(game.Errors(), "");
}
