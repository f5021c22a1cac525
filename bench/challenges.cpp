// The special challenges. Limits: 20 ms of work for their set at the start, 150 ms to open a chapter that ships.
#include "bench/support.h"
#include "engine/render/screen.h"
#include "game/door/places.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/special_challenge/main_challenge_handler.h"

namespace {

using Qorv::SpecialChallenge::MainChallengeHandler;

MainChallengeHandler& Begin() {
  engine::Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  while (!MainChallengeHandler::IsSpecialChallengeAvailable()) bench::Frame();
  bench::GoTo("SpecialChallenge");
  return *MainChallengeHandler::instance;
}

// With the frames that pass meanwhile.
void ChallengeSetIsTaken(benchmark::State& state) {
  MainChallengeHandler& challenges = Begin();
  for (auto _ : state) {
    state.PauseTiming();
    bench::GoTo("Kit");
    TimedModes::SetConfig newer = challenges.configSet;
    ++newer.eventSetBundleVersion;
    state.ResumeTiming();
    challenges.ApplyConfig(newer.getJson());
    while (!challenges.IsAvailable()) bench::Frame();
  }
}
BENCHMARK(ChallengeSetIsTaken)->Unit(benchmark::kMillisecond)->Iterations(5);

// Each for the first time.
void ChallengeChapterOpens(benchmark::State& state) {
  MainChallengeHandler& challenges = Begin();
  for (int index = 0; auto _ : state) {
    challenges.selected = index++;
    challenges.Enter();
    while (LevelLoader::GetActiveSceneName() != PlaceRow::Of(challenges.LevelsPlace()).screen) bench::Frame();
    state.PauseTiming();
    bench::GoTo("SpecialChallenge");
    state.ResumeTiming();
  }
}
BENCHMARK(ChallengeChapterOpens)->Unit(benchmark::kMillisecond)->Iterations(3);

}  // namespace
