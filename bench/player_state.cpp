// What the player waits for while playing: a save may hold up a frame for 20 ms, opening a tray of 300 items
// for 1 ms.
#include <fmt/format.h>

#include "bench/support.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/inventory.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/scriptable_object_holder.h"

namespace {

using MyGame::Category;

// A player who has finished the game and owns a third of its 3,000 items. All inventories have changed.
void SaveOfEverything(benchmark::State& state) {
  engine::Places::Use(engine::Places::Temporary() + "/bench");  // not over the developer's own game
  ScriptableObjectHolder::Init();
  for (int level = 0; level < 78; ++level)
    QorvPlayerState::GetEventInfo(MyGame::EventCategory::StyleDiary, level, false);
  for (int level = 0; level < 174; ++level)
    QorvPlayerState::GetEventInfo(MyGame::EventCategory::OnlineContest, level, false);
  for (int item = 0; item < 3000; ++item) {
    Saved::tableProgression.GetData(static_cast<Category>(item % 54), item / 54, false);
    if (item % 3 == 0) QorvPlayerState::SetItemUnlockedByCoin(fmt::format("dress_{}", item));
  }
  for (auto _ : state) {
    for (int category = 0; category < 54; ++category)
      if (auto* inventory = QorvPlayerState::GetInventoryConfig(static_cast<Category>(category)))
        inventory->CanSaveLocal();
    QorvPlayerState::Save(false);
    state.PauseTiming();
    engine::FileWriter::Finish();
    state.ResumeTiming();
  }
}
BENCHMARK(SaveOfEverything)->Unit(benchmark::kMillisecond)->Iterations(30);

// An event with 300 dresses, a third of which its level favours.
struct BigWardrobe : LevelSource {
  std::vector<Table> dresses;
  mutable OutfitDatas layouts;
  std::vector<std::string> favoured;

  BigWardrobe() {
    for (int number = 1; number <= 300; ++number) {
      std::string id = fmt::format("dress_{}", number);
      layouts.outfitLayerDatas.push_back({.id = id});
      if (number % 3 == 0) favoured.push_back(id);
      dresses.push_back(engine::FromJson<Table>(fmt::format(
          R"({{"m_label":"{}","m_category":"Modern","m_character":"brd_a","m_assetBundleTag":"A"}})", id)));
      dresses.back().SetPaths();
    }
  }
  std::vector<Table>* GetSourceTable(Category) override { return &dresses; }
  OutfitDatas* GetOutfitData(Category) const override { return &layouts; }
  std::vector<std::string> GetTaggedItemsForLevel(int, const std::string&) const override { return favoured; }
  std::string ModelId(int) const override { return "brd_a"; }
};

void TrayOf300Items(benchmark::State& state) {
  BigWardrobe event;
  LevelSource::Set(GameMode::SpecialEvents, &event);
  CurrentLevel::mode = GameMode::SpecialEvents;
  if (auto* prices = engine::Resources::Get<ItemPriceConfig>(ItemPriceConfig::ASSET_PATH)) {
    prices->LoadData();
    Qorv::GameManager::itemPriceConfig = prices;
  }
  std::vector<std::string> bundles{"modern_brd_a_dress_a"};
  for (int other = 0; other < 100; ++other) bundles.push_back(fmt::format("modern_brd_a_shoes_{}", other));
  for (auto _ : state)
    benchmark::DoNotOptimize(
        QorvPlayerState::GetTablesV2(Category::Dress, bundles, true, GameMode::SpecialEvents));
  LevelSource::Set(GameMode::SpecialEvents, nullptr);
  CurrentLevel::mode = GameMode::NONE;
}
BENCHMARK(TrayOf300Items)->Unit(benchmark::kMicrosecond);

}  // namespace
