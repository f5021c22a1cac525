/*
 * Follows the news about fresh items from the configuration to the popup and to the record of what
 * the player has seen. One test works on a level, one on the home screen across two runs that
 * share a folder, and one on the stored progress alone. The popup tests drive the real game
 * through Playtest, so waits and back presses have to keep pace with its scenes.
 */
#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {

// Returns the first of the levels 0 to 199 with seasonal items, or -1 if there is none.
int FirstSeasonalLevel(const FreshArrivalConfig& config) {
  for (int level = 0; level < 200; ++level)
    if (config.LevelContainSeasonalItems(level, GameMode::SinglePlayer)) return level;
  return -1;
}

TEST(FreshArrivals, OnlySeasonalItemsMakeALevelSeasonalAndItTellsOfThemOnce) {
  Playtest game;
  styling::Arrive(game);
  // A copy, so that clearing the flags below leaves the game's own configuration seasonal for the
  // popup.
  FreshArrivalConfig config = *Qorv::GameManager::freshArrivalConfig;
  const int level = FirstSeasonalLevel(config);
  ASSERT_GE(level, 0);
  for (FreshArrivalData& group : config.freshArrivalDatas)
    for (FreshArrivalItemInfo& entry : group.freshArrivalItemInfos) {
      EXPECT_TRUE(GameDataManager::GetOutfitInfo(group.category, entry.item)) << entry.item;
      entry.isSeasonal = false;
    }
  // The flags were changed by hand, so the configuration is set up again before its levels are
  // asked.
  config.InitConfig();
  EXPECT_EQ(FirstSeasonalLevel(config), -1);

  styling::OpenLevel(game, level);
  for (bool isFirstTime : {true, false}) {
    InGameScript::instance->ShowFreshArrivalPopup();
    ASSERT_EQ(game.IsShown("FreshArrivalPopup"), isFirstTime);
    // The popup takes two back presses to close. In the second round it is not shown, so nothing
    // is pressed.
    for (int page = 0; isFirstTime && page < 2; ++page) {
      game.PressBack();
      game.Wait(0.5);
    }
  }
}

TEST(FreshArrivals, AfterEachUpdateHomeTellsOfThemOnce) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    journey::PlayFirstRun(game);
    EXPECT_FALSE(game.IsShown("FreshArrivalPopup")) << "to a new player nothing is news";
    // Writes version 12 into the save, which makes the next start look like the first one after an
    // update. It must be saved before the run quits.
    Saved::INSTALLED_VERSION = Saved::CURRENT_VERSION = 12;
    GameDataManager::SavePlayerData(false);
    World::Quit();
  });
  Playtest game;
  // The folder has to be chosen before the game starts again, or the earlier run's save would not
  // be found.
  Places::Use(folder);
  journey::StartAgain(game);
  while (!game.IsShown("FreshArrivalPopup")) {
    game.PressBack();  // the invitation to sign in comes first
    game.Wait(1);
  }
  game.Tap("Awesome");
  game.WaitFor([] { return journey::IsAt("SpecialEvents"); });
  game.PressBack();
  game.WaitFor([] { return journey::IsAt("MainMenu"); });
  // Gives the popup time to come up a second time, which it must not do.
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("FreshArrivalPopup"));
}

TEST(FreshArrivals, AnItemIsSeenOnce) {
  Playtest game;
  EXPECT_FALSE(FreshArrivalProgress::IsAlreadyChecked("dress_60", Category::Dress));
  // Marking the same item twice must leave one entry in its list.
  for (int i = 0; i < 2; ++i) FreshArrivalProgress::UpdateNewTagItem("dress_60", Category::Dress);
  EXPECT_TRUE(FreshArrivalProgress::IsAlreadyChecked("dress_60", Category::Dress));
  EXPECT_EQ(FreshArrivalProgress::Data().newTagsItemsList.at(0).items.size(), 1u);
}

}  // namespace
