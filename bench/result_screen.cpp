// The result of a level. Limit: 100 ms until its first picture. The look's photo is decoded beside the frames.
#include <algorithm>

#include "bench/support.h"
#include "engine/files/files.h"
#include "engine/render/screen.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/results/pictures/picture_files.h"
#include "game/services/sound/sound_manager.h"

namespace {

using namespace engine;

void ResultScreenOpens(benchmark::State& state) {
  Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  SoundManager::Instance();  // as in the game, music has played
  for (int i = 0; i < 30; ++i) bench::Frame();
  bench::GoTo("OfflineEventsLists");  // ... and letters and the kit have been seen before
  CurrentLevel::mode = GameMode::SinglePlayer;
  LevelChoice::Choose(0);
  GameDatas::myCurrentScore = 87;
  // Noise is slower to read than any look.
  Pixels photo = Pixels::Blank(800, 1420);
  std::ranges::generate(photo.rgba,
                        [seed = 1u]() mutable { return (seed = seed * 1103515245 + 12345) >> 24 | 0xe0; });
  Files::Write(LookPictures::creationName(), photo.EncodePng());

  bench::LongestFrame longest(state);  // the first, which reads the layouts
  for (auto _ : state) longest.Watch([] { bench::GoTo("ScoreScene"); });
}
BENCHMARK(ResultScreenOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace
