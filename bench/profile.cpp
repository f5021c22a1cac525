// The profile of a player who has finished every level. Limit: 100 ms of work until its first page of looks shows.
// Photographs are decoded beside the frames.
#include <fmt/format.h>

#include <algorithm>

#include "bench/support.h"
#include "engine/files/files.h"
#include "engine/render/screen.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/persistence/player/qorv_player_state.h"

namespace {

using namespace engine;
using MyGame::EventCategory;

void FinishEveryLevel() {
  Pixels photo = Pixels::Blank(800, 1420);
  std::ranges::generate(photo.rgba, [place = 0u]() mutable { return ++place / 977 | 0x80; });
  const Bytes png = photo.EncodePng();
  for (const auto& [mode, looks] : {std::pair{GameMode::SinglePlayer, EventCategory::StyleDiary},
                                    {GameMode::Multiplayer, EventCategory::OnlineContest}})
    for (int id = 0; id < LevelRules::GetMaxLevel(mode); ++id) {
      QorvPlayerState::GetEventInfo(looks, id, false)->levelComplete(8);
      Files::Write(fmt::format("{0}MVLB_{1}_8_{1}.png.bytes", ProfilePath(mode), id), png);
    }
}

void ProfileOpens(benchmark::State& state) {
  Screen::SetSize(1080, 1920);
  bench::GoTo("Preloader");
  for (int i = 0; i < 30; ++i) bench::Frame();
  bench::GoTo("OfflineEventsLists");
  FinishEveryLevel();

  bench::LongestFrame longest(state);  // the first, which reads the layouts
  for (auto _ : state) {
    longest.Watch([] {
      LevelLoader::LoadLevelAdditive("Profile");
      for (int frames = 0; frames < 40; ++frames) bench::Frame();
    });
    LevelLoader::UnloadAdditive("Profile");
    bench::Frame();
  }
}
BENCHMARK(ProfileOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace
