// The trays of the levels that ship, as a new player opens them.
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;

namespace {

TEST(ShippedTrays, EveryLevelOffersSomethingOnEachCanvas) {
  // Without built content there are no trays to check, so the test is skipped instead of failing.
  if (engine::Places::Shipped("resources/AssetPackList.json").empty())
    GTEST_SKIP() << "the content is not built";
  GameDataManager::Init();
  AssetBundleLevelInfo::Load();
  for (GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer}) {
    // Mode and id must both be set before a tray is asked for, as the choice depends on the
    // current level.
    CurrentLevel::mode = mode;
    for (const EventData& level : GameDataManager::EventsContest(mode).eventData()) {
      CurrentLevel::id = level.id;
      // Items left out are remembered for a whole level, so the memory has to be cleared before
      // the next one.
      QorvPlayerState::ClearIrrelevantItemCache();
      // The lookup is asked with the id plus one, so the level with id 0 is looked up as 1.
      const auto* content = AssetBundleLevelInfo::GetLevelInfoData(level.id + 1, mode);
      ASSERT_TRUE(content) << engine::NameOf(mode) << " level " << level.id;
      for (Category canvas : GameDataManager::EventsContest(mode).Category(level.id))
        EXPECT_FALSE(QorvPlayerState::GetTablesV2(canvas, content->assetBundleList, true, mode).empty())
            << engine::NameOf(mode) << " level " << level.id << ": " << engine::NameOf(canvas);
    }
  }
}

}  // namespace
