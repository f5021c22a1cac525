// The real styling screen. Its limits are in docs/styling.md.
#include <algorithm>
#include <ctime>
#include <functional>
#include <span>
#include <stdexcept>

#include "bench/support.h"
#include "engine/render/camera.h"
#include "engine/render/device.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/ui/scroll_view.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/panel/thumbnail.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/finale/bridal_party.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/tray/thumbnail_script.h"

namespace {

using namespace engine;
using MyGame::Category;

InGameScript& Level() { return *InGameScript::instance; }

// Of this thread, in milliseconds: on a busy machine the wall clock says little.
double WorkTime() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

double longestFrame = 0;

// What the player does belongs to the first of the frames.
void Play(int frames, const std::function<void()>& touch = {}) {
  for (int i = 0; i < frames; ++i) {
    const double before = WorkTime();
    if (i == 0 && touch) touch();
    bench::Frame();
    longestFrame = std::max(longestFrame, WorkTime() - before);
  }
}

void PlayUntil(const char* what, const std::function<bool()>& isThere) {
  for (int frames = 0; !isThere(); ++frames) {
    if (frames == 2000) throw std::runtime_error(std::string("waited in vain for ") + what);
    Play(1);
  }
}

void StartTheGame() {
  if (Qorv::GameManager::isLoaded) return;
  Screen::SetSize(1080, 1920);
  Scenes::Load("Preloader");
  Play(2);
  Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
  Saved::QorvConsentShown = 2;
  PlayUntil("the home screen", [] { return LevelLoader::GetActiveSceneName() == "MainMenu"; });
  // Without a sound device the music would be mixed on this thread.
  SoundManager::Instance().ToggleSound(false, false);
  Saved::MultipleJewelleriesAlertShown = Saved::MultipleAccessoriesAlertShown = true;
}

// Without the card and the loading screen, which only wait.
void OpenLevel(int position, GameMode mode = GameMode::SinglePlayer) {
  CurrentLevel::mode = mode;
  LevelChoice::Choose(position);
  const RoutineHandle loading =
      Qorv::GameManager::Instance().StartRoutine(PreGameScript::DoPrecaching(false));
  PlayUntil("the bundles", [&] { return !loading.IsRunning(); });
  GameDatas::isLoadingDone = false;
  Scenes::Load("Ingame");
  PlayUntil("the level", [] { return GameDatas::isLoadingDone; });
}

void OpenCanvas(Category canvas) { Level().m_sidePanelUIHandler->OpenSelectedCanvas(canvas); }

bool ShowsItsCards() {
  const auto cards = Object::FindAll<ThumbnailScript>();
  return !cards.empty() && std::ranges::all_of(cards, &ThumbnailScript::CheckThumbnailImage);
}

void Dress() {
  for (Category canvas : InGameScript::ItemCategory()) {
    Play(40, [&] { OpenCanvas(canvas); });
    PlayUntil("the cards", ShowsItsCards);
    const auto cards = Object::FindAll<ThumbnailScript>();
    for (ThumbnailScript* card : std::span(cards).first(std::min<std::size_t>(cards.size(), 3))) {
      Play(30, [&] { card->takeAction(); });
      PlayUntil("an item", [] { return !Level().m_playerCharacter->IsDressing(); });
    }
  }
}

void Finish() {
  Play(120, [] { Level().CallPreviewScreen(); });
  Play(400, [] { Level().OnClickSubmit(); });
  Play(20, [] { Level().bridalParty->OnClickNextFromBridal(); });
}

void LevelOpens(benchmark::State& state) {
  StartTheGame();
  int position = 0;
  const double before = WorkTime();
  const auto firstFrame = Time::Frame();
  for (auto _ : state) OpenLevel(position++);
  // The player waits for the frames, however little work they hold.
  state.counters["frames"] = static_cast<double>(Time::Frame() - firstFrame) / position;
  state.counters["main thread ms"] = (WorkTime() - before) / position;
}
BENCHMARK(LevelOpens)->Unit(benchmark::kMillisecond)->Iterations(5)->MeasureProcessCPUTime();

void LevelStill(benchmark::State& state) {
  StartTheGame();
  OpenLevel(3);
  Play(200);
  bench::Counters counters(state);
  for (auto _ : state) bench::Frame();
}
BENCHMARK(LevelStill)->Unit(benchmark::kMicrosecond);

void LevelScrollsAndGlides(benchmark::State& state) {
  StartTheGame();
  OpenLevel(12);
  Play(120);
  Dress();
  Play(60, [] { OpenCanvas(Category::Dress); });
  bench::Counters counters(state);
  int frame = 0;
  for (auto _ : state) {
    ThumbnailContentHolderHandler::Instance->scroll->SetHorizontal(static_cast<float>(++frame % 100) / 100);
    if (frame % 20 == 0) Level().screenShotCamera->GetObject()->SetActive(frame % 40 == 0);
    bench::Frame();
  }
}
BENCHMARK(LevelScrollsAndGlides)->Unit(benchmark::kMicrosecond);

// The slowest canvas of a level: frames and work until its cards have their pictures.
void CanvasShowsItsCards(benchmark::State& state) {
  StartTheGame();
  for (auto _ : state) {
    OpenLevel(14);
    Play(120);
    for (const std::string visit : {"first", "again"})
      for (Category canvas : InGameScript::ItemCategory()) {
        const double before = WorkTime();
        double frames = 1;
        for (Play(1, [&] { OpenCanvas(canvas); }); !ShowsItsCards() && frames < 600; ++frames) Play(1);
        auto &mostFrames = state.counters[visit + " frames"].value,
             &mostWork = state.counters[visit + " ms"].value;
        mostFrames = std::max(mostFrames, frames);
        mostWork = std::max(mostWork, WorkTime() - before);
      }
  }
}
BENCHMARK(CanvasShowsItsCards)->Unit(benchmark::kMillisecond)->Iterations(1);

void LongestFrameOfALevel(benchmark::State& state) {
  StartTheGame();
  for (auto _ : state) {
    OpenLevel(4);
    Play(120);
    for (auto [name, part] : {std::pair{"dressing ms", &Dress}, {"finishing ms", &Finish}}) {
      longestFrame = 0;
      part();
      state.counters[name] = longestFrame;
    }
  }
}
BENCHMARK(LongestFrameOfALevel)->Unit(benchmark::kMillisecond)->Iterations(1);

// The same duel with and without her looks, until her cards have their pictures.
void StylistAtTheStartOfALevel(benchmark::State& state) {
  using namespace Qorv::AIStylist;
  StartTheGame();
  auto& listed = AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos;
  const auto all = listed;
  auto work = [&](bool withHer) {
    listed = withHer ? all : std::vector<AIVideoInfos>();
    const double before = WorkTime();
    OpenLevel(all.front().level, GameMode::Multiplayer);
    Play(20);
    return WorkTime() - before;
  };
  for (auto _ : state) {
    double with = 1e9, without = 1e9;
    for (int round = 0; round < 6; ++round) {
      without = std::min(without, work(false));
      with = std::min(with, work(true));
    }
    state.counters["added ms"] = with - without;
  }
}
BENCHMARK(StylistAtTheStartOfALevel)->Unit(benchmark::kMillisecond)->Iterations(1);

void LongestFrameOfALooksVideo(benchmark::State& state) {
  using namespace Qorv::AIStylist;
  StartTheGame();
  OpenLevel(AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos.front().level,
            GameMode::Multiplayer);
  Play(200);
  Saved::FTUE_AI_MENTOR_SHOWN = 1;
  for (auto _ : state) {
    Play(60, [] { Object::FindAny<AIItemThumbnailScript>()->OnPlayButtonClicked(); });
    longestFrame = 0;
    PlayUntil("the video's end", [] { return !AIStylistVideoManager::IsVideoPlaying(); });
    state.counters["longest ms"] = longestFrame;
  }
}
BENCHMARK(LongestFrameOfALooksVideo)->Unit(benchmark::kMillisecond)->Iterations(1);

// The same level before and after eight others, twice: the first round also meets new models, which stay.
void MemoryOfTenLevels(benchmark::State& state) {
  StartTheGame();
  auto play = [](int position) {
    OpenLevel(position);
    Play(120);
    Dress();
    Finish();
    PlayUntil("the result", [] { return !InGameScript::instance; });
    Play(60);
  };
  auto count = [&](const std::string& when) {
    state.counters[when + " MB"] = static_cast<double>(bench::HeldBytes()) / 1e6;
    for (unsigned name = 1; name < 100000; ++name)
      state.counters[when + " textures"].value += glIsTexture(name);
  };
  for (auto _ : state) {
    play(0);
    count("first");
    for (const char* when : {"tenth", "nineteenth"}) {
      for (int position : {1, 2, 3, 4, 6, 7, 8, 9, 0}) play(position);
      count(when);
    }
  }
}
BENCHMARK(MemoryOfTenLevels)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
