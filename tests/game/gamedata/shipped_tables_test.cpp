// All tables as they ship. Without the built content (target "content") there is nothing to look at.
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/static_tables.h"

namespace {

// Turns each logged error into a test failure, so that loaders which merely log a bad table are
// checked as well.
class ShippedTables : public testing::Test {
 protected:
  void SetUp() override {
    // One table stands for the whole content. GTEST_SKIP leaves SetUp at once, so neither the
    // listener is set nor the test body run.
    if (engine::Resources::Find("ItemPriceData", {".json"}).empty())
      GTEST_SKIP() << "the content is not built";
    engine::Log::Listen([](engine::LogLevel level, std::string_view text) {
      if (level >= engine::LogLevel::Error) ADD_FAILURE() << text;
    });
  }
};

TEST_F(ShippedTables, KnowEveryLevelOfTheirOrders) {
  GameDataManager::Init();
  AssetBundleLevelInfo::Load();
  for (GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer}) {
    const LevelTables& tables = StaticTables::Get().Of(mode);
    // Checked with ASSERT, since the loop below takes its number of places from the order.
    ASSERT_EQ(tables.order.size(), static_cast<std::size_t>(LevelRules::GetMaxLevel(mode)));
    EXPECT_GE(tables.coinMultipliers.size(), 1u);
    EXPECT_GE(tables.scoreMultipliers.size(), 1u);
    for (int place = 0; place < static_cast<int>(tables.order.size()); ++place) {
      int id = GameDataManager::GetLevelOrder(mode, place);
      SCOPED_TRACE(id);
      const EventData* level = tables.levels.Find(id);
      ASSERT_TRUE(level);
      level->VerifyEventData();
      // Bundle entries are numbered from one and ids from zero: the level with id 0 looks for
      // entry 1.
      EXPECT_TRUE(AssetBundleLevelInfo::GetLevelInfoData(id + 1, mode));
      // Follows a tagged item the way the game must find it: the item gives its name, the name its
      // category, and the category and item its layout. A tag for an item without a layout fails
      // here.
      for (const char* tag : {"Hot", "Perfect", "Relevant"})
        for (const std::string& item : GameDataManager::GetTaggedItemsForLevel(id, mode, tag))
          EXPECT_TRUE(GameDataManager::GetOutfitInfo(
              MyGame::GameVariables::GetCategoryByName(Table::GetItemName(item)), item))
              << item;
      // The results are dropped; what counts is that the lookups log no error for this model.
      GameDataManager::GetRandomSkintoneAndInner(level->model);
      GameDataManager::GetRandomGroom(level->model);
    }
  }
}

TEST_F(ShippedTables, LoadAsConfigurationsOneAFrame) {
  Qorv::GameManager::Instance();
  // Creating the manager only starts the loading, which needs frames to go on.
  EXPECT_FALSE(Qorv::GameManager::isLoaded);
  // Stops after 60 frames of 0.02 seconds, 1.2 seconds of game time, so that loading which never
  // ends fails at the check below instead of hanging.
  for (int frame = 0; frame < 60 && !Qorv::GameManager::isLoaded; ++frame) {
    engine::World::Step(0.02);
    engine::World::EndFrame();
  }
  ASSERT_TRUE(Qorv::GameManager::isLoaded);
  ASSERT_TRUE(Qorv::GameManager::itemPriceConfig);
  EXPECT_FALSE(Qorv::GameManager::itemPriceConfig->ItemCurrecyData().lockedItemCurrencyList.empty());
  EXPECT_TRUE(Qorv::GameManager::defaultSkintoneConfig && Qorv::GameManager::customerRequestConfig &&
              Qorv::GameManager::levelCardsSO);
}

}  // namespace
