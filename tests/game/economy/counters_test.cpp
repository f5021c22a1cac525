// Counters of coins and diamonds, and the small notices.
#include <gtest/gtest.h>

#include "engine/audio/sound_source.h"
#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/analytics/context.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/economy/notices/no_internet_alert.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/saved.h"
#include "game/ui/flights/icons.h"

using namespace engine;
using MyGame::CurrencyType;

namespace {

// The scene holds two headers made from one template, so a test can tell whether a change reaches
// more than one of them. The game is a member and exists before the constructor's body runs, which
// needs it for loading the scene.
struct Counters : testing::Test {
  Playtest game;
  Counters() {
    TextLocalization::Init();
    TextLocalization::SelectLanguage("English");
    Layouts::Define("scenes/Purse",
                    R"(<scene><object name="BackKey"><BackButtonScript/></object><canvas name="Canvas">
        <use template="currency-header" name="First" at="0 0"/>
        <use template="currency-header" name="Second" at="0 200"/></canvas></scene>)");
    game.Load("Purse");
  }
  // The notices share one scene, and the panel's name picks what it shows. That is why the tests
  // ask whether "NoInternet" is open whichever notice they called for.
  void Notice(const char* panel) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panel);
    game.Wait(0.1);
  }
};

TEST_F(Counters, AllFollowEachChange) {
  Saved::CoinBalance = 1250;
  // A balance below zero is shown as 0. No time passes between the assignment and the reading, so
  // the headers have to follow at once.
  Saved::DiamondBalance = -3;
  for (const char* header : {"First", "Second"}) {
    EXPECT_EQ(game.TextOf(std::string(header) + "/Coins/Amount"), "1250");
    EXPECT_EQ(game.TextOf(std::string(header) + "/Diamonds/Amount"), "0");
  }
}

TEST_F(Counters, LongNumbersAreShortened) {
  // 99,999 is the last number written in full. One coin more hides Amount and hands over to
  // Compact, which reads "100K".
  Saved::CoinBalance = 99'999;
  EXPECT_TRUE(game.IsShown("First/Coins/Amount"));
  Saved::CoinBalance += 1;
  EXPECT_FALSE(game.IsShown("First/Coins/Amount"));
  EXPECT_TRUE(game.IsShown("First/Coins/Compact"));
  EXPECT_EQ(game.TextOf("First/Coins/Compact"), "100K");
}

TEST_F(Counters, CoinsThatFlyAreHeardOnlyWithTheSoundOn) {
  for (bool isOn : {true, false}) {
    Saved::IsSoundOn = isOn;
    CurrencyHooks::splash.Raise();
    CurrencyHooks::blast.Raise(CurrencyType::Coin, 0.2f, 0);
    for (const char* moment : {"on the way", "collected"}) {
      game.Wait(0.15);
      EXPECT_EQ(std::ranges::any_of(Object::FindAll<SoundSource>(), &SoundSource::IsPlaying), isOn) << moment;
    }
    // The first flight must be over and silent before the round without sound, or its sources
    // would be counted there.
    game.Wait(5);
  }
}

TEST_F(Counters, AGiftIsAnnouncedOnce) {
  // The flag is used up by the call: the first one lowers it and shows the label, so the second is
  // refused.
  RunState::canShowCoinRewardAnim = true;
  HeaderCoinHandler::OnShowClaimNow(CurrencyType::Coin);
  EXPECT_FALSE(RunState::canShowCoinRewardAnim);
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("First/ClaimNow"));
  EXPECT_FALSE(HeaderCoinHandler::OnShowClaimNow(CurrencyType::Coin));
}

TEST_F(Counters, ANoticeClosesByItsButtonAndByTheBackKey) {
  Device::Facts().network = Reachability::None;
  // Besides answering false, the call brings up the notice whose button is tapped below.
  EXPECT_FALSE(NetworkChecks::NetworkAvailable(true));
  game.Wait(0.1);
  // Closing by the button has to empty this placement, so it needs some text beforehand.
  QorvFireBaseEvents::AD_PLACEMENT = "redeem_nointernet";
  game.Tap("NoInternetPanel/Ok");
  game.Wait(0.1);
  EXPECT_FALSE(Scenes::IsOpen("NoInternet"));
  EXPECT_EQ(QorvFireBaseEvents::AD_PLACEMENT, "");

  Saved::QorvConsentShown = 2;
  Notice(Strings::POPUP_NO_VIDEO);
  EXPECT_TRUE(game.IsShown("NoVideoAvailable"));
  game.PressBack();
  game.Wait(0.1);
  EXPECT_FALSE(Scenes::IsOpen("NoInternet"));
}

TEST_F(Counters, ANoticeThatIsUnknownLeavesNothingBehind) {
  Notice("NoSuchPanel");
  // The scene has to close itself when it has no such panel, or an empty notice would stay open.
  EXPECT_FALSE(Scenes::IsOpen("NoInternet"));
}

TEST_F(Counters, ANoticeCountsDownToTheNextGiftAndThenCloses) {
  Tunables::BridalPerksOn = 1;
  const auto claimedAgo = [](int seconds) {
    Cooldown::Store("Last_Coin_Reward_Time", DateTime::Now() + std::chrono::seconds(-seconds));
  };
  // The wait is four hours, or 14,400 seconds. A claim made just now leaves 03:59:59 after the
  // short wait in Notice, and one made 14,400 seconds ago is due, so the open notice closes.
  claimedAgo(0);
  Notice(Strings::POPUP_COIN_ADDED);
  EXPECT_NE(game.TextOf("CoinAdded/Text").find("03:59:59"), std::string::npos);
  claimedAgo(14400);
  game.Wait(1.5);
  EXPECT_FALSE(Scenes::IsOpen("NoInternet"));
}

TEST_F(Counters, RewardsKnowOneFromMany) {
  EXPECT_EQ(RewardText::OfStore(CurrencyType::Diamond, 1), "You earned 1 diamond!");
  EXPECT_EQ(RewardText::OfStore(CurrencyType::Diamond, 2), "You earned 2 diamonds!");
  // The coins are passed before the diamonds, but the sentence names the diamonds first.
  EXPECT_EQ(RewardText::OfStreak(Strings::POPUP_COMBO_NEW_ADDED, 500, 1),
            "Your streak paid 1 diamond and 500 coins!");
}

TEST(StoreSource, NamesTheScreenOfAClaim) {
  // The mode puts "spl_events_" in front of the screen, while GameMode::NONE gives "store" even
  // for a named screen.
  EXPECT_EQ(StoreSource::ForClaim("Level Select", GameMode::SpecialEvents), "spl_events_level_select");
  EXPECT_EQ(StoreSource::ForClaim("End Screen", GameMode::NONE), "store");
  EXPECT_EQ(StoreSource::ForClaim("MainMenu", GameMode::SinglePlayer), "home_screen");
  EXPECT_EQ(StoreSource::ForClaim("profile", GameMode::SinglePlayer), "profile");
}

}  // namespace
