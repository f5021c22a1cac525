// The way to the home screen. Limits: 300 ms for a return to it, a sixtieth of a second for a frame while its page
// scrolls. The game's own waits at the start (docs/home.md) come on top of its work.
#include "bench/support.h"
#include "engine/app/engine.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"

namespace {

using namespace engine;

void GoTo(const char* scene) {
  Scenes::Load(scene);
  Engine::EndFrame();
}

// A player of some days, without the screens of the first one.
void KnowThePlayer() {
  Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
  Saved::QorvConsentShown = 2;
}

void AllWorkFromStartToHome(benchmark::State& state) {
  Screen::SetSize(1080, 1920);
  for (auto _ : state) {
    GoTo("Preloader");
    for (int i = 0; i < 300 && !MainMenuScript::instance; ++i) {
      if (i == 1) KnowThePlayer();
      Engine::Step(0.1);
      Engine::EndFrame();
    }
    bench::Frame();
  }
  if (!MainMenuScript::instance) state.SkipWithError("there is no home screen");
}
BENCHMARK(AllWorkFromStartToHome)->Unit(benchmark::kMillisecond)->Iterations(1);

void ReturnToHome(benchmark::State& state) {
  KnowThePlayer();
  GoTo("MainMenu");
  bench::Frame();
  for (auto _ : state) {
    GoTo("MainMenu");
    bench::Frame();
  }
}
BENCHMARK(ReturnToHome)->Unit(benchmark::kMillisecond);

void HomePageScrolls(benchmark::State& state) {
  KnowThePlayer();
  GoTo("MainMenu");
  for (int i = 0; i < 5; ++i) bench::Frame();
  ScrollView& page = *MainMenuScript::instance->homeScroll;
  bench::Counters counters(state);
  float place = 0;
  for (auto _ : state) {
    page.SetVertical(place = place < 1 ? place + 0.01f : 0);
    bench::Frame();
  }
}
BENCHMARK(HomePageScrolls)->Unit(benchmark::kMillisecond);

}  // namespace
