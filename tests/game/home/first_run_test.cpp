// The way from the icon to the home screen, played by touch.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "engine/ui/button.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "tests/support/journey.h"

using namespace engine;
using namespace journey;

namespace {

// The parameter is the device language, and also the name the game must report as its own language
// afterwards.
class FirstRun : public testing::TestWithParam<const char*> {};
// The language becomes part of the test's name, where GoogleTest allows only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(Languages, FirstRun, testing::Values("English", "Arabic"),
                         [](auto& language) { return std::string(language.param); });

}  // namespace

TEST_P(FirstRun, EndsOnTheHomeScreenWithTheFirstCoins) {
  Playtest game;
  Device::Facts().language = GetParam();
  // One side has to be a std::string, since comparing two C strings with == would compare their
  // addresses.
  Device::Facts().locale = GetParam() == std::string("Arabic") ? "ar_EG" : "en_US";
  PlayFirstRun(game);

  EXPECT_EQ(TextLocalization::CurrentLanguage(), GetParam());
  EXPECT_EQ(game.TextOf("Coins/Amount"), "18000");
  EXPECT_EQ(game.TextOf("Diamonds/Amount"), "12");
  // Popups are scenes opened on top of the home screen, so a count of one means that none is open.
  EXPECT_EQ(Scenes::Open().size(), 1u) << "nothing lies over the home screen";
  EXPECT_TRUE(game.IsShown("FeaturedEvents"));
  EXPECT_EQ(Object::FindAny<MainMenuScript>()->homeScroll->content->GetObject()->Children().size(), 5u);
  EXPECT_EQ(game.Errors(), "");

  // The back key leads to the intro and a tap back again; there is no second welcome.
  game.PressBack();
  game.WaitFor([] { return IsAt("Intro"); }, 1);
  game.Wait(0.2);
  game.Tap("Anywhere");
  game.WaitFor([] { return IsAt("MainMenu"); }, 1);
  // Gives a second welcome the time to appear before its absence is checked.
  game.Wait(2);
  EXPECT_FALSE(game.IsShown("Welcome"));
  EXPECT_EQ(game.TextOf("Coins/Amount"), "18000");
}

TEST(SecondStart, FindsWhatTheFirstOneSaved) {
  const std::string folder = Places::Persistent() + "/player";
  InAnEarlierRun(folder, [](Playtest& game) {
    PlayFirstRun(game);
    World::Quit();
  });
  Playtest game;
  // Has to come before the start, which then reads what the earlier run left in this folder.
  Places::Use(folder);
  StartAgain(game);
  EXPECT_EQ(Saved::SessionCount, 2);
  EXPECT_FALSE(game.IsShown("Welcome"));
  EXPECT_EQ(game.TextOf("Coins/Amount"), "18000");
  EXPECT_EQ(game.Errors(), "");
}

TEST(StartInNeed, WithoutANetworkWaitsForOne) {
  Playtest game;
  Device::Facts().network = Reachability::None;
  game.Load("Preloader");
  game.WaitFor([&] { return game.IsShown("Terms/Accept"); }, 15);
  game.Tap("Terms/Accept");
  game.Wait(1);
  // The exit question takes the place of the network notice; answering No brings Retry within
  // reach again.
  game.PressBack();
  EXPECT_TRUE(game.IsShown("Exit/Panel") && !game.IsShown("NoInternet/Panel")) << "one question at a time";
  game.Wait(0.5);
  game.Tap("Exit/Panel/No");
  game.Wait(1);
  // The check is still running after two seconds and over after five. Without a network the player
  // stays at the intro and can try again.
  game.Tap("Retry");
  game.Wait(2);
  EXPECT_TRUE(game.IsShown("Checking"));
  game.Wait(3);
  EXPECT_FALSE(game.IsShown("Checking"));
  EXPECT_TRUE(IsAt("Intro"));
  Device::Facts().network = Reachability::LocalNetwork;
  game.Tap("Retry");
  game.WaitFor([] { return IsAt("MainMenu"); }, 3);
}

TEST(StartInNeed, WithAFullStorageTellsThePlayerAndStays) {
  Playtest game;
  Device::Facts().freeStorage = 20;
  game.Load("Preloader");
  game.Wait(10);
  EXPECT_TRUE(IsAt("Preloader"));
  EXPECT_TRUE(Scenes::IsOpen("PopUp"));
  // The start ends before the session is counted, so a start that could not go on leaves the count
  // at 0.
  EXPECT_EQ(Saved::SessionCount, 0);
}

TEST(Welcome, ThatWasInterruptedComesAgainAndPaysOnce) {
  Playtest game;
  game.Load("Preloader");
  AcceptTheTerms(game);
  game.WaitFor([&] { return game.IsShown("Begin"); }, 5);
  EXPECT_TRUE(IsStartGrantOpen());
  // The grant is still open, so the home screen must offer the welcome again although it was
  // already shown once.
  game.Load("MainMenu");  // as after a kill
  game.WaitFor([&] { return game.IsShown("Begin"); }, 5);
  game.Tap("Begin");
  // The second tap falls while the first is being carried out and must not pay again: the balance
  // is 18000 and not 36000.
  game.Tap("Begin");
  game.Wait(5);
  EXPECT_EQ(Saved::CoinBalance, 18000);
  EXPECT_FALSE(IsStartGrantOpen());
  // Opened directly, without going through the check for an open grant, the welcome must still pay
  // nothing more.
  MainMenuScript::instance->OpenWelcomeScreen();
  EXPECT_EQ(Saved::CoinBalance, 18000);
}

TEST(Welcome, ThatIsLeftInMidFlightHasPaid) {
  Playtest game;
  game.Load("Preloader");
  AcceptTheTerms(game);
  game.WaitFor([&] { return game.IsShown("Begin"); }, 5);
  game.Wait(0.5);
  game.Tap("Begin");
  EXPECT_EQ(game.TextOf("Coins/Amount"), "0");
  game.WaitFor([&] { return game.TextOf("Coins/Amount") != "0"; }, 2);
  // The shown amount grows with the icons: 18000 shared among ten makes 1800 for the first.
  EXPECT_EQ(game.TextOf("Coins/Amount"), "1800") << "one of ten icons has arrived";
  // Leaves while icons are still flying. The new screen must show the full amount, so the payment
  // cannot depend on their arrival.
  game.Load("MainMenu");
  game.Wait(2);
  EXPECT_FALSE(game.IsShown("Begin"));
  EXPECT_EQ(game.TextOf("Coins/Amount"), "18000");
  EXPECT_EQ(game.TextOf("Diamonds/Amount"), "12");
}

// Wherever the player taps, something opens, or a notice says why not.
TEST(HomeScreen, EveryButtonAnswers) {
  Playtest game;
  std::string opened;
  // Notes the address instead of opening a browser, and reports success unless the address is
  // empty.
  Device::openWith = [&](const std::string& address) { return !(opened = address).empty(); };
  PlayFirstRun(game);

  // Collected anew at each call, because the home screen is loaded again after each tap and the
  // buttons of the old one are gone. The index relies on the order staying the same.
  auto buttons = [] { return MainMenuScript::instance->mainMenuPanel->GetAllInChildren<Button>(false); };
  // Keeps the loop from passing merely because hardly any buttons were found.
  EXPECT_GT(buttons().size(), 20u);
  for (std::size_t i = 0; i < buttons().size(); ++i) {
    SCOPED_TRACE(buttons()[i]->GetObject()->Path());
    opened.clear();
    buttons()[i]->Click();
    game.Wait(0.5);
    // Four answers count: an opened address, a line from the mentor, another scene, or something
    // covering the home screen.
    EXPECT_TRUE(!opened.empty() || game.IsShown("MentorLine") || !IsAt("MainMenu") ||
                MainMenuScript::instance->IsCovered());
    // Anew, and without the daily reward of the second arrival.
    RunState::ChapterSelectVisitCount = 5;
    game.Load("MainMenu");
    game.Wait(0.1);
    // Anything left open would cover the home screen and pass for the answer of the next button.
    ASSERT_EQ(Scenes::Open().size(), 1u);
  }
}
