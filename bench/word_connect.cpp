// The word puzzle. Limits: 150 ms to open it, 2 ms for any frame while a finger moves over its letters.
#include <algorithm>

#include "bench/support.h"
#include "engine/render/screen.h"
#include "engine/settings/settings.h"
#include "game/mini_games/word_connect/board/letter_wheel.h"
#include "game/persistence/saved.h"

namespace {

using namespace engine;
using bench::Milliseconds;

void Begin() {
  Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  for (int i = 0; i < 5 * 60; ++i) bench::Frame();  // the work of the start is over
  Settings::SetInt("FTUE_HowToPlay", 1);
  Saved::LastCompletedWordConnectLevel = 110;
}

void WordPuzzleOpens(benchmark::State& state) {
  Begin();
  bench::LongestFrame longest(state);  // the first, which reads layouts and pictures
  for (auto _ : state) longest.Watch([] { bench::GoTo("WordConnect"); });
}
BENCHMARK(WordPuzzleOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

void AFingerThreadsTheLetters(benchmark::State& state) {
  constexpr int kFramesARound = 60;
  Begin();
  bench::GoTo("WordConnect");
  for (int i = 0; i < 60; ++i) bench::Frame();
  const Object& wheel = *Object::FindAny<QorvPlugin::WordConnect::LetterWheel>()->GetObject();
  double slowest = 0;
  int frame = 0;
  for (auto _ : state) {
    const int step = frame++ % kFramesARound;
    const glm::vec2 place =
        glm::vec2(wheel.WorldPosition()) + 230.f * QorvPlugin::WordConnect::OnCircle(step, kFramesARound);
    const double began = Milliseconds();
    (step == 0 ? Pointer::Press : step == kFramesARound - 1 ? Pointer::Release : Pointer::Move)(0, place);
    bench::Frame();
    // The first round draws the letters for the first time.
    if (frame > kFramesARound) slowest = std::max(slowest, Milliseconds() - began);
  }
  state.counters["slowest ms"] = slowest;
}
BENCHMARK(AFingerThreadsTheLetters)->Unit(benchmark::kMillisecond)->Iterations(600);

}  // namespace
