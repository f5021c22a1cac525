// The real styling screen. Its limits are in docs/styling.md.
#include <algorithm>
#include <span>

#include "bench/support.h"
#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/render/device.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/ui/scroll_view.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/panel/thumbnail.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/persistence/saved.h"
#include "game/styling/finale/bridal_party.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/scroll_buttons.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/tray/thumbnail_script.h"

namespace {

using namespace engine;
using bench::Frames;
using bench::FramesUntil;
using bench::Milliseconds;
using MyGame::Category;

void StartTheGame() {
  // The benchmark library may call a function anew for more rounds, within the same process.
  if (Qorv::GameManager::isLoaded) return;  // a measurement may begin several times
  bench::StartTheGame();
  Saved::MultipleJewelleriesAlertShown = Saved::MultipleAccessoriesAlertShown = true;
}

// Without the card and the loading screen, which only wait.
void OpenLevel(int position, GameMode mode = GameMode::SinglePlayer) {
  // Mode and level are set first, since the precaching and the scene both start after them.
  CurrentLevel::mode = mode;
  LevelChoice::Choose(position);
  const RoutineHandle loading =
      Qorv::GameManager::Instance().StartRoutine(PreGameScript::DoPrecaching(false));
  FramesUntil("the bundles", [&] { return !loading.IsRunning(); });
  // Still true from the level before. Without this line the wait below would end at once when a
  // second level opens, because FramesUntil asks before its first frame.
  GameDatas::isLoadingDone = false;
  Scenes::Load("Ingame");
  FramesUntil("the level", [] { return GameDatas::isLoadingDone; });
}

void OpenCanvas(Category canvas) { Level().m_sidePanelUIHandler->OpenSelectedCanvas(canvas); }

// True once there are cards and each has its picture. No cards means no: all_of holds for an empty
// list, and a wait would end before the first card was made.
bool ShowsItsCards() {
  const auto cards = Object::FindAll<ThumbnailScript>();
  return !cards.empty() && std::ranges::all_of(cards, &ThumbnailScript::CheckThumbnailImage);
}

// Opens each canvas in turn and uses up to three of its cards, waiting for one item before taking
// the next. It needs an open level and leaves the last canvas open.
void Dress() {
  for (Category canvas : InGameScript::ItemCategory()) {
    OpenCanvas(canvas);
    // ShowsItsCards takes whatever cards it finds, so the canvas gets time to change first.
    // Otherwise cards of the canvas before could end the wait.
    Frames(40);
    FramesUntil("the cards", ShowsItsCards);
    const auto cards = Object::FindAll<ThumbnailScript>();
    // A canvas may have fewer than three cards, and first() must not be asked for more than the
    // span holds.
    for (ThumbnailScript* card : std::span(cards).first(std::min<std::size_t>(cards.size(), 3))) {
      card->takeAction();
      // If the dressing has not begun yet, the wait below would take that for its end. Half a
      // second of game time comes first.
      Frames(30);
      FramesUntil("an item", [] { return !Level().m_playerCharacter->IsDressing(); });
    }
  }
}

// Calls what the buttons call, in the order of the screens: preview, submit, bridal party. Nothing
// here asks whether a screen has come, so the waits are fixed: 120 + 400 + 20 frames, or 9 seconds
// of game time.
void Finish() {
  Level().CallPreviewScreen();
  Frames(120);
  Level().OnClickSubmit();
  Frames(400);
  Level().bridalParty->OnClickNextFromBridal();
  Frames(20);
}

void LevelOpens(benchmark::State& state) {
  StartTheGame();
  // Both the level to open and the number of rounds: five rounds open the levels 0 to 4, and the
  // sums are then divided by 5.
  int position = 0;
  const double before = Milliseconds();
  const auto firstFrame = Time::Frame();
  for (auto _ : state) OpenLevel(position++);
  // The player waits for the frames, however little work they hold.
  state.counters["frames"] = static_cast<double>(Time::Frame() - firstFrame) / position;
  state.counters["main thread ms"] = (Milliseconds() - before) / position;
}
BENCHMARK(LevelOpens)->Unit(benchmark::kMillisecond)->Iterations(5)->MeasureProcessCPUTime();

void LevelLeftAlone(benchmark::State& state, bool isStill) {
  StartTheGame();
  OpenLevel(3);
  // More than three seconds of game time, so the opening of the level stays out of the
  // measurement.
  Frames(200);
  if (isStill) {  // without the arrow that bobs and the gift that fidgets
    ScrollButtonsController::BottomButtonClick.Raise();
    for (Animator* animator : Object::FindAll<Animator>()) animator->SetEnabled(false);
    Frames(60);
  }
  bench::Counters counters(state);
  for (auto _ : state) bench::Frame();
}
BENCHMARK_CAPTURE(LevelLeftAlone, still, true)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(LevelLeftAlone, moving, false)->Unit(benchmark::kMicrosecond);

void LevelScrollsAndGlides(benchmark::State& state) {
  StartTheGame();
  OpenLevel(12);
  Frames(120);
  Dress();
  // Dress ends on the last canvas, so the one to be scrolled is opened afterwards.
  OpenCanvas(Category::Dress);
  Frames(60);
  bench::Counters counters(state);
  int frame = 0;
  for (auto _ : state) {
    // Runs from 0.01 to 0.99 and leaps back to 0 at every hundredth frame, so the tray is never at
    // rest.
    ThumbnailContentHolderHandler::Instance->scroll->SetHorizontal(static_cast<float>(++frame % 100) / 100);
    // Switches the camera every 20 frames: off at 20, on at 40, off at 60.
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
    Frames(120);
    // All canvases are visited once before the second turn begins, so "again" finds each of them
    // opened before in this level.
    for (const std::string visit : {"first", "again"})
      for (Category canvas : InGameScript::ItemCategory()) {
        const double before = Milliseconds();
        // Starts at 1 because the loop below draws a frame before it first asks. Cards that are
        // ready after that frame count as 1.
        double frames = 1;
        OpenCanvas(canvas);
        // Gives up quietly at 600 frames, where FramesUntil would throw after 2000. A result of
        // 600 thus means that the cards may never have been complete.
        for (bench::Frame(); !ShowsItsCards() && frames < 600; ++frames) bench::Frame();
        // A counter starts at 0 when it is first named, and the map keeps this reference valid
        // while the second one is added. Both keep the worst canvas, not a sum.
        auto &mostFrames = state.counters[visit + " frames"].value,
             &mostWork = state.counters[visit + " ms"].value;
        mostFrames = std::max(mostFrames, frames);
        mostWork = std::max(mostWork, Milliseconds() - before);
      }
  }
}
BENCHMARK(CanvasShowsItsCards)->Unit(benchmark::kMillisecond)->Iterations(1);

void LongestFrameOfALevel(benchmark::State& state) {
  StartTheGame();
  // Each writes its own counter when it goes out of scope. Finishing goes on from the level that
  // the dressing left.
  bench::LongestFrame dressing(state, "dressing ms"), finishing(state, "finishing ms");
  for (auto _ : state) {
    OpenLevel(4);
    Frames(120);
    dressing.Watch(Dress);
    finishing.Watch(Finish);
  }
}
BENCHMARK(LongestFrameOfALevel)->Unit(benchmark::kMillisecond)->Iterations(1);

// The same duel with and without her looks, until her cards have their pictures.
void StylistAtTheStartOfALevel(benchmark::State& state) {
  using namespace Qorv::AIStylist;
  StartTheGame();
  auto& listed = AIStylistConfigManager::Instance().multiPlayerConfig.aiVideoInfos;
  // A copy, while "listed" is the live configuration. The level to open is read from the copy, as
  // the live list is empty in half of the runs.
  const auto all = listed;
  auto work = [&](bool withHer) {
    listed = withHer ? all : std::vector<AIVideoInfos>();
    const double before = Milliseconds();
    OpenLevel(all.front().level, GameMode::Multiplayer);
    Frames(20);
    return Milliseconds() - before;
  };
  for (auto _ : state) {
    double with = 1e9, without = 1e9;
    // The quickest of six runs counts on each side, which drops first loads and chance delays: 50
    // ms without and 57 ms with her give 7. The run with her comes last, so the list is whole
    // again afterwards.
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
  Frames(200);
  Saved::FTUE_AI_MENTOR_SHOWN = 1;
  bench::LongestFrame longest(state);
  for (auto _ : state) {
    Object::FindAny<AIItemThumbnailScript>()->OnPlayButtonClicked();
    // The wait below ends at once if no video is playing yet. These frames let it begin, and are
    // not watched themselves.
    Frames(60);
    // FramesUntil throws after 2000 frames, so a video must end within about 33 seconds of game
    // time.
    longest.Watch(
        [] { FramesUntil("the video's end", [] { return !AIStylistVideoManager::IsVideoPlaying(); }); });
  }
}
BENCHMARK(LongestFrameOfALooksVideo)->Unit(benchmark::kMillisecond)->Iterations(1);

// The same level before and after eight others, twice: the first round also meets new models, which stay.
void MemoryOfTenLevels(benchmark::State& state) {
  StartTheGame();
  auto play = [](int position) {
    OpenLevel(position);
    Frames(120);
    Dress();
    Finish();
    // The level counts as left when its script is gone. Only then may the next one be opened or
    // the memory counted.
    FramesUntil("the result", [] { return !InGameScript::instance; });
    Frames(60);
  };
  auto count = [&](const std::string& when) {
    state.counters[when + " MB"] = static_cast<double>(bench::HeldBytes()) / 1e6;
    // OpenGL has no call that lists textures, so every name is tried, and each that is a texture
    // adds 1. Name 0 never is one. The sum is right because each "when" is counted once.
    for (unsigned name = 1; name < 100000; ++name)
      state.counters[when + " textures"].value += glIsTexture(name);
  };
  for (auto _ : state) {
    play(0);
    count("first");
    for (const char* when : {"tenth", "nineteenth"}) {
      // Nine levels, the last of them level 0 again, so all three counts follow the same level:
      // after 1, 10 and 19 plays.
      for (int position : {1, 2, 3, 4, 6, 7, 8, 9, 0}) play(position);
      count(when);
    }
  }
}
BENCHMARK(MemoryOfTenLevels)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
