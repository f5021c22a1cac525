// Every reward goes through the same trials, and pays exactly once.
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/ui/button.h"
#include "game/ads/ad_helper.h"
#include "game/foundation/scenes/level_loader.h"
#include "tests/game/economy/player.h"
#include "tests/support/styling.h"

using namespace engine;
using Amounts = Payout::Amounts;

namespace {

// One row of the tables below. The amounts in pays are the change caused by the button alone, and
// can be negative, as for the swap.
struct Reward {
  const char* name;
  void (*reach)(Playtest&);  // from the home screen up to its button
  const char* button;
  Amounts pays;
  Amounts before = {};  // what the way there has paid
};
// The test library finds this by argument type and prints the name in its messages, where it would
// otherwise print raw bytes.
void PrintTo(const Reward& reward, std::ostream* out) { *out << reward.name; }

// Lays a scene over the current one directly, for rewards that the tables reach without a button.
// The panel says what a shared scene such as PopUp is to show.
void Lay(Playtest& game, const char* scene, const char* panel = "") {
  LevelLoader::LoadLevelAdditive(scene, panel);
  game.Wait(0.6);
}

void MeetASurprise(Playtest& game) {
  // Set before the level opens, so that the surprise is due on this very visit.
  Saved::GetSurpriseRewardProgress.showPopAt = 0;
  styling::OpenLevel(game, 0);
  game.Wait(0.6);
}

// Amounts are coins first, then diamonds: the swap's {-1500, 1} takes 1500 coins and gives one
// diamond.
const Reward kForATap[] = {
    {"Surprise", MeetASurprise, "Surprise/Panel/Claim", {500, 1}},
    {"CoinBox", [](Playtest& game) { Open(game, "Places/Gift"); }, "CoinBox", {100, 0}},
    {"Daily", [](Playtest& game) { Open(game, "Places/Daily"); }, "Offer/Collect", {500, 0}},
    {"Swap", [](Playtest& game) { Open(game, "Places/Store"); }, "Swap/Do", {-1500, 1}},
    {"UpdateGift",
     [](Playtest& game) { Lay(game, "PopUp", "NewDiamondUpdate"); },
     "NewDiamondUpdate/Claim",
     {0, 12}}};

const Reward kForAVideo[] = {
    {"SurpriseBonus", MeetASurprise, "Surprise/Panel/Bonus", {1500, 3}},
    {"Perk",
     [](Playtest& game) {
       Open(game, "Places/Store");
       // The perk takes two videos and the first pays nothing. So one is watched on the way,
       // before stays empty, and the button under test pays in full.
       Watch(game, "FreeDiamonds/Watch");
     },
     "FreeDiamonds/Watch",
     {0, 2}},
    {"OlderStore", [](Playtest& game) { Lay(game, "OlderStore"); }, "FreeCoins/Watch", {1000, 0}},
    {"VipBox", [](Playtest& game) { Open(game, "Places/Gift"); }, "VipBox", {0, 1}},
    {"DoubledBox",
     [](Playtest& game) {
       Open(game, "Places/Gift");
       // Doubling is offered only after the box is taken. Those 100 coins are the row's before,
       // and the video adds 200, which makes 300 in all.
       Open(game, "CoinBox");
     },
     "DoubleCoins",
     {200, 0},
     {100, 0}},
    {"DailyBonus", [](Playtest& game) { Open(game, "Places/Daily"); }, "Offer/Bonus", {1500, 0}},
    {"Streak", [](Playtest& game) { Lay(game, "RewardStreak"); }, "Step/Claim", {500, 0}}};

class AnyReward : public testing::TestWithParam<Reward> {
 protected:
  void Reach(Playtest& game) {
    ComeHome(game);
    GetParam().reach(game);
    // Checks the starting point, so that a wrong payment on the way is not put down to the button.
    ASSERT_EQ(Gained(), GetParam().before);
  }
  void SitThroughAVideo(Playtest& game) {
    // Rewards for a tap start no ad, so this does nothing for them, and one test body can serve
    // both tables.
    if (QorvAdHelper::IsAttemptRunning()) journey::WatchTheVideo(game);
  }
  void ExpectPaidOnce() {
    const Reward& reward = GetParam();
    // Compares the total since the start, so a reward paid twice fails just as one not paid at
    // all.
    EXPECT_EQ(Gained(), (Amounts{reward.before.coins + reward.pays.coins,
                                 reward.before.diamonds + reward.pays.diamonds}));
  }
};
// A parameterized test runs for all the rows given to its suite. Trials that make sense only with
// a video therefore need a suite of their own.
class VideoReward : public AnyReward {};

const auto kName = [](const auto& test) { return std::string(test.param.name); };
INSTANTIATE_TEST_SUITE_P(Tap, AnyReward, testing::ValuesIn(kForATap), kName);
INSTANTIATE_TEST_SUITE_P(Video, AnyReward, testing::ValuesIn(kForAVideo), kName);
INSTANTIATE_TEST_SUITE_P(Video, VideoReward, testing::ValuesIn(kForAVideo), kName);

}  // namespace

TEST_P(AnyReward, SurvivesTwoFingersAndTheBackKeyInMidFlight) {
  Playtest game;
  Reach(game);
  // Looked up before the tap, because the second finger clicks the component directly, at a moment
  // when the screen may have changed.
  const Ref<Button> button = game.Find(GetParam().button).Get<Button>();
  game.Tap(GetParam().button);
  button->Click();
  SitThroughAVideo(game);
  game.Wait(0.6);
  // Back is pressed while the reward may still be on its way to the counters; the four seconds
  // after it let everything settle before the sums are compared.
  game.PressBack();
  game.Wait(4);
  ExpectPaidOnce();
  EXPECT_EQ(game.TextOf("Coins/Amount"), std::to_string(Saved::CoinBalance)) << "nothing is still flying";
  EXPECT_EQ(game.TextOf("Diamonds/Amount"), std::to_string(Saved::DiamondBalance));
}

TEST_P(AnyReward, SurvivesAKillRightAfterTheClaim) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [this](Playtest& game) {
    Reach(game);
    game.Tap(GetParam().button);
    // The run ends here without a wait or a quit, so only what was saved by the moment of the
    // claim reaches the next run.
    SitThroughAVideo(game);
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  ExpectPaidOnce();
}

TEST_P(VideoReward, WaitsForANetworkAndThenForAnAdThatAppears) {
  Playtest game;
  Reach(game);
  // Cut only now, since the way to the button may itself need a video.
  Device::Facts().network = Reachability::None;
  Open(game, GetParam().button);
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  game.PressBack();
  game.Wait(0.5);
  Device::Facts().network = Reachability::LocalNetwork;

  // The video fails, and so does each that the notice finds for a while.
  Settings::SetText("ads.fault", "show");
  game.Tap(GetParam().button);
  game.Wait(3.5);
  EXPECT_TRUE(game.IsShown("NoVideoAvailable"));
  EXPECT_EQ(Gained(), GetParam().before);

  Settings::SetText("ads.fault", "");
  // The button is not tapped again: the open notice has to find the ad by itself once the fault is
  // gone, and the reward must still belong to the first tap.
  journey::WatchTheVideo(game);
  game.Wait(4);
  EXPECT_FALSE(game.IsShown("NoVideoAvailable"));
  ExpectPaidOnce();
}

TEST(WaitForAnAd, AsksAgainWhenItsTimeIsUpAndGivesWayToTheOfflineNotice) {
  Playtest game;
  // Set before the game starts, so that no ad can have been loaded by the time the box is opened.
  Settings::SetText("ads.fault", "load");
  ComeHome(game);
  Open(game, "Places/Gift");
  Open(game, "VipBox");
  // The count starts at 30 and the first second has begun. After the retry the same 29 shows that
  // it started afresh.
  EXPECT_EQ(game.TextOf("Searching/Dial/Seconds"), "29");
  game.Wait(30);
  Open(game, "TryAgain/Yes");
  EXPECT_EQ(game.TextOf("Searching/Dial/Seconds"), "29");
  // The connection goes while the second search is running, and the search must yield to the other
  // notice.
  Device::Facts().network = Reachability::None;
  game.Wait(1);
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  EXPECT_EQ(Gained(), Amounts());
}

// Who closes the privacy notice has not agreed, whatever she answers afterwards.
TEST(WaitForAnAd, SearchesForNothingBeforeTheTermsAreAccepted) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    ComeHome(game);
    // Prepares a signed-in player without consent whose cloud save holds a different balance, so
    // that the next start has a second question after the privacy notice.
    Saved::QorvConsentShown = 0;
    Settings::SetInt("games.signedIn", 1);
    Files::Write(Places::Persistent() + "/cloud/PVWSaveGame", std::string_view(R"({"CoinBalance":777})"));
    World::Quit();
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  Open(game, "Notice/Close");
  game.WaitFor([&] { return game.IsShown("Continue"); });
  game.Wait(1);
  Open(game, "Continue");
  game.Wait(2);
  EXPECT_EQ(Saved::QorvConsentShown, 0) << "the next start asks again";

  Open(game, "Places/Gift");
  Open(game, "VipBox");
  EXPECT_TRUE(game.IsShown("VideoAfterTerms/Text"));
  Open(game, "VideoAfterTerms/Ok");
  // Asked a second time, because having seen the explanation once must not count as acceptance.
  Open(game, "VipBox");
  EXPECT_TRUE(game.IsShown("VideoAfterTerms/Text"));
  EXPECT_EQ(Gained(), Amounts());
}
