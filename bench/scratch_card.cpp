// Scratching. Limit: 2 ms for any frame, under a finger that crosses the card in a quarter of a second.
#include <algorithm>
#include <cmath>

#include "bench/support.h"
#include "engine/render/screen.h"
#include "engine/ui/pointer.h"
#include "game/mini_games/scratch_card/scratch_surface.h"
#include "game/mini_games/timers/timed_game.h"

namespace {

using namespace engine;

void Scratching(benchmark::State& state) {
  Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  for (int i = 0; i < 5 * 60; ++i) bench::Frame();  // the work of the start is over
  bench::GoTo("ScratchCard");
  for (int i = 0; i < 5; ++i) bench::Frame();
  const auto corners = Object::FindAny<ScratchSurface>()->GetObject()->GetRect()->WorldCorners();
  const auto placeAt = [&](float frame) {
    const glm::vec2 share(std::abs(std::fmod(frame / 15, 2.f) - 1), 0.05f + frame / 150);
    return glm::mix(glm::vec2(corners[0]), glm::vec2(corners[2]), share * 0.96f + 0.02f);
  };

  float frame = 0;
  double slowest = 0, win = 0;
  Pointer::Press(0, placeAt(frame));
  for (auto _ : state) {
    const double began = bench::Milliseconds();
    Pointer::Move(0, placeAt(++frame));
    bench::Frame();
    const double took = bench::Milliseconds() - began;
    if (win == 0 && TimedGame::scratchCard.GetState() != TimedGame::State::None)
      win = took;  // pays and saves
    else slowest = std::max(slowest, took);
  }
  Pointer::Release(0, placeAt(frame));
  state.counters["slowest ms"] = slowest;
  state.counters["win ms"] = win;
}
BENCHMARK(Scratching)->Unit(benchmark::kMillisecond)->Iterations(135);

}  // namespace
