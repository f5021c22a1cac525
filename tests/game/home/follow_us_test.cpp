// The ways to the game's social page.
#include <gtest/gtest.h>

#include <string>
#include <utility>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

using namespace engine;

namespace {

// The report shared by the ways to the page; the second argument of Count tells them apart by
// where the tap was made.
constexpr const char* kEvent = "display_insta_followus_popup";

// Opens a level first, and replaces the opening of addresses so that visits are counted and no
// browser starts. TearDown checks after each test that no errors were noted.
class FollowUs : public testing::Test {
 protected:
  FollowUs() {
    styling::OpenLevel(game, 0);
    Device::openWith = [this](const std::string& address) {
      EXPECT_EQ(address, AppConfiguration::INSTAGRAM_CONFIG.PageURL);
      return ++visits, true;
    };
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  void Tap(const std::string& button) {
    game.Tap(button);
    // Leaves time for what the tap opened or closed to settle before the next check.
    game.Wait(0.6);
  }
  void Back() {
    game.PressBack();
    game.Wait(0.6);
  }
  // Call it before the first visit, as it expects the count still at 0. It closes the notice and
  // restores the former network.
  void ExpectTheNoticeOffline(const std::string& button) {
    const Reachability before = std::exchange(Device::Facts().network, Reachability::None);
    Tap(button);
    EXPECT_TRUE(Scenes::IsOpen("NoInternet"));
    EXPECT_EQ(visits, 0);
    Back();
    Device::Facts().network = before;
  }

  Playtest game;
  int visits = 0;
};

}  // namespace

TEST_F(FollowUs, ThePauseOpensThePopupWhichLeadsToThePage) {
  HeardReports reports;
  Tap("Header/Pause");
  Tap("Menu/FollowUs");
  ExpectTheNoticeOffline("InstagramScreen/Visit");
  Tap("InstagramScreen/Visit");
  EXPECT_EQ(visits, 1);
  Tap("InstagramScreen/Close");
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
  EXPECT_TRUE(game.IsShown("FollowUs/Follow/Blip"));
  EXPECT_EQ(reports.Count(kEvent, "shown"), 1);
  // Both taps are reported, the one without a network too, though only one led to a visit.
  EXPECT_EQ(reports.Count(kEvent, "follow_us"), 2);
  EXPECT_EQ(reports.Count(kEvent, "close"), 1);

  Tap("Menu/FollowUs");
  Back();
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
  EXPECT_TRUE(game.IsShown("Paused")) << "the key closes one thing at a time";
}

TEST_F(FollowUs, OnlyAVisitTakesTheBlipAwayAndFromEveryButton) {
  HeardReports reports;
  Tap("Header/Pause");
  Tap("Menu/Settings");
  ExpectTheNoticeOffline("Panel/Follow");
  EXPECT_TRUE(game.IsShown("Panel/Follow/Blip"));
  EXPECT_FALSE(StoredSettings::FollowInstagram());

  Tap("Panel/Follow");
  EXPECT_EQ(visits, 1);
  EXPECT_EQ(reports.Count(kEvent, "pause_settings"), 2);
  // The blip goes from the settings and from the pause menu at once, after a visit made from just
  // one of them.
  EXPECT_FALSE(game.IsShown("Panel/Follow/Blip") || game.IsShown("FollowUs/Follow/Blip"));
  Back();
  // Back from the settings, a later missing network must be put down to the pause screen again.
  EXPECT_EQ(RunState::Firebase_Event_No_Internet_Source, "pausescreen");
}

TEST_F(FollowUs, TheResultScreenReportsItsPage) {
  styling::PlayToTheEnd(game);
  results::Claim(game);
  game.Wait(1);
  // Starts listening only now, so that reports from playing the level are not counted.
  HeardReports reports;
  Tap("Extras/Follow");
  EXPECT_EQ(visits, 1);
  // One tap sends two reports: the shared one naming this screen, and the screen's own naming the
  // button.
  EXPECT_EQ(reports.Count(kEvent, "chapter_endscreen_2"), 1);
  EXPECT_EQ(reports.Count("chapter_endscreen_2", "insta"), 1);
}
