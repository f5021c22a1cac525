// Every screen that has no measurement of its own, opened by its door. Limit: 16 ms for the longest frame, also for
// the first time.
#include "bench/support.h"
#include "game/content/move_content.h"
#include "game/foundation/scenes/go.h"

namespace {

using bench::Frames;

void ScreenOpens(benchmark::State& state, Place place) {
  bench::StartTheGame();
  // Only in the first seconds of a new player is it still on its way to her storage, beside the frames.
  bench::FramesUntil("the content",
                     [] { return MoveContent::GetAssetBundleMoveStatus() == MoveContent::IS_MOVED; });
  Frames(120);
  bench::LongestFrame longest(state);
  for (auto _ : state) {
    longest.Watch([=] {
      GoTo(place);
      Frames(90);
    });
  }
}

const bool registered = [] {
  using enum Place;
  for (Place place :
       {style_events, special_events, special_challenge, wedding_treats, make_your_dress, free_rewards,
        spin_wheel, scratch_card, spot_the_difference, reward_streak, gifts, store, settings, achievements})
    benchmark::RegisterBenchmark(("ScreenOpens/" + std::string(engine::NameOf(place))).c_str(), ScreenOpens,
                                 place)
        ->Iterations(1)
        ->Unit(benchmark::kMillisecond);
  return true;
}();

// From the door on which a returning player taps.
void HomeOpens(benchmark::State& state) {
  bench::LongestFrame longest(state);
  for (auto _ : state) {
    bench::StartTheGame("Intro");
    longest.Watch([] {
      bench::StartTheGame();
      Frames(120);
    });
  }
}
BENCHMARK(HomeOpens)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
