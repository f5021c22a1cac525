// The special events. Limits: 20 ms of work for the set at the start, 150 ms to open a chapter that ships.
#include <algorithm>

#include "bench/support.h"
#include "engine/render/screen.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"

namespace {

using bench::Milliseconds;

SpecialEventHandler& Begin() {
  engine::Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  bench::Frames(5 * 60);  // the work of the start is over
  Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
  SpecialEventHandler& events = *SpecialEventHandler::Instance;
  events.LoadValuesForOffline();
  for (int i = 0; i < 30; ++i) bench::Frame();
  return events;
}

// As in the first run: the bundle that ships is read and stored, and the progress is fitted to it.
void EventSetIsTaken(benchmark::State& state) {
  SpecialEventHandler& events = Begin();
  bench::GoTo("SpecialEvents");
  for (auto _ : state) {
    TimedModes::SetConfig newer = events.configSet;
    ++newer.eventSetBundleVersion;
    events.ApplyConfig(newer.getJson());
    for (int i = 0; i < 10 && !events.IsAvailable(); ++i) bench::Frame();
  }
}
BENCHMARK(EventSetIsTaken)->Unit(benchmark::kMillisecond)->Iterations(10);

// Each of them for the first time, up to the first frame of its list.
void EventOpens(benchmark::State& state) {
  SpecialEventHandler& events = Begin();
  bench::LongestFrame longest(state);
  int next = 0;
  for (auto _ : state) {
    state.PauseTiming();
    bench::GoTo("SpecialEvents");
    state.ResumeTiming();
    longest.Watch([&] {
      events.selected = next++;
      events.Enter();
      for (int i = 0; i < 20 && LevelLoader::GetActiveSceneName() == "SpecialEvents"; ++i) bench::Frame();
      bench::Frame();
    });
  }
}
BENCHMARK(EventOpens)->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace
