// Signing in, and the question which progress counts.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/services/sign_in/games_account.h"
#include "game/services/sign_in/sign_in_popup.h"
#include "tests/support/journey.h"
#include "tests/support/stand_ins.h"

using namespace engine;

namespace {

// The cloud is a plain file below the current save folder, so a test can plant progress there and
// read back what was sent.
std::string CloudFile() { return Places::Persistent() + "/cloud/PVWSaveGame"; }

// A new device with 12 coins, whose player is invited to sign in.
struct CloudTest : testing::Test {
  Playtest game;

  // The layout must be defined before it is loaded, and its canvas is where the sign-in popup
  // opens. The 12 coins mark this device's progress in the cases below, as 777 marks that of the
  // other.
  CloudTest() {
    Layouts::Define("scenes/Home", "<scene><canvas name='Canvas'/></scene>");
    game.Load("Home");
    ScriptableObjectHolder::Init();
    Saved::CoinBalance = 12;
    home = Object::Make("Home")->Add<HomeStandIn>();
  }

  // What another device has left.
  static void LeaveProgress() {
    // The 5 and 4 levels add up to the 9 that the question shows for the cloud.
    PlayerStateScriptObj other;
    other.CoinBalance = 777;
    other.LevelsPlayed = 5;
    other.MultiPlayerLevelsPlayed = 4;
    Files::Write(CloudFile(), ToJson(other));
  }
  void SignIn() {
    SignInPopupUI::Open(Object::FindAny<Canvas>()->GetObject());
    game.Wait(0.5);
    game.Tap("SignIn");
    // Waiting for the check to begin first keeps a later "not checking" from passing only because
    // nothing had started.
    game.WaitFor([this] { return home->isChecking; }, 1);
    game.Wait(2);
  }
  // This asks for a save and then returns what the file really holds. If sending is held back, the
  // older number comes out, so 777 means that the cloud was left alone. A file that is missing
  // reads as an empty record.
  int CoinsInCloud() {
    QorvPlayerState::Save(true);
    game.Wait(1);
    return FromJson<PlayerStateScriptObj>(Files::ReadText(CloudFile()).value_or("{}")).CoinBalance;
  }

  Ref<HomeStandIn> home;
};

TEST_F(CloudTest, ProgressOfAnotherDeviceIsRestored) {
  Saved::QorvConsentShown = 1;
  LeaveProgress();
  SignIn();
  EXPECT_FALSE(home->isChecking);
  EXPECT_EQ(game.TextOf("Cloud/CoinCount"), "777");
  EXPECT_EQ(game.TextOf("Cloud/LevelCount"), "9");
  EXPECT_EQ(game.TextOf("Device/CoinCount"), "12");
  EXPECT_EQ(CoinsInCloud(), 777) << "nothing is sent before the answer";

  game.Tap("Restore");
  game.Wait(1);
  EXPECT_EQ(Saved::CoinBalance, 777);
  EXPECT_EQ(Saved::INSTALLED_VERSION, 13);
  EXPECT_EQ(Saved::QorvConsentShown, 1) << "the terms were accepted on this device";
  game.Tap("Ok");
  // One more coin tells a new save from the old copy: 777 + 1 = 778 shows that sending works again
  // after the answer.
  Saved::CoinBalance += 1;
  EXPECT_EQ(CoinsInCloud(), 778);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(CloudTest, ThePlayerMayStayWithThisDevice) {
  LeaveProgress();
  SignIn();
  game.Tap("Continue");
  game.Wait(0.5);
  // Staying is an answer too, so this device's progress now replaces the 777.
  EXPECT_EQ(CoinsInCloud(), 12);
}

// The choice counts for one account. Another one is asked about.
TEST_F(CloudTest, ProgressOfAnotherAccountIsNotReplaced) {
  // The cloud is empty at first, so this sign-in settles the choice without a question. The next
  // account must be asked all the same, and its 777 stays until then.
  SignIn();
  EXPECT_EQ(CoinsInCloud(), 12);
  QorvPlugin::Social::Logout();
  Settings::SetText("games.player", "another");
  LeaveProgress();
  SignIn();
  EXPECT_TRUE(game.IsShown("ProgressFoundPopup"));
  EXPECT_EQ(CoinsInCloud(), 777);
}

TEST_F(CloudTest, AQuestionWithoutAnAnswerStaysOpen) {
  LeaveProgress();
  SignIn();
  // Closing the popup chooses neither side, so saves still may not reach the cloud.
  game.Tap("ProgressFoundPopup/Panel/Close");
  EXPECT_EQ(CoinsInCloud(), 777);
  EXPECT_FALSE(ScriptableObjectHolder::hasLoadedCloudSave());
}

TEST_F(CloudTest, AnEmptyCloudTakesThisDevicesProgress) {
  SignIn();
  EXPECT_FALSE(game.IsShown("ProgressFoundPopup"));
  EXPECT_EQ(CoinsInCloud(), 12);
}

TEST_F(CloudTest, AFailureNeverHoldsThePlayerUp) {
  for (const char* fault : {"signin", "cancel", "read"}) {
    // Each round begins signed out and with a fresh 777, so that one fault cannot hide behind the
    // result of another.
    QorvPlugin::Social::Logout();
    LeaveProgress();
    Settings::SetText("games.fault", fault);
    SignIn();
    EXPECT_FALSE(home->isChecking) << fault;
    EXPECT_EQ(CoinsInCloud(), 777) << fault;
    // Only a failed sign-in is explained to the player. The other two end quietly. The string_view
    // makes this a comparison of the text, not of pointers.
    EXPECT_EQ(game.IsShown("Infopopup"), fault == std::string_view("signin")) << fault;
    if (game.IsShown("Infopopup")) game.Tap("Infopopup/Panel/Ok");
    game.Wait(1);
  }
  EXPECT_EQ(Saved::CoinBalance, 12);
}

// Each start tries by itself. On a slow network that is still on its way when she taps.
TEST_F(CloudTest, AFailedTryOfTheGameIsNotTheAnswerToHers) {
  SignInPopupUI::Open(Object::FindAny<Canvas>()->GetObject());
  game.Wait(0.5);
  CloudInitManager& cloud = CloudInitManager::Instance();
  // The game's own attempt is started first, and the tap follows without a wait, so the two
  // overlap. Her attempt has to log in and must not show the failure of the other.
  cloud.StartRoutine(cloud.SignIn(false));
  game.Tap("SignIn");
  game.Wait(2);
  EXPECT_TRUE(QorvPlugin::Social::IsLoggedIn());
  EXPECT_FALSE(game.IsShown("Infopopup"));
}

TEST_F(CloudTest, ACopyCountsWhollyOrNotAtAll) {
  // The coins are valid and come before the broken field, but the balance stays 12, so a copy may
  // not be applied in part.
  EXPECT_FALSE(ScriptableObjectHolder::TakeCloudCopy(R"({"CoinBalance":5,"LevelsPlayed":"many"})"));
  EXPECT_EQ(Saved::CoinBalance, 12);

  // An event that cannot work with the copy ends the restore.
  struct : LevelSource {
    void CheckAndReset() override { throw std::runtime_error("no such event"); }
  } events;
  LevelSource::Set(GameMode::SpecialEvents, &events);
  EXPECT_FALSE(ScriptableObjectHolder::TakeCloudCopy(R"({"CoinBalance":5})"));
  // The source is a local object, so it is taken out again before the test ends.
  LevelSource::Set(GameMode::SpecialEvents, nullptr);
  EXPECT_EQ(Saved::CoinBalance, 12);
}

// Earlier versions did not note the account with the choice. Here "g:1" made it, and then somebody starts anew.
void ExpectAfterAnUpdate(const std::string& player, bool isAsked) {
  // The first run signs in and then deletes the note of the account, which leaves the saves as an
  // earlier version would have. The player is set after Reload, because the stored settings still
  // name "g:1". The cloud file is written after Places::Use, since its path depends on the folder.
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::PlayFirstRun(game);
    Settings::SetText("games.player", "g:1");
    GooglePlus::SignIn();
    game.Wait(3);
    Settings::Delete(CloudInitManager::kChosenFor);
    World::Quit();
  });
  Playtest game;
  Places::Use(folder);
  Settings::Reload();
  Settings::SetText("games.player", player);
  Files::Write(CloudFile(), R"({"CoinBalance":777})");
  journey::StartAgain(game);
  game.Wait(3);
  EXPECT_EQ(game.IsShown("ProgressFoundPopup"), isAsked);
}
// "g:2" did not make the stored choice, so the question has to come. For "g:1" below it must not.
TEST(SavedProgress, OfAnotherAccountIsNotReplacedRightAfterAnUpdate) { ExpectAfterAnUpdate("g:2", true); }
TEST(SavedProgress, OfHerOwnAccountIsNoQuestionAfterAnUpdate) { ExpectAfterAnUpdate("g:1", false); }

// The home screen asks as soon as it is free, once in a run.
TEST(SavedProgress, ThatIsFoundInALevelIsOfferedAtHome) {
  Playtest game;
  journey::PlayFirstRun(game);
  journey::EnterLevel(game);
  Files::Write(CloudFile(), R"({"CoinBalance":777})");
  // In a level the player only gets a message that the progress is not kept yet. The question
  // itself waits for the home screen.
  GooglePlus::SignIn();
  game.WaitFor([&] { return game.IsShown("Infopopup"); });
  EXPECT_EQ(game.TextOf("Infopopup/Panel/Text"), TextLocalization::GetText("signed_in_not_kept_text"));
  game.Wait(1);
  game.Tap("Infopopup/Panel/Ok");

  game.Load("MainMenu");
  game.WaitFor([&] { return game.IsShown("Restore"); });
  game.Wait(1);
  game.Tap("ProgressFoundPopup/Panel/Close");
  game.Wait(1);
  // Loading the home screen again in the same run must not repeat the question, even though it was
  // closed without an answer.
  game.Load("MainMenu");
  game.Wait(3);
  EXPECT_FALSE(game.IsShown("Restore"));
  EXPECT_FALSE(ScriptableObjectHolder::hasLoadedCloudSave());
}

}  // namespace
