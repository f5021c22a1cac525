// Dressing the model. An item that is in memory may take 1 ms with the reload of the whole look; another one is
// worn within 33 ms and holds up no frame; the pictures of a level stay below 130 MB.
#include <chrono>
#include <thread>

#include "bench/support.h"
#include "engine/render/camera.h"
#include "engine/render/packed_texture.h"
#include "game/character/character_model.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"

namespace {

using namespace engine;
using MyGame::Category;
using Qorv::GameManager;
using Clock = std::chrono::steady_clock;

double MillisecondsSince(Clock::time_point start) {
  return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

// The bride with every item of a large level at hand, and one of each canvas on.
struct Level {
  Level() {
    GameDataManager::Init();
    root->Add<Camera>()->nearest = -1;
    model = CharacterModel::Make("brd_a", root);
    GameManager::currentPlayerEvent = std::make_shared<EventInfo>();
    using enum Category;
    GameManager::ItemCategory = {Dress, Hair, Shoes,    Accessory, Jewellery, Bag,
                                 Eyes,  Lips, Skintone, Outerwear, Groom,     Pet};
    auto& content = AssetBundleAPIBehaviour::Instance();
    for (Category category : GameManager::ItemCategory)
      for (const OutfitInfo& layout : GameDataManager::GetOutfitData(category).outfitLayerDatas) {
        if (!layout.GetCoordinates("brd_a")) continue;
        const auto loading = content.StartRoutine(content.LoadCatalogBundle(
            MyGame::GameVariables::GetCanvasByCategory(category), layout.assetBundleName));
        while (loading.IsRunning()) bench::Frame();
        items.emplace_back(category, layout.GetID());
      }
    for (Category category : GameManager::ItemCategory) Wear(category, 1);
  }
  ~Level() {
    root->DestroyNow();
    AssetBundleAPIBehaviour::Instance().UnloadBundles();
  }
  void Tap(Category category, int number) {
    GameManager::currentPlayerEvent->setValues(category, number);
    model->ActualImageLoader();
  }
  void Wear(Category category, int number) {
    Tap(category, number);
    while (model->IsDressing()) bench::Frame();
  }

  Object* root = Object::Make("Level");
  CharacterModel* model;
  std::vector<std::pair<Category, int>> items;
};

void PutOnAnItemThatIsInMemory(benchmark::State& state) {
  Level level;
  level.Wear(Category::Dress, 2);
  int round = 0;
  for (auto _ : state) level.Tap(Category::Dress, 1 + ++round % 2);
}
BENCHMARK(PutOnAnItemThatIsInMemory)->Unit(benchmark::kMicrosecond);

// Each round is another item. The CPU time is that of the game's own thread, over all frames of the wait.
void TryOnEveryItem(benchmark::State& state) {
  Level level;
  std::size_t next = 0;
  double longestWait = 0, peak = 0;
  for (auto _ : state) {
    const auto [category, number] = level.items[next++ % level.items.size()];
    const Clock::time_point start = Clock::now();
    level.Tap(category, number);
    do {
      std::this_thread::sleep_for(std::chrono::milliseconds(4));
      bench::Frame();
    } while (level.model->IsDressing());
    longestWait = std::max(longestWait, MillisecondsSince(start));
    peak = std::max(peak, double(PackedTexture::UnpackedBytes()));
  }
  state.counters["longest wait ms"] = longestWait;
  state.counters["peak MB"] = peak / (1 << 20);
}
BENCHMARK(TryOnEveryItem)->Iterations(350)->UseRealTime()->Unit(benchmark::kMillisecond);

}  // namespace
