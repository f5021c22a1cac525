// Opening the list of catalogues, and each catalogue. Limit: 200 ms of work, with all frames of the opening.
// Pictures are decoded beside the frames.
#include <algorithm>

#include "bench/support.h"
#include "engine/render/screen.h"
#include "engine/ui/canvas.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/catalog_system/store/entrance.h"
#include "game/foundation/scenes/back_button.h"

namespace {

using namespace engine;

using bench::Frames;

// The longest frames are those that bring a model for the first time.
template <class Open, class Close>
void Measure(benchmark::State& state, Open open, Close close) {
  Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  Frames(30);
  bench::GoTo("OfflineEventsLists");
  Frames(120);  // the list's own pictures come
  CatalogProgress::Data().firstTimeFtueShown = true;
  bench::LongestFrame longest(state);
  for (auto _ : state) {
    longest.Watch([&] {
      open();
      Frames(50);
    });
    close();
    Frames(1);
  }
}

void CatalogueListOpens(benchmark::State& state) {
  auto holder = [] { return Canvas::InOrder().back()->GetObject(); };
  Measure(
      state, [=] { CatalogEntrance::OpenStore(holder()); },
      [] { BackButtonScript::backButtonPressed(true); });
}
BENCHMARK(CatalogueListOpens)->Unit(benchmark::kMillisecond)->Iterations(10);

void CatalogueOpens(benchmark::State& state) {
  Measure(
      state, [id = 0]() mutable { CatalogSceneHandler::Open(++id, "catalog_thumb"); },
      CatalogSceneHandler::CloseIfOpen);
}
BENCHMARK(CatalogueOpens)->Unit(benchmark::kMillisecond)->Iterations(15);

}  // namespace
