// What the game reads before its first screen. The limit for a full game, with the saved records, is 150 ms
// from a warm disk.
#include <fmt/format.h>

#include "bench/support.h"
#include "engine/core/json.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/levels/event_data.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/tables/static_tables.h"
#include "game/persistence/saved_records.h"

namespace {

constexpr int kLevels = 252, kCategories = 54, kItems = 3000;

// As it ships in this build; with nothing to read while the content is not built.
void ShippedTables(benchmark::State& state) {
  for (auto _ : state) ReadStaticTables();
}
BENCHMARK(ShippedTables)->Unit(benchmark::kMillisecond);

struct Inventory {
  std::vector<Table> tables;
};
DESCRIBE(Inventory, tables)

// The files of a full game, in the forms of the shipped ones.
class FullGame {
 public:
  FullGame() {
    EventDataCollection levels;
    LockedItemCurrecyData prices(1);
    PlayerStateScriptObj player;
    for (int id = 0; id < kLevels; ++id) {
      EventData level;
      level.id = id;
      level.name = level.description = "A garden full of roses at the end of summer";
      for (int item = 0; item < 20; ++item) {
        level.canvas.push_back("dress");
        level.scores.push_back(5);
      }
      for (int look = 0; look < 3; ++look) level.bestScoreType.push_back({level.canvas});
      levels.AddList(level);
      auto& look = *player.SinglePlayerEventInfos.emplace_back(std::make_shared<EventInfo>());
      look.eventID = id;
    }
    for (int category = 0; category < kCategories; ++category) {
      auto kind = static_cast<MyGame::Category>(category);
      std::string word = MyGame::GameVariables::GetCategoryName(kind);
      OutfitDatas layouts;
      Inventory inventory;
      for (int number = 1; number <= kItems / kCategories; ++number) {
        std::string id = fmt::format("{}_{}", word, number);
        OutfitInfo& layout = layouts.outfitLayerDatas.emplace_back(OutfitInfo{
            .id = id, .layerName = word, .assetBundleName = word + "_bundle", .placement = "neck"});
        for (const char* model : {"brd_a", "brd_b", "bms_a"})
          layout.coordinatesList.push_back({model, {1.25f, 2.5f, 1}});
        inventory.tables.emplace_back(id);
        player.tableProgression.GetData(kind, number, false);
      }
      prices.lockedItemCurrencyList.emplace_back(kind, fmt::format("{}_1,0,500", word));
      Write(fmt::format("outfit{}", category), layouts);
      Write(fmt::format("inventory{}", category), inventory);
    }
    Write("levels", levels);
    Write("prices", prices);
    Write("player", player);
    Write("game", GameDataScriptObj());
  }

  void Read() {
    for (int category = 0; category < kCategories; ++category) {
      Take<OutfitDatas>(fmt::format("outfit{}", category));
      for (Table& row : Take<Inventory>(fmt::format("inventory{}", category)).tables) row.SetPaths();
    }
    Take<EventDataCollection>("levels");
    Take<LockedItemCurrecyData>("prices");
    Take<PlayerStateScriptObj>("player");
    Take<GameDataScriptObj>("game");
  }

 private:
  static std::string Path(const std::string& name) { return engine::Places::Temporary() + "/bench/" + name; }
  template <class T>
  static void Write(const std::string& name, const T& value) {
    engine::Files::Write(Path(name), engine::ToJson(value));
  }
  template <class T>
  static T Take(const std::string& name) {
    return engine::FromJson<T>(engine::Files::ReadText(Path(name)).value());
  }
};

void TablesAndRecordsOfAFullGame(benchmark::State& state) {
  FullGame game;
  for (auto _ : state) game.Read();
}
BENCHMARK(TablesAndRecordsOfAFullGame)->Unit(benchmark::kMillisecond);

}  // namespace
