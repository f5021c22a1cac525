/*
 * Checks how downloaded tables replace the built-in ones and how the game data manager answers
 * questions at and beyond their edges. Texts are handed to the Overwrite methods, or rows are put
 * straight into StaticTables, and then read back through the manager. StaticTables, Saved and
 * CurrentLevel are global, so a test sets what it relies on before it asks.
 */
#include <gtest/gtest.h>

#include "game/foundation/levels/level_source.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/gamedata/tables/static_tables.h"
#include "game/persistence/saved.h"

using Manager = GameDataManager;
using Texts = std::vector<std::string>;

namespace {

TEST(Tables, AreReplacedWholeOrNotAtAll) {
  auto& single = StaticTables::Get().singlePlayer;
  Manager::OverwriteCoinMultiplierData(R"({"version":"3.2","coin_multiplier_per_level":[90,120.5]})",
                                       GameMode::SinglePlayer);
  EXPECT_EQ(Saved::CoinMultiplierDataVersion, 3.2f);
  // Covers no text, a wrong outer type, missing keys, an empty list and an entry that is no
  // number. The last two carry version 9, so noting the version before checking the list would
  // show.
  for (const char* bad : {"", "[]", "{}", R"({"version":"9","coin_multiplier_per_level":[]})",
                          R"({"version":"9","coin_multiplier_per_level":["x"]})"})
    Manager::OverwriteCoinMultiplierData(bad, GameMode::SinglePlayer);
  EXPECT_EQ(single.coinMultipliers, (std::vector{90.f, 120.5f}));
  EXPECT_EQ(Saved::CoinMultiplierDataVersion, 3.2f);

  // An older table counts all the same, only its version is not noted; nor is one that is no text.
  Manager::OverwriteCoinMultiplierData(R"({"version":7,"coin_multiplier_per_level":[5]})",
                                       GameMode::SinglePlayer);
  // Level 30 lies far beyond a table of one entry and still gets that entry.
  EXPECT_EQ(Manager::GetCoinMultiplierForLevel(30, GameMode::SinglePlayer), 5);
  EXPECT_EQ(Saved::CoinMultiplierDataVersion, 3.2f);

  Manager::OverwriteItemCostDataV2("4@dress|dress_1,0,5");
  // The number before the @ is the version. Apart from it, only the closing semicolon differs from
  // the text above, and this text is refused: version 4 remains.
  Manager::OverwriteItemCostDataV2("9@dress|dress_1,0,5;");
  EXPECT_EQ(Manager::ItemCostData().version, 4);
}

TEST(Tables, ReadPastTheirEndAsTheyShould) {
  auto& tables = StaticTables::Get();
  tables.versus.order = {5, 3};
  tables.singlePlayer.order = {4, 2};
  // Multiplayer orders hold numbers one above the ids: 5 at place 0 gives id 4. Place 9 is past
  // the end and gets the last entry, 3, hence id 2.
  EXPECT_EQ(Manager::GetLevelOrder(GameMode::Multiplayer, 0), 4);
  EXPECT_EQ(Manager::GetLevelOrder(GameMode::Multiplayer, 9), 2);
  EXPECT_EQ(Manager::GetLevelOrder(GameMode::NONE, 1), 2);
  EXPECT_EQ(Manager::GetLevelOrder(GameMode::SpecialEvents, 1), 0);
  EXPECT_EQ(Manager::GetLevelOrderIndex(GameMode::SinglePlayer, 2), -1);
  EXPECT_EQ(Manager::GetIndexLevelOrder(GameMode::Multiplayer, 5), 0);
  EXPECT_EQ(Manager::GetMultiplayerBotScoreControllerDataForLevel(0), 0.9f);
  EXPECT_EQ(Manager::GetMultiplayerEventHeaderDataForLevel(3), 1);
  EXPECT_EQ(Manager::GetScoreMultiplier(3, GameMode::MakeYourDress), 1);
}

TEST(Tables, SplitTheItemsThatALevelFavours) {
  Texts list{" dress_1 , , top_2,", ""};
  // Splitting at the commas gives four parts; spaces are trimmed and the two empty parts dropped.
  EXPECT_EQ(Manager::SplitTaggedItems(list, 0), (Texts{"dress_1", "top_2"}));
  // Level 1 has an empty text, while -1 and 2 lie outside the list; the answer is an empty list
  // for all three.
  for (int level : {-1, 1, 2}) EXPECT_TRUE(Manager::SplitTaggedItems(list, level).empty());
}

TEST(Tables, EventsHaveLayoutsOfTheirOwnWhileTheyRun) {
  struct Event : LevelSource {
    // Mutable, because the const method hands out a pointer through which the layouts can be
    // changed.
    mutable OutfitDatas dresses;
    OutfitDatas* GetOutfitData(MyGame::Category category) const override {
      return category == MyGame::Category::Dress ? &dresses : nullptr;
    }
  } event;
  event.dresses.outfitLayerDatas = {{.id = "dress_900", .placement = "blank"}};
  LevelSource::Set(GameMode::SpecialEvents, &event);
  // Registering the source is not enough. It is asked only once the current mode is the one it was
  // registered for.
  EXPECT_EQ(Manager::GetOutfitPlacement(MyGame::Category::Dress, "dress_900"), "");
  CurrentLevel::mode = GameMode::SpecialEvents;
  EXPECT_EQ(Manager::GetOutfitPlacement(MyGame::Category::Dress, "dress_900"), "blank");
  EXPECT_EQ(Manager::GetOutfitInfo(MyGame::Category::Top, "top_1"), nullptr);
}

}  // namespace
