// The hub, the ways into it, and the codes.
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/mini_games/promotions/endscreen_banner.h"
#include "game/mini_games/redeem/redeem_codes.h"
#include "tests/game/mini_games/player.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace MiniGames::RedeemInstaCode;
using Amounts = Payout::Amounts;

namespace {

// The wait lets the list come to rest, so that the next tap meets a button that no longer moves.
void ScrollDown(Playtest& game) {
  game.Drag("Games/List", {0, 800});
  game.Wait(1.5);
}

// Tests begin at noon of 2 January 2025.
void OpenTheCodes(Playtest& game) {
  // The reward set is put in place before the code screen opens. Its date is midnight of the day
  // on which tests begin, so at noon the code is twelve hours old and valid.
  ComeHome(game);
  Qorv::GameManager::redeemCodeConfig->UpdateRewardDataFromRemote(
      R"({"RewardSets": [{"Key": "IDO", "Rewards": [{"Amount": 700}], "Date": "2025-01-02 00:00:00"}]})");
  OpenTheHub(game);
  ScrollDown(game);
  Open(game, "redeem_insta/Play");
}

void Redeem(Playtest& game, const std::string& code) {
  game.Type("Code", code);
  Open(game, "Submit");
}

}  // namespace

TEST(MiniGameHub, LeadsToEachSceneAndBackButNotOffline) {
  Playtest game;
  ComeHome(game);
  OpenTheHub(game);
  // The hub was reached through the store, which must have closed behind it.
  EXPECT_FALSE(Scenes::IsOpen("Store") || game.IsShown("play_and_earn"));
  Device::Facts().network = Reachability::None;
  Open(game, "spin_wheel/Play");
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  EXPECT_FALSE(Scenes::IsOpen("SpinWheel"));
  game.PressBack();
  game.Wait(0.6);
  Device::Facts().network = Reachability::LocalNetwork;

  ScrollDown(game);
  for (auto [button, scene] :
       {std::pair{"GiftPatch/Play", "Rewards"}, {"reward_streak/Play", "RewardStreak"}}) {
    Open(game, button);
    EXPECT_TRUE(Scenes::IsOpen(scene));
    // A new listener for each pass, created with the scene already open, so the single report
    // comes from the hub's return.
    const HeardReports reports;
    game.PressBack();
    game.Wait(0.6);
    EXPECT_FALSE(Scenes::IsOpen(scene));
    EXPECT_EQ(reports.Count("display_free_rewards_list", "shown"), 1) << "the hub is back";
  }
  Open(game, "word_connect/Play");
  EXPECT_TRUE(Scenes::IsOpen("WordConnect"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(MiniGameHub, StaysOverALevelWhenItsStoreCloses) {
  Playtest game;
  styling::OpenLevel(game, 12, GameMode::SinglePlayer);
  styling::DismissTips(game);
  // Loads the hub on top of the level, which stays open beneath it.
  LevelLoader::LoadLevelAdditive("MiniGameLevelSelect");
  game.Wait(1);
  Open(game, "Hub/Top/Head/Currency/Coins");
  ASSERT_TRUE(Scenes::IsOpen("Store"));
  game.PressBack();
  game.Wait(1);
  // The hub still covers the level after the store has closed, so the tap on the level's header
  // cannot get through. The same tap at the end of the test has to work, since a PlayerError there
  // would fail the test.
  EXPECT_THROW(game.Tap("Header/Message"), PlayerError);
  game.Tap("Hub/Top/Head/Back");
  game.Wait(1);
  game.Tap("Header/Message");
}

TEST(MiniGameHub, IsOfferedByTheNewsAtHome) {
  Playtest game;
  ComeHome(game);
  MainMenuScript::instance->ShowWhatsNewPopupMiniGame();
  game.Wait(1);
  // Listening begins with the popup already up, so the report counted below is sent on the way
  // from Play to the hub.
  const HeardReports reports;
  Open(game, "WhatsNew/Panel/Play");
  EXPECT_EQ(reports.Count("display_upsell_popup", "upsell_popup"), 1);
  EXPECT_TRUE(game.IsShown("spin_wheel/Play"));
  EXPECT_FALSE(game.IsShown("WhatsNew"));
}

TEST(MiniGameHub, AGameFromTheBannerOfAResultLeadsBackThere) {
  Playtest game;
  ComeHome(game);
  results::FinishALevel(game);
  Open(game, "GameBanner");
  Spin(game);
  game.PressBack();
  game.Wait(0.6);
  // One scene left means that both the wheel and the hub have closed over the result.
  EXPECT_EQ(Scenes::Open().size(), 1u);
  game.Wait(1);
  EXPECT_EQ(game.Find("GameBanner").FindDeep("Call")->Get<Label>()->Text(), "Free rewards");

  Open(game, "GameBanner");
  EXPECT_TRUE(game.IsShown("spin_wheel/Wait")) << "locked: only the hub opens";
  game.PressBack();
  game.Wait(0.6);
  // The order matters: an unknown game must be refused first, and only then is the banner checked
  // to be gone. The button in the header still leads to the hub.
  EXPECT_FALSE(MiniGameEndscreenManager::instance->ShowMiniGame("chess") || game.IsShown("GameBanner"));
  Open(game, "Header/Games");
  EXPECT_TRUE(game.IsShown("scratch_card/Play"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(MiniGameHub, AnAdIsReportedWithTheGameInWhichItIsSeen) {
  Playtest game;
  ComeHome(game);
  // Opens the word puzzle and gives it up, so that a game has been played before the first video.
  journey::TapTile(game, "tile_word_thread");
  game.Wait(1);
  Open(game, "how_to_play/Panel/Ok");
  Open(game, "Host/Back");
  Open(game, "DontGiveUp/Panel/Yes");
  game.Wait(1);
  const HeardReports reports;
  Watch(game, "Bonus");  // the daily reward came with the way home
  EXPECT_EQ(reports.Count("get_ads_status", "minigame"), 0);

  game.Wait(2);
  game.PressBack();
  game.Wait(1);
  journey::TapTile(game, "tile_lucky_spin");
  game.Wait(0.6);
  Spin(game);
  Watch(game, "Reward/Double");
  EXPECT_GT(reports.Count("get_ads_status", "spin_wheel"), 0);
  // The word puzzle was played first; its name must not stick to the video watched in the wheel.
  EXPECT_EQ(reports.Count("get_ads_status", "word_connect"), 0);
}

TEST(RedeemCodes, CountForADayAfterTheirDate) {
  // IDO holds two rewards and pays 700, not the sum of 701. The date of ZONE carries an offset:
  // 12:00 at +02:00 is 10:00 UTC, so it pays at 10:30.
  const RewardSet sets[] = {{"IDO", {{0, 1}, {0, 700}}, "2025-03-01 10:00:00"},
                            {"ZONE", {{0, 5}}, "2025-03-01T12:00:00+02:00"},
                            {"NEVER", {{0, 5}}, ""}};
  // Both limits are shut: a code pays from one second after its date until one second before a
  // full day has passed. Lower case does not match, and a set without a date does not pay.
  const std::tuple<const char*, const char*, int> cases[] = {
      {"IDO", "2025-03-01 10:00:00", 0},   {"IDO", "2025-03-01 10:00:01", 700},
      {"IDO", "2025-03-02 09:59:59", 700}, {"IDO", "2025-03-02 10:00:00", 0},
      {"ido", "2025-03-01 12:00:00", 0},   {"ZONE", "2025-03-01 10:30:00", 5},
      {"NEVER", "2025-03-01 12:00:00", 0}};
  // Puts the device five hours off UTC; the moment to test is passed in and not read from this
  // clock.
  WallClock::Set(0, -5 * 3600);
  for (auto [code, now, coins] : cases)
    EXPECT_EQ(CoinsFor(sets, code, *DateTime::Parse(now)).value_or(0), coins) << code << " at " << now;
}

TEST(RedeemCodes, PayOnceAlsoWhenTheRewardIsLeft) {
  Playtest game;
  OpenTheCodes(game);
  Open(game, "Submit");
  EXPECT_EQ(game.TextOf("Message"), "Type your code first.");
  Redeem(game, "IDO");
  // Leaves the gift without claiming it; the 700 coins must arrive anyway.
  game.PressBack();
  game.Wait(0.6);
  EXPECT_EQ(Gained(), (Amounts{700, 0}));

  Open(game, "redeem_insta/Play");
  // The second try gets a message instead of a gift, and the total stays at 700.
  Redeem(game, "IDO");
  EXPECT_TRUE(game.TextOf("Message").starts_with("You've had this one"));
  EXPECT_EQ(Gained(), (Amounts{700, 0}));
  EXPECT_EQ(game.Errors(), "");
}

TEST(RedeemCodes, AreDoubledByAVideoAndCloseByThemselves) {
  Playtest game;
  OpenTheCodes(game);
  Redeem(game, "IDO");
  game.Tap("Gift/Double");
  journey::WatchTheVideo(game);
  game.Wait(0.1);
  game.Tap("Gift/Claim");
  // Nobody closes the screen, so it has to go by itself within this wait. Doubling makes 1400 of
  // the 700 coins.
  game.Wait(4);
  EXPECT_EQ(Gained(), (Amounts{1400, 0}));
  EXPECT_FALSE(game.IsShown("Redeem"));
}
