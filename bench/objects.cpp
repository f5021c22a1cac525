// What game code does all the time: routines, events, copies, tweens.
#include "engine/tween/objects.h"

#include <benchmark/benchmark.h>

#include "engine/core/event.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"

namespace {

using namespace engine;

class Host : public Component {};

void StartRoutine(benchmark::State& state) {
  Host* host = Object::Make("host")->Add<Host>();
  int started = 0;
  for (auto _ : state) {
    host->StartRoutine([]() -> Routine { co_return; }());
    if (++started % 1000 == 0) World::Step(0);  // clears away those that have ended
  }
  host->GetObject()->DestroyNow();
  World::EndFrame();
}
BENCHMARK(StartRoutine);

void RaiseEventWithTenHandlers(benchmark::State& state) {
  Event<int> event;
  int sum = 0;
  for (int i = 0; i < 10; ++i) event.Add([&sum](int value) { sum += value; });
  for (auto _ : state) event.Raise(1);
  benchmark::DoNotOptimize(sum);
}
BENCHMARK(RaiseEventWithTenHandlers);

// Ten rows of a picture, a button and a text.
void CopyTemplateOfThirtyObjects(benchmark::State& state) {
  std::string rows;
  for (int i = 0; i < 10; ++i)
    rows += "<image at='0 0 300 90'><button at='9 9 90 72'/><text text='hello' at='99 9 190 72'/></image>";
  Layouts::Install();
  Layouts::Define("templates/rows", "<template><box at='0 0 300 900'>" + rows + "</box></template>");
  Object* canvas = Object::Make("canvas");
  for (auto _ : state) {
    Object* copy = Layouts::Make("rows", canvas);
    state.PauseTiming();
    copy->DestroyNow();
    World::EndFrame();
    state.ResumeTiming();
  }
  canvas->DestroyNow();
}
BENCHMARK(CopyTemplateOfThirtyObjects);

void StepThirtyTweens(benchmark::State& state) {
  Object* object = Object::Make("object");
  for (int i = 0; i < 30; ++i) tween::Scale(object, 2, 1e9f);
  for (auto _ : state) World::Step(0.01);
  object->DestroyNow();
  World::EndFrame();
}
BENCHMARK(StepThirtyTweens);

}  // namespace
