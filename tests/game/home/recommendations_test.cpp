// The popup of recommendations, which nothing in the game opens by itself.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "game/analytics/context.h"
#include "game/home/recommendations/recommendation_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"
#include "tests/support/chapters.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"

using namespace engine;
using Qorv::Recommendations::RecommendationManager;

namespace {

// Opens the recommendation popup through the main menu's own check and follows its pages, its
// closing and the ways its tiles lead. Saved values decide what the check shows: the plain Open
// takes them as they stand, while Open with a number first marks the first popup as seen and sets
// the counter to one less, so set 1 is counter 0.
class Recommendations : public testing::Test {
 protected:
  void Open() {
    MainMenuScript::instance->CheckEventsForRecommendationPopup();
    game.Wait(0.6);
  }
  // The built-in set of this number.
  void Open(int set) {
    Saved::FTUERecommmedationPopupShown = true;
    Saved::RecommendationCounter = set - 1;
    Open();
  }
  static bool IsOpen() { return Scenes::IsOpen("RecommendationPopup"); }

  Playtest game;
};

TEST_F(Recommendations, ShowTheFirstSetOnceAndThenTheOthersInTurn) {
  auto set = [](int game) {
    return fmt::format(
        R"({{"RecommendationList": [{{"ModeOption": 4, "Sequence": {}}}, {{"ModeOption": 2}}]}})", game);
  };
  chapters::Configure("recommendation_collection",
                      fmt::format(R"({{"list": [{}, {}, {}]}})", set(0), set(1), set(2)));
  journey::PlayFirstRun(game);
  // A text without a list must not take the configured sets away; the titles below still come from
  // them.
  RecommendationManager::Instance->UpdateRecommendationData("{}");
  const HeardReports reports;
  Open();
  // After the third set the round goes back to the second, not the first, which is kept for the
  // first time. That one wrap is the loop counted below.
  for (const char* title : {"LUCKY SPIN", "SCRATCH CARD", "GIFT", "SCRATCH CARD"}) {
    EXPECT_EQ(game.TextOf("Tile1/Title"), title);
    game.Tap("Tile2");  // voting leads nowhere
    game.Tap("Wide/Next");
  }
  EXPECT_EQ(Saved::RecommendationPopupLoopCount, 1);
  // Two presses in a row, yet only one report may come of them.
  game.PressBack();
  game.PressBack();
  game.Wait(0.6);
  EXPECT_FALSE(IsOpen());
  EXPECT_EQ(reports.Count("mode_upsell_popup", "device_backbutton"), 1);

  RecommendationManager::Instance->UpdateRecommendationData(
      fmt::format(R"({{"list": [{0}, {0}]}})", set(99)));
  Open();
  EXPECT_FALSE(IsOpen()) << "a tile without a look ends it";
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Recommendations, AskForAnAdButNotTheFirstTime) {
  journey::PlayFirstRun(game);
  for (bool isFirst : {true, false}) {
    Open();
    // The first popup has a layout of its own, Three; the later one uses Wide.
    game.Tap(isFirst ? "Three/Close" : "Wide/Close");
    game.Wait(0.6);
    EXPECT_EQ(QorvFireBaseEvents::AdsStatusButtonName == "rec_buttons", !isFirst);
  }
}

TEST_F(Recommendations, LeadWhereTheirEntriesSay) {
  Screen::SetSize(540, 1170);
  journey::PlayFirstRun(game);
  Open();
  game.Tap("Three/Close");
  game.Wait(0.6);

  std::string opened;
  Device::openWith = [&](const std::string& address) { return opened = address, true; };
  Open(4);
  game.Tap("Tile2/Play");
  game.Wait(0.1);
  EXPECT_TRUE(opened.starts_with("https://example.org/tiny-bakery") && !IsOpen());

  struct Way {
    int set;
    const char *tile, *scene;
  };
  for (const Way& way :
       {Way{1, "Tile1", "specialEventsLists"}, Way{1, "Tile2", "SpecialChallenge"},
        Way{3, "Tile1", "specialEventsLists"}, Way{3, "Tile2", "SpecialChallengeLevelSelect"},
        Way{2, "Tile2", "WordConnect"}, Way{5, "Tile2", "Rewards"}}) {
    SCOPED_TRACE(way.scene);
    // Each way leaves the menu for another scene, so the next one needs it loaded anew.
    game.Load("MainMenu");
    game.Wait(1);
    // The daily reward may have opened with the menu and has to go before the popup is asked for.
    if (Scenes::IsOpen("DailyReward")) game.PressBack(), game.Wait(1);
    Open(way.set);
    game.Tap(way.tile);
    game.WaitFor([&] { return Scenes::IsOpen(way.scene); });
    EXPECT_FALSE(IsOpen());
  }
  EXPECT_EQ(game.Errors(), "");
}

}  // namespace
