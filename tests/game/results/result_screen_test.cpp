// The result screen by touch. The level before it is cut short here; main_road_test.cpp plays it.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/levels/level_choice.h"
#include "game/persistence/saved.h"
#include "game/results/screen/score_handler.h"
#include "platform/gallery/gallery.h"
#include "platform/remote_config/file_remote_config.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"

using namespace engine;
using Amounts = Payout::Amounts;

namespace {

// What the first run leaves a new player with. Won subtracts it, so a change to the starting gifts
// has to be made here as well.
constexpr Amounts kFirstBalance{18000, 12};

// Holds only if nothing but the claim has moved the balance since the first run.
Amounts Won() {
  return {Saved::CoinBalance - kFirstBalance.coins, Saved::DiamondBalance - kFirstBalance.diamonds};
}

// A new player hands in a look, and waits until the claim can be tapped.
Amounts Finish(Playtest& game, float score, int position = 0, GameMode mode = GameMode::SinglePlayer) {
  CurrentLevel::mode = mode;
  LevelChoice::Choose(position);
  GameDatas::myCurrentScore = score;
  // Positions count from zero and levels played from one, so position 2 means three levels played,
  // which is a milestone.
  if (mode == GameMode::SinglePlayer) Saved::LevelsPlayed = position + 1;
  LevelLoader::LoadLevel("ScoreScene", "MainMenu");
  game.Wait(0.1);
  game.WaitFor([&] { return !game.IsShown("Skip"); });
  // The total is read before any claim and without the button's multiplier; the tests multiply it
  // themselves.
  return ScoreHandlerScript::instance->Reward().Total();
}

// The wait lets the payout run to its end, so that balances and buttons can be read right after
// the call.
void Claim(Playtest& game) {
  game.Tap("Take");
  game.Wait(2.5);
}

// Each test begins after a finished first run, and must end without a logged error, whatever else
// it checks.
class Result : public testing::Test {
 protected:
  Result() { journey::PlayFirstRun(game); }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  Playtest game;
};

}  // namespace

TEST_F(Result, PaysWhatItsButtonSaysOnceAndOnlyThenLetsThePlayerGo) {
  // Multipliers come in a fixed round that begins 2, 2, 3. A count of 2 puts the next look on the
  // third of them, so the button shows three times the reward.
  RunState::RewardDoubleSequenceCount = 2;
  const Amounts plain = Finish(game, 87);
  ASSERT_GT(plain.diamonds, 0);
  game.Wait(1);
  // 87 is 8.7 tenths, which rounds to nine stars.
  EXPECT_EQ(game.TextOf("Seal"), "9");
  EXPECT_EQ(game.TextOf("Take/Content/Coins"), std::to_string(3 * plain.coins));
  EXPECT_EQ(game.TextOf("InAll/Coins"), std::to_string(plain.coins));
  // Back must do nothing while the reward is unclaimed; after the claim, the same key leads to the
  // level list.
  game.PressBack();
  game.Wait(0.2);
  ASSERT_TRUE(journey::IsAt("ScoreScene"));

  // Four ways to claim in a row, two of them through other doors than the button. Only the first
  // may pay, or the balance would exceed three times the reward.
  game.Tap("Take");
  game.Tap("Take");
  game.Tap("TakeAndClose");
  ScoreHandlerScript::instance->ClaimFromSettings();
  game.Wait(3);
  EXPECT_EQ(Won(), (Amounts{3 * plain.coins, 3 * plain.diamonds}));
  EXPECT_EQ(game.TextOf("CoinWell"), std::to_string(3 * plain.coins));
  EXPECT_EQ(Saved::PendingReward, 0);

  game.PressBack();
  game.WaitFor([] { return journey::IsAt("OfflineEventsLists"); }, 1);
}

// Leaving by way of the settings claims on the player's behalf, but without the multiplier that
// the button offers. Nothing may stay pending, or the next start would pay it again.
TEST_F(Result, PaysThePlainRewardToWhoLeavesThroughTheSettings) {
  const Amounts plain = Finish(game, 87);
  game.Tap("Header/Settings");
  game.Wait(0.5);
  game.Tap("Pair/Home");
  game.WaitFor([] { return journey::IsAt("MainMenu"); }, 2);
  EXPECT_EQ(Won(), plain);
  EXPECT_EQ(Saved::PendingDiamonds, 0);
}

TEST_F(Result, AVideoMultipliesOnceHoweverOftenItWasAskedFor) {
  // A score of 60 lies below 75, where the bonus begins, so base and total are the same and the
  // second sum is left out.
  const Amounts plain = Finish(game, 60);
  EXPECT_FALSE(game.IsShown("InAll")) << "without a bonus it repeats the reward";
  // Both requests come before the single video has been watched, so its end must multiply once:
  // twice the plain coins, not four times.
  ScoreHandlerScript::instance->doubleCoins();
  ScoreHandlerScript::instance->doubleCoins();
  journey::WatchTheVideo(game);
  game.Wait(2);
  EXPECT_EQ(Won().coins, 2 * plain.coins);
  EXPECT_TRUE(game.IsShown("Navigation/Next"));
}

TEST_F(Result, ASurpriseTakesThePlaceOfTheMultiplier) {
  // The reference leads to the table the game itself reads, so changing the list here decides what
  // the next result offers.
  auto& table = Qorv::EndScreenSurpriseRewardManager::EndScreenSurpriseRewardCollectionData();
  table.ModeWiseSurpriseRewardList = {{GameMode::SinglePlayer, 1}, {GameMode::SinglePlayer, 0}};
  Finish(game, 50);
  game.Wait(1);
  EXPECT_EQ(game.TextOf("Factor"), "Special reward");
  Claim(game);
  // A score of 50 is five stars, so the fifth row of the surprise table is what must be paid, in
  // place of the level's reward times a factor.
  EXPECT_EQ(Won(), WinningBounty(table.EndScreenSurpriseReward, 5));
  EXPECT_EQ(Saved::PendingReward, 0);
}

// Next moves the position on before it finds that there is no network, so Replay cannot simply
// play the current position: it has to go back to the level of this result.
TEST_F(Result, ReplayAfterANextThatFailedPlaysTheSameLevel) {
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(174);
  Finish(game, 70, 4, GameMode::Multiplayer);
  const int played = GameDatas::MultiPlayerEventID;
  Claim(game);
  Saved::FastTrackToggle = 0;
  Device::Facts().network = Reachability::None;
  // The second attempt shows that the step does not add up: it is 5 both times, never 6.
  for (int attempt = 0; attempt < 2; ++attempt) {
    game.Tap("Navigation/Next");
    game.Wait(0.5);
    EXPECT_EQ(CurrentLevel::position, 5);
    game.PressBack();
    game.Wait(0.5);
  }
  Device::Facts().network = Reachability::LocalNetwork;
  game.Tap("Navigation/Replay");
  EXPECT_EQ(CurrentLevel::position, 4);
  // The position alone would not do, since the duel's event must be the same one too.
  EXPECT_EQ(GameDatas::MultiPlayerEventID, played);
}

TEST_F(Result, AnUnlockThatNothingAnnouncesIsNoDeadEnd) {
  // With both switches off, neither the fast track nor a popup tells of the unlock. The third
  // level still opens two duels, and Next must simply go on to position 3.
  Saved::FastTrackToggle = Saved::EndScreenMPUnlockToggle = 0;
  Finish(game, 70, 2);
  Claim(game);
  EXPECT_EQ(MultiplayerUnlockConfiguration::UnlockedMPLevels(), 2);
  game.Tap("Navigation/Next");
  EXPECT_EQ(CurrentLevel::position, 3);
}

TEST_F(Result, NextAtAMilestoneLeadsToTheFirstDuelThatWasNotPlayed) {
  // Two duels are played, at positions 0 and 1, so the fifth diary level's Next has to open
  // position 2.
  Saved::MultiPlayerLevelsPlayed = 2;
  Finish(game, 70, 4);
  Claim(game);
  game.Tap("Navigation/Next");
  EXPECT_EQ(CurrentLevel::mode, GameMode::Multiplayer);
  EXPECT_EQ(CurrentLevel::position, 2);
}

TEST_F(Result, TheMilestoneLeadsToTheVersusLevelsOnlyAfterTheClaim) {
  Finish(game, 70, 2);
  // Waiting well beyond the opening proves that the button is held back by the unclaimed reward
  // and not by an animation.
  game.Wait(3);
  EXPECT_FALSE(game.IsShown("PlayNow"));
  Claim(game);
  game.Tap("PlayNow");
  game.WaitFor([] { return journey::IsAt("OnlineEventsLists"); }, 1);
}

// The popup interrupts Next without cancelling it: closing it by Back takes up the step that was
// waiting, to position 3 of the diary.
TEST_F(Result, WithoutTheFastTrackAPopupTellsOfTheUnlockAndNextGoesOnBehindIt) {
  Saved::FastTrackToggle = 0;
  Saved::EndScreenMPUnlockType = 1;
  Finish(game, 70, 2);
  Claim(game);
  game.Tap("Navigation/Next");
  game.Wait(0.5);
  ASSERT_TRUE(Scenes::IsOpen("PopUp"));
  game.PressBack();
  game.Wait(0.5);
  EXPECT_EQ(CurrentLevel::mode, GameMode::SinglePlayer);
  EXPECT_EQ(CurrentLevel::position, 3);
}

// The same popup as in the test before, but its own button replaces the waiting step and opens the
// list of duels.
TEST_F(Result, TheCongratulationLeadsToTheVersusLevels) {
  Saved::FastTrackToggle = 0;
  Saved::EndScreenMPUnlockType = 1;
  Finish(game, 70, 2);
  Claim(game);
  game.Tap("Navigation/Next");
  game.Wait(0.8);
  game.Tap("Congratulation/News/Play");
  game.WaitFor([] { return journey::IsAt("OnlineEventsLists"); }, 1);
}

TEST_F(Result, AsksForFeedbackEveryFewLevelsOrOnceADay) {
  Finish(game, 70);
  Claim(game);
  Saved::FeedbackLevel = 2;
  // Calls one prompt four times and notes x when the form opened, - when it did not. An open form
  // is closed before the next call, or it would still be seen then.
  auto asks = [&](void (ScoreHandlerScript::*prompt)()) {
    std::string times;
    for (int level = 0; level < 4; ++level) {
      std::invoke(prompt, *ScoreHandlerScript::instance);
      game.Wait(0.6);
      times += game.IsShown("FeedBack") ? 'x' : '-';
      if (times.back() == 'x') game.Tap("FeedBack/Later");
      game.Wait(0.6);
    }
    return times;
  };
  // With a feedback level of 2 every second call asks.
  EXPECT_EQ(asks(&ScoreHandlerScript::openFeedBackAfterLevels), "-x-x");
  // The daily prompt may open once only, so the fourth call stays silent where the other prompt
  // would have asked.
  EXPECT_EQ(asks(&ScoreHandlerScript::ShowFeedbackPopup), "-x--");
  EXPECT_EQ(CurrentLevel::position, 0) << "the form is not one of Next's popups";
}

TEST_F(Result, AsksAboutNotificationsOnceAndThenGoesOn) {
  RunState::LevelsPlayedPerSession = 4;
  Finish(game, 70, 3);
  Claim(game);
  game.Tap("Navigation/Next");
  game.Wait(0.5);
  ASSERT_TRUE(game.IsShown("PNSAllowPopup"));
  // The position must not move while the question is open, since Next waits for the answer. Back
  // counts as an answer too, and the level moves on from 3 to 4.
  EXPECT_EQ(CurrentLevel::position, 3);
  game.PressBack();
  game.Wait(0.5);
  EXPECT_EQ(CurrentLevel::position, 4);
}

TEST_F(Result, GoesOnWhenTheSystemHasItsAnswerAboutNotifications) {
  const std::string permission = "permission.android.permission.POST_NOTIFICATIONS";
  // The permission starts as 2 and must be 1 once the system's sheet is allowed.
  Settings::SetInt(permission, 2);
  RunState::LevelsPlayedPerSession = 4;
  Finish(game, 70, 3);
  Claim(game);
  game.Tap("Navigation/Next");
  game.Wait(0.5);
  game.Tap("PNSAllowPopup/Allow");
  game.Wait(0.5);
  // Allow in the game's own popup merely brings up the system's sheet. Going on now would start
  // the level beneath it, so the position must still be 3.
  EXPECT_EQ(CurrentLevel::position, 3);
  game.Tap("Sheet/Allow");
  game.Wait(1);
  EXPECT_EQ(Settings::GetInt(permission), 1);
  EXPECT_TRUE(Saved::DontShowPNS);
  EXPECT_EQ(CurrentLevel::position, 4);
}

TEST_F(Result, AsksForARatingUntilItIsGivenAndThenGoesOn) {
  Device::Facts().network = Reachability::LocalNetwork;
  HeardReports heard;
  int opened = 0;
  // Counts the calls and reports success each time, so the game believes that the rating page was
  // opened.
  Device::openWith = [&](const std::string&) { return ++opened > 0; };
  // Each pair is the number of levels played in the session and the answer; an empty one means
  // that no prompt may come. It comes at 5, 8 and 11, and stays away at the second 11 because the
  // rating was given.
  const std::pair<int, std::string> visits[] = {
      {2, ""}, {5, "back"}, {8, "RateLater"}, {11, "RateNow"}, {11, ""}};
  for (const auto& [played, answer] : visits) {
    SCOPED_TRACE(played);
    RunState::LevelsPlayedPerSession = played;
    Finish(game, 70);
    Claim(game);
    const int started = Saved::GamePlayCount;
    game.Tap("Navigation/Next");
    game.Wait(0.5);
    ASSERT_EQ(game.IsShown("RatePrompt"), !answer.empty());
    if (answer == "back") game.PressBack();
    else if (!answer.empty()) game.Tap(answer);
    if (answer == "RateLater") game.Tap(answer);  // again, while it closes
    game.Wait(0.6);
    // Every visit finishes position 0, so a Next that ran twice would show as 2 here.
    EXPECT_EQ(CurrentLevel::position, 1);
    journey::PassTheCard(game);
    game.WaitFor([] { return journey::IsAt("Ingame") && !Scenes::IsOpen("GameplayLoading"); }, 20);
    // Exactly one level may start, also when the button was tapped twice while the prompt closed.
    EXPECT_EQ(Saved::GamePlayCount, started + 1);
  }
  EXPECT_EQ(opened, 1);
  EXPECT_EQ(Saved::RateUsPopupCount, 3);
  EXPECT_EQ(heard.Count("tap_custom_rateus_popup", "later"), 1);
}

TEST_F(Result, SharesItsPhotoThroughTheSystemsSheet) {
  // The gallery is pointed into the test's own storage, where the one picture can be found and
  // counted.
  platform::Gallery::folder = Places::Persistent() + "/Pictures";
  Finish(game, 90);
  Claim(game);
  for (const char* button : {"Navigation/Share", "SharePopup/Panel/ShareIt", "KeepIt"}) {
    game.Tap(button);
    game.Wait(0.6);
  }
  const auto kept = Files::List(platform::Gallery::folder);
  // An ASSERT, since the next line reads the first entry and would run past the end of an empty
  // list.
  ASSERT_EQ(kept.size(), 1u);
  const Pixels picture = Pixels::Decode(Files::Read(kept[0]).value(), "shared");
  EXPECT_EQ(picture.width, 1080);
  EXPECT_EQ(picture.height, 1363);
  // The watermark is shown for the photo only, and it must go along with both sheets.
  EXPECT_FALSE(game.IsShown("Watermark") || game.IsShown("ShareSheet") || game.IsShown("SharePopup"));
}

TEST_F(Result, EarnsAnAchievementOnlyWhileSignedInAndListsItOverItself) {
  Device::Facts().network = Reachability::LocalNetwork;
  const auto tap = [&](const char* button) {
    game.Tap(button);
    game.Wait(1.5);
  };
  // A score of 90 is high enough, but without signing in it earns nothing.
  Finish(game, 90);
  EXPECT_FALSE(Saved::AchievementScoredAboveEight);
  tap("Header/Settings");
  tap("Achievements");
  game.PressBack();  // "Signed in"
  game.Wait(0.6);
  EXPECT_FALSE(game.IsShown("Pair/SignIn"));

  // The earlier 90 is not credited afterwards: signed in, a look of 70 leaves the achievement
  // unearned. The next one, 80, is enough for it.
  Finish(game, 70);
  EXPECT_FALSE(Saved::AchievementScoredAboveEight);
  Finish(game, 80);
  tap("Header/Settings");
  tap("Achievements");
  EXPECT_EQ(game.TextOf("EarnedCount"), "1 / 7");
  EXPECT_TRUE(game.IsShown("high_score/Earned"));
  game.PressBack();
  game.Wait(0.6);
  EXPECT_FALSE(game.IsShown("AchievementList"));

  // Changing the language closes the settings, and the result beneath must show its texts anew
  // without being left.
  for (const char* button : {"Panel/Language", "Buttons/German", "Question/Yes"}) tap(button);
  EXPECT_FALSE(Scenes::IsOpen("Settings"));
  EXPECT_EQ(game.TextOf("Navigation/Next"), "Weiter");
}

TEST_F(Result, OpensNothingButWebAddressesForAPromotion) {
  Finish(game, 70);
  std::vector<std::string> opened;
  // Records the address and returns true through the comma, as if the system had opened it.
  Device::openWith = [&](const std::string& address) { return opened.push_back(address), true; };
  for (const char* address : {"file:///etc/passwd", "https://example.com/game"}) {
    ScoreHandlerScript::instance->vazeClickURL = address;
    ScoreHandlerScript::instance->Vaze();
  }
  // The file address must not even reach the system; the web address passes unchanged.
  EXPECT_EQ(opened, std::vector<std::string>{"https://example.com/game"});
}

TEST(ResultAfterAKill, TheNextStartPaysCoinsAndDiamondsThatWereNotClaimed) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::PlayFirstRun(game);
    Finish(game, 87);
    game.Wait(3);
    // The run ends without a claim. Finishing the writes puts the pending reward on the storage,
    // where the next start finds it.
    FileWriter::Finish();
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  const int perStar = static_cast<int>(GameDataManager::GetCoinMultiplierForLevel(0, GameMode::SinglePlayer));
  // 87 gives nine stars, so the coins are nine times the level's rate, doubled, and two diamonds
  // come with them.
  EXPECT_EQ(Won(), (Amounts{2 * 9 * perStar, 2}));
  EXPECT_EQ(Saved::PendingReward, 0);
}

TEST(RewardTables, TakeWhatTheServerNamesAndIgnoreWhatIsNoTable) {
  Playtest game;
  // One value is plain text; the other is a table that is itself a string inside the outer JSON,
  // hence the escaped quotes.
  platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(
      R"({"endscreen_surprise_reward_data": "no table", "ingame_interstitial_reward_data": "{\"TimerValue\": 9}"})"));
  game.Load("Preloader");
  game.WaitFor([&] { return game.IsShown("Terms/Accept"); }, 15);
  const auto& breaks = Qorv::IngameInterstitialRewardManager::rewardCollectionData();
  EXPECT_EQ(breaks.TimerValue, 9);
  // The server named the timer only, so the rewards must still be those the game brings along: a
  // table is filled in, not replaced.
  EXPECT_FALSE(breaks.rewards.empty());
  EXPECT_TRUE(game.HasLogged("endscreen_surprise_reward_data is no table of rewards"));
}

TEST(ResultEffects, AListIsPaidOnceAndOnceMoreMultiplied) {
  Playtest game("ResultEffects");
  const int coins = Saved::CoinBalance, diamonds = Saved::DiamondBalance;
  game.Tap("Play");
  game.Wait(0.3);
  game.Tap("Multiply");
  // The second tap must change nothing, or more than 750 coins and 9 diamonds would arrive.
  game.Tap("Multiply");
  game.Wait(5);
  EXPECT_EQ(Saved::CoinBalance, coins + 750);
  EXPECT_EQ(game.TextOf("Diamonds/Amount"), std::to_string(diamonds + 9));
  EXPECT_EQ(game.Errors(), "");
}
