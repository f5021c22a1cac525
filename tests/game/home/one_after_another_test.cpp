// The home screen as a new player meets it: covered at first, and never with two popups at once.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/ui/scroll_view.h"
#include "game/ads/ad_helper.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "game/services/consent/google_cmp_handler.h"
#include "game/ui/popups/popup_transaction.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"

using namespace engine;

namespace {

// Waits for a button of a panel, and taps it when the panel has opened.
void Answer(Playtest& game, const std::string& button) {
  // Both the condition to wait for and the check: a second panel throws as soon as it is seen,
  // even while the awaited button is not there yet.
  auto isAlone = [&] {
    if (Object::FindAll<PopupTransaction>().size() > 1) throw PlayerError("two panels before " + button);
    return game.IsShown(button);
  };
  game.WaitFor(isAlone);
  // Goes on for 100 frames, so that the panel has finished opening and another one arriving late
  // is still caught before the tap.
  for (int frame = 0; frame < 100; ++frame) {
    game.Frame();
    isAlone();
  }
  game.Tap(button);
}

// Leaves a folder in which the terms were shown but not accepted, the state after a first run that
// was broken off.
void QuitAtTheTerms(const std::string& folder) {
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    game.Load("Preloader");
    game.WaitFor([&] { return game.IsShown("Terms/Accept"); }, 15);
    World::Quit();
  });
}

TEST(HomePopups, AfterAnInterruptedFirstRunComeOneAfterAnother) {
  const std::string folder = Places::Persistent() + "/player";
  QuitAtTheTerms(folder);
  Playtest game;
  Places::Use(folder);
  // Both switches must be set before the start, so that the consent form is asked for as in the
  // European Economic Area.
  Qorv::CMP::GoogleCMPHandler::SetUSE_DEBUG_MODE(true);
  Qorv::CMP::GoogleCMPHandler::SetIS_DEBUG_GEGOGRAPHY_EEA_ON(true);
  journey::StartAgain(game);
  // These two have a fixed order. Sign-in and consent form follow in either order, so the test
  // sees which comes first and then expects the other.
  for (const char* button : {"Notice/Accept", "Begin"}) Answer(game, button);
  game.WaitFor([&] { return game.IsShown("NotNow") || game.IsShown("ConsentForm"); });
  const bool isSignInFirst = game.IsShown("NotNow");
  // Waits long enough with the form open for CloseWait to appear, which must not happen below the
  // form.
  if (!isSignInFirst) game.Wait(7);
  EXPECT_FALSE(game.IsShown("CloseWait")) << "it would lie out of reach";
  Answer(game, isSignInFirst ? "NotNow" : "Form/Accept");
  Answer(game, isSignInFirst ? "Form/Accept" : "NotNow");
}

TEST(HomePopups, ANoticeThatWasClosedComesAtTheNextStart) {
  const std::string folder = Places::Persistent() + "/player";
  QuitAtTheTerms(folder);
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::StartAgain(game);
    // Closes the notice instead of accepting it, and finishes the welcome. The next start must
    // therefore bring the notice again, but not the coins.
    for (const char* button : {"Notice/Close", "Begin", "NotNow"}) Answer(game, button);
    World::Quit();
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  game.WaitFor([&] { return game.IsShown("TermsLink"); });
  game.Wait(0.5);
  const HeardReports reports;
  Device::Facts().network = Reachability::None;
  game.Tap("TermsLink");
  game.Wait(1);
  EXPECT_EQ(reports.Count("display_no_internet_popup", "termsandconditions_button"), 1);
  // The missing network is a second question over the notice. Once it is answered, the notice is
  // still there to be accepted.
  game.Tap("NoInternetPanel/Ok");
  game.Wait(1);
  Device::Facts().network = Reachability::LocalNetwork;
  Answer(game, "Notice/Accept");
  // The ads may start only after the notice is accepted; if accepting did not lead there, this
  // wait would fail.
  game.WaitFor([] { return QorvAdHelper::isAdSDKInitilized; });
  EXPECT_EQ(Saved::CoinBalance, 18'000);
}

TEST(HomePopups, TheInvitationToSignInComesAtEachStartUntilItIsTaken) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, journey::PlayFirstRun);
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::StartAgain(game);
    Answer(game, "Panel/SignIn");
    // Gives the sign-in time to finish before quitting, since an unfinished one would bring the
    // invitation back.
    game.Wait(3);
    World::Quit();
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  // With the welcome done and the player signed in, nothing is left to cover the home screen.
  EXPECT_FALSE(MainMenuScript::instance->IsCovered());
}

TEST(HomePopups, TheBackKeyClosesOnlyTheNoticeOverTheIntro) {
  Playtest game;
  Device::Facts().network = Reachability::None;
  game.Load("Preloader");
  game.WaitFor([&] { return game.IsShown("TermsLink"); }, 15);
  game.Tap("TermsLink");
  game.Wait(1);
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(Scenes::IsOpen("NoInternet"));
  // One press closes one thing: the notice goes, and the exit question must not come up with the
  // same press.
  EXPECT_FALSE(game.IsShown("Exit"));

  Device::Facts().network = Reachability::LocalNetwork;
  // Returning false stands for a device that cannot open the address, so the game has to show it
  // as text.
  Device::openWith = [](const std::string&) { return false; };
  game.Tap("TermsLink");
  game.Wait(1);
  EXPECT_EQ(game.TextOf("Infopopup/Panel/Text"), AppConfiguration::PRIVACY_CONFIG.TermsOfServiceURL)
      << "she can read the terms without a browser here";
  game.PressBack();
  game.Wait(1);
  // The first press closed the text; only this one, with nothing left over the intro, asks about
  // leaving.
  game.PressBack();
  EXPECT_TRUE(game.IsShown("Exit"));
}

TEST(HomePage, IsCoveredUntilTheWelcomeAndThenShowsWhatIsLocked) {
  Playtest game;
  game.Load("Preloader");
  journey::AcceptTheTerms(game);
  EXPECT_TRUE(game.IsShown("Cover"));
  for (const char* button : {"Begin", "NotNow"}) Answer(game, button);
  game.Wait(1);
  EXPECT_EQ(game.TextOf("Lock/Distance"), "Play the style diary to open this");

  // The wheel scrolls the page, also over what scrolls sideways.
  const Rect& page = *MainMenuScript::instance->homeScroll->content;
  // Both places are tried, since a sideways list under the pointer could keep the wheel to itself.
  for (glm::vec2 place : {glm::vec2(540, 1500), glm::vec2(300, 1000)}) {
    const float before = page.AnchoredPosition().y;
    Pointer::Scroll(place, {0, -1});
    game.Wait(0.3f);
    // Turning the wheel by -1 moves the content up, so its y grows.
    EXPECT_GT(page.AnchoredPosition().y, before);
  }
}

TEST(HomePage, ShowsNoLockToWhoHasOnlyTheLevelsOfARestoredProgress) {
  Playtest game;
  journey::PlayFirstRun(game);
  // Sets the count alone, without looks of completed levels, and loads the screen anew so that the
  // lock is decided from it.
  Saved::LevelsPlayed = 4;
  game.Load("MainMenu");
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Lock/Distance"));
}

}  // namespace
