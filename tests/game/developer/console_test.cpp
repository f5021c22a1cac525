// The developers' console, by touch.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/content/local_bundles.h"
#include "game/developer/console/dev_console.h"
#include "game/developer/console/drop_down_cheat.h"
#include "game/developer/console/gui_controls.h"
#include "platform/consent/consent.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;
using Qorv::Cheat::DevConsole;

namespace {

class Console : public testing::Test {
 protected:
  // The setting is made before the game starts up, so that the console is switched on by the time
  // its button is looked for.
  Console() {
    Settings::SetInt("developer.console", 1);
    styling::Arrive(game);
  }
  // Half a second lets whatever the tap opened finish appearing before the next tap.
  void Tap(const std::string& button) {
    game.Tap(button);
    game.Wait(0.5);
  }
  // Runs after each test of the fixture, so an error that is logged along the way fails the test
  // even if all its checks pass.
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  Playtest game;
};

TEST_F(Console, ReportsTheDeviceAndTriesItsServices) {
  Tap("DevButton");
  Tap("DevPanel/Buttons/Device");
  EXPECT_TRUE(game.TextOf("Report").starts_with("AppName: Prisma Vow")) << game.TextOf("Report");
  game.PressBack();
  game.Frame();
  Tap("Ids");
  game.PressBack();
  game.Frame();

  // Plants an answer, so that the reset has something to remove.
  Settings::SetText("consent.answer", "given");
  Tap("ResetConsent");
  EXPECT_EQ(platform::Consent().Status(), platform::ConsentStatus::Unknown);
  EXPECT_EQ(Settings::GetText("consent.answer"), "");
  Tap("DailyReward");
  EXPECT_TRUE(DevConsole::USE_DAILY_REWARD_TIME());

  Tap("Notify");
  EXPECT_FALSE(game.IsShown("SystemBanner"));
  // The notice is set for later and must not show at once. Moving the wall clock on by 11'000'000
  // microseconds, which is 11 s, makes it due without waiting.
  WallClock::Set(WallClock::UtcMicroseconds() + 11'000'000);
  game.Wait(2);
  EXPECT_TRUE(game.IsShown("BannerTitle"));
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("DevPanel"));
  EXPECT_TRUE(journey::IsAt("MainMenu"));
}

TEST_F(Console, DeletesTheSixthLevelsDownloadsButTheCasualOnes) {
  const auto bundles = AssetBundleDownloader::GetBundleListToDownload(6, GameMode::SinglePlayer);
  ASSERT_FALSE(bundles.empty());
  // The contents do not matter here: the button goes by the names, and those with "casual" in them
  // must stay.
  for (const std::string& name : bundles) Files::Write(LocalBundles::PathInStorage(name), "bundle");
  Tap("DevButton");
  Tap("DeleteBundles");
  for (const std::string& name : bundles)
    EXPECT_EQ(Files::Exists(LocalBundles::PathInStorage(name)), name.find("casual") != name.npos) << name;
}

TEST_F(Console, LooksIntoTheRunningLevel) {
  styling::OpenLevel(game, 3);
  Tap("DevButton");
  Tap("Trays");
  EXPECT_NE(game.TextOf("Output").find_first_of("123456789"), std::string::npos);
  Tap("DevPanel/Buttons/Texts");
  Tap("ShowConsent");
  Tap("DropDownPopup/Key");

  int chosen = -1;
  DropDownCheat::CreateDropDown({"a", "b", "c", "d", "e", "f", "g"}, [&](int index) { chosen = index; });
  const std::string before = game.TextOf("Output");
  // The drop-down now has seven entries, so 6 is the last index. The new callback alone may hear
  // of it: if the one from before were still attached, the output could change.
  game.Find("DropDownPopup/Key").Get<DropDown>()->SetValue(6);
  EXPECT_EQ(chosen, 6);
  EXPECT_EQ(game.TextOf("Output"), before);

  Tap("DevPanel/Buttons/Keys");
  EXPECT_FALSE(game.IsShown("DropDownPopup"));
  const std::size_t labels = game.Find("RequestKeys").Children().size();
  EXPECT_GT(labels, 1u);
  Tap("DevButton");
  Tap("DevPanel/Buttons/Keys");
  // Opening the page a second time must not add its labels again.
  EXPECT_EQ(game.Find("RequestKeys").Children().size(), labels);
}

TEST(ConsoleRules, APricesSignIsFoundOnEitherSide) {
  // A price without a sign gives an empty text, and so does an empty price.
  for (const auto& [price, sign] : {std::pair{"$4.99", "$"}, {"4,99€", "€"}, {"1.000,00", ""}, {"", ""}})
    EXPECT_EQ(DevConsole::Symbol(price), sign) << price;
}

TEST(ConsoleRules, ButtonsFillTheGridRowByRowAndLeaveTheLogWindowFree) {
  const GUIControls grid{.screen = {1000, 2000}};
  // Buttons count from 1 with two to a row: 1 and 2 share a height, and 3 starts the second row at
  // the left margin of 25. Button 16 therefore ends the eighth row, which must still keep clear of
  // the log window.
  EXPECT_NEAR(grid.GetButtonRect(2).min.x, 507.5f, 0.01f);
  EXPECT_EQ(grid.GetButtonRect(2).min.y, grid.GetButtonRect(1).min.y);
  EXPECT_NEAR(grid.GetButtonRect(3).min.x, 25, 0.01f);
  EXPECT_NEAR(grid.GetButtonRect(3).min.y, 223.75f, 0.01f);
  EXPECT_FALSE(grid.GetButtonRect(16).Overlaps(grid.GetBox()));
  EXPECT_LT(grid.GetClearButtonRect().max.y, grid.GetSaveButtonRect().min.y);
}

}  // namespace
