// The scene "PopUp", played by touch over the gallery of all popups.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "engine/ui/fade_group.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/info_popup.h"
#include "game/ui/popups/popup.h"
#include "game/ui/popups/popup_transaction.h"
#include "tests/support/stand_ins.h"

using namespace engine;
using Qorv::GameManager;

namespace {

// A result screen that notes what the popups ask of it. Like the real one, it hands the back key to the popup
// over it first.
class Results final : public ResultScreen {
 public:
  void OnClickNextButton() override { asked += "next "; }
  // The order and number of the calls matter, so they are written into one string that the tests
  // compare as a whole.
  void HandleBackButton() override {
    asked += "back ";
    // The popup may answer by calling this screen again, which then stands after "back " in the
    // notes.
    if (PopUp::instance) PopUp::instance->OnBackButtonHandler();
  }
  void onBackPressed(bool) override { asked += "press "; }
  void ClaimFromSettings() override { asked += "claim "; }
  void LoadStyleDiaryNextLevel() override { asked += "level "; }
  GameScreen Page() const override { return GameScreen::chapter_endscreen_2; }
  void ReportPage(GameScreen, std::string_view, std::string_view) const override {}
  Object* PopupParent() const override { return nullptr; }
  std::string asked;
};

class Popups : public testing::Test {
 protected:
  // The gallery gets its own receiver for the back key, which the tests press to close popups.
  Popups() { Object::Make("Back")->Add<BackButtonScript>(); }
  void Open(const std::string& panel) {
    LevelLoader::LoadLevelAdditive("PopUp", panel);
    game.Wait(0.6);
  }
  // Nothing is left that a player would touch instead of the screen below.
  void ExpectNothingLeft(const std::string& after) {
    // The scene and the static instance are checked apart, because either could outlive the other.
    // The tap on a button of the gallery then finds covers that neither of them would reveal.
    EXPECT_FALSE(Scenes::IsOpen("PopUp")) << after;
    EXPECT_FALSE(PopUp::instance) << after;
    EXPECT_NO_THROW(game.Tap("German")) << after;
  }
  Playtest game{"Popups"};
};

TEST_F(Popups, EachPanelOpensAndCloses) {
  for (const PopupPanel& panel : PopupPanel::All()) {
    if (std::string_view(panel.name) == "SpecialEventEnd") continue;  // its close button leads home
    const std::string name(panel.name);
    game.Tap("Panels/" + name);
    game.Wait(0.6);
    ASSERT_TRUE(PopUp::instance && PopUp::instance->Shown()) << name;
    EXPECT_TRUE(game.IsShown("Panels/" + std::string(panel.object))) << name;
    // While a panel is open the button below must be out of reach, the opposite of what is
    // expected after closing.
    EXPECT_THROW(game.Tap("German"), PlayerError) << name << " lets touches through";
    // Not every panel has a close button. One is left by claiming, and the remaining ones only by
    // the back key.
    if (game.IsShown("PopUp/Close") || PopUp::instance->Shown()->FindDeep("Close")) game.Tap("Close");
    else if (name == "NewDiamondUpdate") game.Tap("Claim");
    else game.PressBack();
    game.WaitFor([] { return !Scenes::IsOpen("PopUp"); }, 3);
    ExpectNothingLeft(name);
  }
  EXPECT_FALSE(game.HasLogged("action")) << game.Errors();
}

TEST_F(Popups, AnUnknownNameCoversNothing) {
  Open("UnlockVote");
  EXPECT_NO_THROW(game.Tap("German"));
  // An unknown name shows no panel that could close the scene, so the test unloads it itself.
  LevelLoader::UnloadAdditive("PopUp");
  game.Wait(0.1);
  ExpectNothingLeft("an unknown name");
}

// The moments after a tap on the close button at which the next popup opens: in the same frame, in the middle
// of the shrinking, and around its end.
TEST_F(Popups, OneThatOpensWhileAnotherClosesIsTheOnlyOne) {
  // Each round shifts the second opening by one frame, from 0 to 23 frames after the close. The
  // end of the first popup must neither take the second one with it nor leave the scene behind it.
  for (int frames = 0; frames < 24; ++frames) {
    Open("AdRemoved");
    PopUp::instance->Close();
    for (int i = 0; i < frames; ++i) game.Frame();
    LevelLoader::LoadLevelAdditive("PopUp", "MentorPopup");
    game.Wait(0.7);
    const std::string when = "after " + std::to_string(frames) + " frames";
    ASSERT_TRUE(game.IsShown("MentorPopup")) << when;
    game.Tap("MentorPopup/Ok");
    game.Wait(0.6);
    ExpectNothingLeft(when);
  }
}

TEST_F(Popups, OpenedTwiceItClosesOnce) {
  // Both requests come before any frame has run, so the second arrives while the first is still
  // pending. One press of the back key must then be enough to clear everything.
  LevelLoader::LoadLevelAdditive("PopUp", "GracePlayPanel");
  LevelLoader::LoadLevelAdditive("PopUp", "GracePlayPanel");
  game.Wait(0.6);
  game.PressBack();
  game.Wait(0.6);
  ExpectNothingLeft("two at once");
}

TEST_F(Popups, ClosesWhileItStillOpens) {
  for (double moment : {0.02, 0.08, 0.14, 0.2}) {
    LevelLoader::LoadLevelAdditive("PopUp", "AdRemoved");
    game.Wait(moment);
    game.PressBack();
    // The second press reaches a popup that is already closing, or has not finished opening, and
    // must not upset it.
    game.PressBack();
    game.Wait(0.6);
    ExpectNothingLeft(std::to_string(moment));
  }
}

TEST_F(Popups, TheBackKeyLetsTheResultScreenGoOn) {
  struct Case {
    GameMode mode;
    int level;
    const char* panel;
    const char* asked;
  };
  auto* results = Object::Make("Results")->Add<Results>();
  // The same panel asks for the next level at 76 but only passes the back key on at 77, so the
  // level decides and not the panel alone. Every case presses twice, yet the screen is asked at
  // most once.
  for (const Case& c : {Case{GameMode::SinglePlayer, 76, "PNSAllowPopup", "next "},
                        Case{GameMode::SinglePlayer, 77, "PNSAllowPopup", "back "},
                        Case{GameMode::Multiplayer, 173, "SpecialEventUnLocked", "back "},
                        Case{GameMode::SpecialEvents, 1, "SpecialEventUnLockedComingSoon", "back "},
                        Case{GameMode::SinglePlayer, 1, "SpecialEventEnd", ""}}) {
    CurrentLevel::mode = c.mode;
    CurrentLevel::position = c.level;
    results->asked.clear();
    Open(c.panel);
    game.PressBack();
    game.PressBack();
    game.Wait(0.6);
    EXPECT_EQ(results->asked, c.asked) << c.panel;
    // A panel may still be open after the presses, so the scene is unloaded before the next case
    // begins.
    LevelLoader::UnloadAdditive("PopUp");
    game.Wait(0.1);
  }
}

TEST_F(Popups, ShortOfCoinsOffersTheOtherMode) {
  GameManager::styleEventClicked = true;
  GameManager::coinAmount = 10000;
  // The milestone pairs 35 with 174, and the text about levels has to mention the 35.
  GameDatas::MPUnlockConfig.MultiplayerMilestones = {{35, 174}};
  Open("NotEnoughCoin");
  EXPECT_EQ(game.TextOf("NotEnoughCoin/Balance"), "You have 6000 coins and need 10000.");
  EXPECT_NE(game.TextOf("NotEnoughCoin/Levels").find("35"), std::string::npos);
  // The player came by way of the style events, so only the other mode is offered.
  EXPECT_TRUE(game.IsShown("StyleDiary"));
  EXPECT_FALSE(game.IsShown("StyleEvents"));
  EXPECT_FALSE(game.IsShown("NotEnoughCoin/Hint"));
}

TEST_F(Popups, CoinsOpenTheStyleEventsExactlyAtTheirPrice) {
  Device::Facts().network = Reachability::LocalNetwork;
  auto* home = Object::Make("Home")->Add<HomeStandIn>();
  foundation::Ask().open = [home](Place place, auto&&...) {
    home->asked += std::string(NameOf(place)) + " ";
  };
  // One coin short: the popup about missing coins appears, nothing is unlocked and the locks stay,
  // though the style events are still asked for.
  Saved::CoinBalance = Saved::MultiplayerUnlockCost - 1;
  Open("UnlockStyleEvent");
  EXPECT_EQ(game.TextOf("UnlockMode/Head/Title"), "Style events");
  game.Tap("UnlockMode/Unlock");
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("NotEnoughCoin"));
  EXPECT_EQ(Saved::MultiPlayerUnlocked, 0);
  EXPECT_EQ(home->asked, "style_events ");

  home->asked.clear();
  Saved::CoinBalance = Saved::MultiplayerUnlockCost;
  Open("UnlockStyleEvent");
  game.Tap("UnlockMode/Unlock");
  game.Wait(0.6);
  EXPECT_EQ(Saved::CoinBalance, 0);
  EXPECT_EQ(Saved::MultiPlayerUnlocked, 1);
  EXPECT_EQ(Saved::NoOfMPLevelsUnlocked, 174);
  // The locks have to be hidden before the style events open, and the string fixes that order.
  EXPECT_EQ(home->asked, "hide locks style_events ");
  ExpectNothingLeft("the purchase");
}

TEST_F(Popups, AFullStorageIsToldAgainAfterItWasRead) {
  GameDatas::ShowStorageFull();
  // The second report comes while the first is pending. It must not stack a second popup, since a
  // single tap has to clear the screen.
  GameDatas::ShowStorageFull();
  game.Wait(0.6);
  game.Tap("NotEnoughSpace/Ok");
  game.Wait(0.6);
  ExpectNothingLeft("the storage popup");
  // The warning must return however it was dismissed, so it is closed once with its button and
  // once with the back key.
  GameDatas::ShowStorageFull();
  game.Wait(0.6);
  game.PressBack();
  game.Wait(0.6);
  GameDatas::ShowStorageFull();
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("NotEnoughSpace"));

  game.PressBack();
  game.Wait(0.6);
  // Another panel is asked for right after the warning, before a frame has run. If the warning
  // counted as still showing after that, it would never appear again.
  GameDatas::ShowStorageFull();
  LevelLoader::LoadLevelAdditive("PopUp", "HairMaskPopup");
  game.Wait(0.6);
  game.PressBack();
  game.Wait(0.6);
  GameDatas::ShowStorageFull();
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("NotEnoughSpace")) << "also after another panel has overtaken it";
}

TEST_F(Popups, ANoticeThatIsFilledAgainCallsBothBack) {
  std::string calls;
  auto show = [&](const char* name) {
    // The name is captured by value because the callback runs after this helper has returned,
    // while the string of calls lives until the end of the test.
    Infopopup::CreateInfoPopup("whoops_text", "better_internet", "letsstyle", [&, name] { calls += name; });
    game.Wait(0.6);
  };
  show("a");
  // Leaving by the back key discards the notice without calling its callback, so "a" never turns
  // up, not even with the later tap.
  game.PressBack();
  game.Wait(0.1);
  EXPECT_FALSE(Infopopup::Instance);
  EXPECT_EQ(calls, "");
  show("b");
  // The notice from "b" is still open and is filled again. Its callback is kept beside the new
  // one, and one tap runs both in the order in which they came.
  show("c");
  game.Tap("Infopopup/Panel/Ok");
  game.Wait(0.1);
  EXPECT_EQ(calls, "bc");
  EXPECT_NO_THROW(game.Tap("German"));
}

TEST_F(Popups, APanelReportsOnceThatItHasOpenedAndClosed) {
  std::string calls;
  auto note = [&](bool isOpen) { calls += isOpen ? "open " : "closed "; };
  Open("AdRemoved");
  auto* transaction = PopUp::instance->Shown()->Get<PopupTransaction>();
  transaction->DisablePanel(note);
  // A second request while the panel is closing is swallowed together with its callback, so
  // "closed " is noted once.
  transaction->DisablePanel(note);
  game.Wait(0.6);
  EXPECT_EQ(calls, "closed ");
  transaction->DisablePanel(note);
  game.Wait(0.6);
  EXPECT_EQ(calls, "closed ") << "a hidden panel has nothing to close";
  transaction->EnablePanel(note);
  transaction->EnablePanel(note);
  game.Wait(0.2);
  EXPECT_EQ(calls, "closed open ") << "told while the panel still swings";
  // Opening interrupts the closing after a tenth of a second. The closing then never reports,
  // which is why the string gains only another "open ".
  transaction->DisablePanel(note);
  game.Wait(0.1);
  transaction->EnablePanel(note);
  game.Wait(0.6);
  EXPECT_EQ(calls, "closed open open ");
  // The interrupted closing had already begun to change the size, so the panel must come back to
  // its full scale.
  EXPECT_FLOAT_EQ(transaction->GetObject()->LocalScale().x, 1);
}

TEST_F(Popups, TheDarkBehindADialogComesAndGoesWithItsPanel) {
  Object* dialog = Object::Make("Dialog", &game.Find("Canvas"));
  // The dialog is switched off before its parts are made, so that their appearing starts with the
  // activation in the loop and not here.
  dialog->SetActive(false);
  const auto* dark = Layouts::Make("kit/dim", dialog);
  const auto* panel = Layouts::Make("kit/panel", dialog);
  const auto alpha = [](const Object* object) {
    const auto* fade = object->Get<FadeGroup>();
    // An object without a fade group is drawn at full strength, hence 1.
    return fade ? fade->Alpha() : 1;
  };
  // The second round proves that closing leaves the dialog fit to be opened again, with both parts
  // starting afresh.
  for (int time = 0; time < 2; ++time) {
    dialog->SetActive(true);
    game.Frame();
    EXPECT_LT(alpha(dark), 0.5f);
    game.Wait(0.5);
    EXPECT_EQ(alpha(dark), 1);
    EXPECT_EQ(alpha(panel), 1);
    CloseDialog(dialog);
    game.Wait(0.15);
    EXPECT_LT(alpha(dark), 0.1f);
    EXPECT_LT(alpha(panel), 0.8f);
    game.Wait(0.5);
    // The dialog stays active while its parts fade and is switched off only at the end.
    EXPECT_FALSE(dialog->IsActive());
  }
}

}  // namespace
