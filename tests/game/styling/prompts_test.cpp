// The mentor's words and the small panels over the tray. Those that no button opens are switched on by hand.
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/ui/image.h"
#include "game/character/character_model.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/in_game_script.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/ui/cards/item_card.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {

// Opens a level with jewellery for each test and puts the tips away first, so that the panel under
// test is what meets the next tap or key. TearDown fails any test that leaves an error behind,
// even if its own checks passed.
class Prompts : public testing::Test {
 protected:
  void SetUp() override {
    styling::OpenLevel(game, styling::LevelWith(Category::Jewellery));
    styling::DismissTips(game);
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  void Open(const std::string& panel) {
    game.Find(panel).SetActive(true);
    game.Wait(0.5);
  }
  // One press has to be used up by the panel: it must be gone and "Paused" must not have come up
  // in its place. The assertion ends only this helper, so a panel that never appeared fails here
  // while the calling test goes on.
  void ExpectTheBackKeyToClose(const std::string& panel) {
    game.Wait(1);
    ASSERT_TRUE(game.IsShown(panel)) << panel;
    game.PressBack();
    game.Wait(0.5);
    EXPECT_FALSE(game.IsShown(panel) || game.IsShown("Paused")) << panel;
  }
  Playtest game;
};

}  // namespace

TEST_F(Prompts, TheBackKeyClosesAHintBeforeItPauses) {
  game.Tap("NotYet");
  ExpectTheBackKeyToClose("ToastBack");
  Level().prompts->showToggleClosetPopup();
  ExpectTheBackKeyToClose("ClosetTip");
  game.Tap("Tabs/Jewellery");
  ExpectTheBackKeyToClose("JewelleryHint");

  Level().prompts->showToggleClosetPopup();
  EXPECT_FALSE(game.IsShown("ClosetTip")) << "it is told once";
}

TEST_F(Prompts, WhoIsAskedForACardTakesItWithTheTapThatClosesTheWord) {
  game.Tap("NotYet");
  game.Wait(1);
  const std::string dress = styling::TapCard(game);
  EXPECT_FALSE(game.IsShown("ToastBack"));
  EXPECT_EQ(Level().m_playerCharacter->AppliedDressID(), dress);
}

TEST_F(Prompts, AWordGoesWithATapOrWithTheBackKey) {
  const HeardReports reports;
  for (const char* word : {"SeveralAccessories", "SeveralJewels", "SeveralColours"}) {
    Open(word);
    game.Tap(word);
    EXPECT_FALSE(game.IsShown(word)) << word;
    Open(word);
    ExpectTheBackKeyToClose(word);
  }
  // Both words were opened twice in the loop, yet each is reported once.
  EXPECT_EQ(reports.Count("display_toast_popup", "accessories"), 1);
  EXPECT_EQ(reports.Count("display_toast_popup", "jewellery"), 1);
}

TEST_F(Prompts, AnItemThatMissesTheThemeIsKeptOrTakenOff) {
  const HeardReports reports;
  const std::string dress = styling::TapCard(game);
  // "Yes" has to come first, because "No" takes the dress off and would leave nothing to keep. The
  // empty string stands for a bare figure, with which "Next" must not be offered. Two answers make
  // the two reports counted below.
  for (const auto& [answer, worn] : {std::pair("Yes", dress), {"No", ""}}) {
    Open("OffTheme");
    game.Tap(answer);
    game.Wait(0.5);
    EXPECT_FALSE(game.IsShown("OffTheme"));
    EXPECT_EQ(Level().m_playerCharacter->AppliedDressID(), worn);
    EXPECT_EQ(game.IsShown("DoneButtons/Next"), !worn.empty());
  }
  EXPECT_EQ(reports.Count("incorrect_item_Popup_action"), 2);
}

TEST_F(Prompts, WaysOutThatLeadNowhereLeaveTheLevelPlayable) {
  for (auto way : {&InGameScript::showCaseYourBrand, &InGameScript::openBG}) {
    (Level().*way)();
    game.Wait(0.5);
    const std::string dress = styling::TapCard(game, way == &InGameScript::openBG);
    EXPECT_EQ(Level().m_playerCharacter->AppliedDressID(), dress);
  }
  EXPECT_TRUE(game.HasLogged("There is no panel ShowCaseBrand"));
  // The message about the panel was expected. The log is emptied so that TearDown does not count
  // it as an error.
  Playtest::ForgetLog();
  Level().OnClickYesButtonEventFromSinglePlayer();
  game.WaitFor([] { return journey::IsAt("OfflineEventsLists"); });
}

TEST_F(Prompts, TheCardOfAnOwnedItemFetchesItsPicture) {
  auto* card =
      Layouts::Make("styling/unlocked-outfit", Level().panelForPopup.Get())->Get<UnlockOutfitScript>();
  card->initObject("bag_7");
  // The picture comes some time after initObject, so the sprite is null at first and its name can
  // be read only after this wait.
  game.WaitFor([&] { return card->itemImage->GetSprite() != nullptr; });
  EXPECT_EQ(card->itemImage->GetSprite()->name, "bag_thumb_7");
}
