// The card that introduces a level, on the way from the diary into the styling screen.
#include <gtest/gtest.h>

#include "engine/render/texture.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/customer_requests.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/levels/info/level_info_panel.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/info/npc_info.h"
#include "game/persistence/saved.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using namespace journey;

namespace {

// Follows the card of a level from the diary into the styling screen: its tips, its wishes, its
// buttons and the reports they send. The fixture plays the first run and stops in the diary, so a
// test can still change the saved tips or the wishes before it calls Open. What was set before
// then decides whether the card stops for tips and whether it lists wishes.
class LevelIntroduction : public testing::Test {
 protected:
  void SetUp() override {
    PlayFirstRun(game);
    OpenTheDiary(game);
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  static void KnowsTheCard() {
    // Stores the value that the setting holds once a player has gone through both tips, as the
    // first test below checks at its end.
    Settings::SetInt("FtueLevelInfo", 2);
    Saved::FTUE_LEVEL_CR_DESC_SHOWN = 1;
  }
  static void Wishes(const std::string& keys) {
    // Replaces the whole table, so level 0 has these wishes and no others. The keys are separated
    // by a bar, and an empty string means no wishes.
    auto& table = Qorv::GameManager::customerRequestConfig->customerRequestData_SP;
    table.customerRequestList = {{}};
    table.AddOrUpdate(0, keys);
  }
  void Open() {
    game.Tap("0");
    game.WaitFor([] { return static_cast<bool>(LevelInfoPopup::Instance); });
  }

  Playtest game;
};

}  // namespace

TEST_F(LevelIntroduction, LeadsANewPlayerThroughBothTipsIntoTheLevel) {
  HeardReports reports;
  const std::string name = game.TextOf("0/Title");
  Open();
  for (const char* tip : {"StoryTip", "WishesTip"}) {
    game.WaitFor([&] { return game.IsShown(tip); }, 3);
    // Three seconds without a tap must not move the card on; only Continue leads to the next tip.
    game.Wait(3);
    EXPECT_TRUE(LevelInfoPopup::Instance->m_LevelInfoPanel->IsAppearing()) << "it waits for the player";
    game.Tap("Tips/Continue");
  }
  game.Wait(1);
  EXPECT_EQ(game.TextOf("Card/Head/Title"), name);
  EXPECT_EQ(game.TextOf("Numbered/Number"), "01");
  game.PressBack();
  EXPECT_EQ(reports.Count("display_level_info_popup", "backbutton"), 1);

  game.Tap("FirstCard/First");
  game.WaitFor([] { return Scenes::IsOpen("Ingame"); });
  EXPECT_TRUE(RunState::canShowFtueEndLevel1_sp);
  EXPECT_EQ(reports.Count("start_level", "ftue"), 1);
  EXPECT_EQ(reports.Count("ftue_start_level"), 1);
  EXPECT_EQ(Settings::GetInt("FtueLevelInfo"), 2);
}

TEST_F(LevelIntroduction, StartsNothingWhileItAppearsAndTheLevelOnceAfterwards) {
  KnowsTheCard();
  int starts = 0;
  LevelInfoPopup::CreateInfoPopup([&] { ++starts; });
  game.Wait(0.25);
  // A quarter of a second in, the card is still appearing, so the tap is lost. The same button two
  // seconds later runs the action, so closing the card starts the level as well.
  game.Tap("Card/Head/Close");
  EXPECT_EQ(starts, 0);
  game.Wait(2);
  const std::size_t lines = game.Find("WishList/Lines").Children().size();
  game.Tap("Card/Head/Close");
  LevelInfoPopup::Instance->m_CoolButton->Click();  // a second finger
  EXPECT_EQ(starts, 1);

  game.Wait(0.5);
  // Asking for the card again neither replaces the action given first nor adds the wishes a second
  // time. The next tap runs the old action once more, which makes two starts.
  LevelInfoPopup::CreateInfoPopup([] { ADD_FAILURE() << "the first action stays"; });
  game.Wait(0.5);
  EXPECT_EQ(game.Find("WishList/Lines").Children().size(), lines);
  game.Tap("Main/Cool");
  EXPECT_EQ(starts, 2);
}

TEST_F(LevelIntroduction, ManyWishesScroll) {
  KnowsTheCard();
  Wishes("cool|done_text|nextbutton|you_text|none_text");
  Open();
  game.Wait(3);
  game.Drag("WishList", {0, 120});
  game.Wait(1);
  EXPECT_GT(game.Find("WishList/Lines").GetRect()->AnchoredPosition().y, 50);
  game.Tap("Main/Cool");
}

TEST_F(LevelIntroduction, WithoutWishesItIsAPosterThatWaitsForNoTipAboutThem) {
  // The tips are not marked as seen here. The one about wishes would have nothing to point at, so
  // the card must let the player pass without it.
  Wishes("");
  Open();
  game.Wait(0.1);
  EXPECT_FALSE(game.IsShown("Wishes"));
  EXPECT_EQ(game.Find("Header/Picture").FindDeep("Shown")->Get<Image>()->GetSprite()->name, "poster");
  PassTheCard(game);
  game.WaitFor([] { return Scenes::IsOpen("Ingame"); });
}

TEST_F(LevelIntroduction, OnlyTheSlidingWordOfTheMentorReportsItsTap) {
  analytics::Ask().seasonal = [](int) { return false; };
  HeardReports reports;
  // Both mentors are tapped while the reports are heard, but only the second, which has no button
  // and is tapped beside the box, may add to the count of one.
  NPCInfo::CreateNPCPopup("Look!", 0, 0.5f, "OK", {}, NPCFaceType::Happy);
  game.Wait(0.5);
  game.Tap("Box/Go");
  EXPECT_FALSE(NPCInfo::Instance);
  NPCInfo::CreateNPCPopup("Look!", -200, 0.5f, {}, NPCFaceType::Normal);
  game.Wait(0.6);
  EXPECT_FALSE(game.IsShown("Box/Go"));
  game.Tap("NPCTipsPanel/Around");
  EXPECT_EQ(reports.Count("display_mentor_popup", "tap"), 1);
}

TEST(LevelRoad, LeadsFromTheHomeScreenIntoALevelWhoseCardOpensAgain) {
  Playtest game;
  PlayFirstRun(game);
  Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
  Saved::LevelsPlayed = 6;
  EnterLevel(game, 6);
  styling::DismissTips(game);

  // Begins after the level has been entered, so a count of zero for start_level means that opening
  // the card again did not start it anew.
  HeardReports reports;
  game.Tap("Message");
  game.Wait(0.5);
  // The card counts from one, so level 6 shows 07.
  EXPECT_EQ(game.TextOf("Numbered/Number"), "07");
  const std::string theme = game.TextOf("Theme");
  TextLocalization::SelectLanguage("German");
  EXPECT_NE(game.TextOf("Theme"), theme) << "the settings lie over the level";
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(game.IsShown("Main/Cool"));
  EXPECT_EQ(reports.Count("display_level_info_popup", "ingame"), 1);
  EXPECT_EQ(reports.Count("tip_level_info"), 2);
  EXPECT_EQ(reports.Count("start_level"), 0);
  EXPECT_EQ(game.Errors(), "");
}
