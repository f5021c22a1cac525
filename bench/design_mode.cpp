// A crowded design: 40 pieces, 10 patterns and 20 cut-outs. A frame of dragging may take 1 ms, and opening the
// design again 200 ms.
#include "bench/support.h"
#include "engine/scene/scenes.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/start/pre_game.h"
#include "game/styling/in_game_script.h"

namespace {

using namespace engine;
using enum MyGame::Category;

std::shared_ptr<EventInfo> CrowdedDesign() {
  auto look = std::make_shared<EventInfo>();
  look->MYDDress = 1;
  const std::pair<MyGame::Category, int> counts[] = {{MYDSleeve, 6},   {MYDCollar, 6},   {MYDDraping, 6},
                                                     {MYDBelt, 6},     {MYDSticker, 14}, {MYDTrail, 2},
                                                     {MYDPattern, 10}, {MYDCutout, 20}};
  for (const auto& [kind, count] : counts)
    for (int i = 0; i < count; ++i) {
      const PiecePosition place{0.4f * static_cast<float>(i % 5 - 2), 1.5f - static_cast<float>(i / 3)};
      look->AddMYDItem(kind, i % 6 + 1, place, 0, fmt::format("{}{}", NameOf(kind), i));
    }
  return look;
}

// Its bundles are loaded, as they are when the loading screen shows.
void Prepare() {
  if (!Qorv::GameManager::isLoaded) bench::StartTheGame();
  creations::SubmitMYD(MYDManager::ProgressData(), {.eventInfo = CrowdedDesign()});
  MYDManager::Instance().mode = MYD_MODE::EDIT;
  CurrentLevel::mode = GameMode::MakeYourDress;
  CurrentLevel::id = 0;
  GameDataManager::GetRandomGroom("bms_d");
  GameDataManager::GetRandomSkintoneAndInner("bms_d");
  const auto loading = Qorv::GameManager::Instance().StartRoutine(PreGameScript::DoPrecaching(false));
  bench::FramesUntil("the bundles", [&] { return !loading.IsRunning(); });
}

void Open() {
  const Ref<MYDGameplayManager> last = MYDGameplayManager::Instance;
  const auto& design = MYDGameplayManager::Instance;
  Scenes::Load("Ingame");
  bench::FramesUntil("the design", [&] { return !last && design && !design->IsApplying(); });
}

// The gallery lies in a design level, so one has been open before.
void ReopenACrowdedDesign(benchmark::State& state) {
  Prepare();
  Open();
  for (auto _ : state) {
    state.PauseTiming();
    Prepare();
    state.ResumeTiming();
    Open();
  }
}
BENCHMARK(ReopenACrowdedDesign)->Iterations(3)->Unit(benchmark::kMillisecond);

void DragOnACrowdedDesign(benchmark::State& state) {
  Prepare();
  Open();
  bench::Frames(60);
  ControlledObjectBase& piece = *MYDGameplayManager::Instance->CurrentItems.front();
  InGameScript::instance->currentCategory = piece.category;
  if (!SelectionManager::Instance->Select(piece)) return state.SkipWithError("it has no handles");
  int step = 0;
  for (auto _ : state) {
    piece.Place({{0.01f * static_cast<float>(++step % 100), 1}});
    bench::Frame();
  }
}
BENCHMARK(DragOnACrowdedDesign)->Iterations(200)->Unit(benchmark::kMillisecond);

}  // namespace
