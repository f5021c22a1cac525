// The lists of levels. Limits: 100 ms to open one, 4 ms for any frame while all 174 style events scroll by.
#include <algorithm>

#include "bench/support.h"
#include "engine/render/screen.h"
#include "game/levels/list/style_events.h"
#include "game/persistence/saved.h"

namespace {

using namespace engine;
using bench::GoTo;
using bench::Milliseconds;

// The game's services and tables run, for a player who has come far.
void Begin() {
  Screen::SetSize(1080, 1920);
  GoTo("Preloader");
  for (int i = 0; i < 5 * 60; ++i) bench::Frame();  // the remote configuration is taken in meanwhile
  Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
  Saved::LevelsPlayed = 40;
  Saved::MultiPlayerLevelsPlayed = 100;
}

void LevelListOpens(benchmark::State& state) {
  Begin();
  GoTo("MainMenu");  // it leads there
  for (int i = 0; i < 60; ++i) bench::Frame();
  bench::LongestFrame longest(state);  // the first, which reads the layouts
  for (auto _ : state) longest.Watch([] { GoTo("OfflineEventsLists"); });
}
BENCHMARK(LevelListOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

constexpr int kFramesARow = 10;  // a hard fling

void AllStyleEventsScrollBy(benchmark::State& state) {
  Begin();
  GoTo("OnlineEventsLists");
  Rect& content = *OnlineEventsListsManager::instance->scrollContent;
  content.SetAnchoredY(0);
  for (int i = 0; i < 30; ++i) bench::Frame();
  double slowest = 0;
  bench::Counters counters(state);
  for (auto _ : state) {
    const double began = Milliseconds();
    content.SetAnchoredY(content.AnchoredPosition().y + ScrollerClass::CONTENT_HEIGHT / kFramesARow);
    bench::Frame();
    slowest = std::max(slowest, Milliseconds() - began);
  }
  state.counters["slowest ms"] = slowest;
}
BENCHMARK(AllStyleEventsScrollBy)->Unit(benchmark::kMillisecond)->Iterations(173 * kFramesARow);

}  // namespace
