/*
 * Runs each benchmark in a forked process with a folder of its own, and gives the benchmarks their
 * frames, waits and counters. The main process only lists the names, starts one child after
 * another and turns their ends into an exit code. Within a child, Frame drives the engine by hand,
 * one fixed step at a time. The replaced operators new and delete keep the memory figures, and
 * Counters and LongestFrame turn differences of such globals into results.
 */
#include "bench/support.h"

#include <malloc.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <iterator>
#include <new>
#include <sstream>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/app/engine.h"
#include "engine/audio/audio.h"
#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/render/draw_list.h"
#include "engine/render/screen.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

namespace {
std::size_t allocations = 0;
std::atomic<std::size_t> held = 0;
bool isWatched = false;                    // reading the clock takes as long as a still interface
double lastPicture = 0, longestFrame = 0;  // in the main thread's time

void TimeTheFrame() {
  const double now = bench::Milliseconds();
  // The exchange also starts the next span: with the last picture at 100 ms and this one at 112,
  // the frame took 12 and the next counts from 112.
  longestFrame = std::max(longestFrame, now - std::exchange(lastPicture, now));
}
}  // namespace

void* operator new(std::size_t size) {
  ++allocations;
  void* memory = std::malloc(size);
  if (!memory) throw std::bad_alloc();
  // Counts what malloc really gave, which may be more than was asked for. Delete can learn only
  // that size, so a block adds and takes away the same amount.
  held.fetch_add(malloc_usable_size(memory), std::memory_order_relaxed);
  return memory;
}
void operator delete(void* memory) noexcept {
  // The size must be read before the block is freed. For null it is 0.
  held.fetch_sub(malloc_usable_size(memory), std::memory_order_relaxed);
  std::free(memory);
}
void operator delete(void* memory, std::size_t) noexcept { operator delete(memory); }

namespace bench {

std::size_t Allocations() { return allocations; }
std::size_t HeldBytes() { return held; }

void Frame() {
  // Makes every run alike, and is no work of the game's.
  const double began = isWatched ? Milliseconds() : 0;
  engine::Background::Finish();
  // Moves the start of the span on by the time spent waiting: from 100 to 103 if it took 3 ms, so
  // a picture at 115 counts as 12.
  if (isWatched) lastPicture += Milliseconds() - began;
  engine::Engine::Step(1 / 60.0);
  engine::Engine::Draw();
  engine::Screen::Present();
  // The span ends with the picture, so the work of EndFrame belongs to the next frame.
  if (isWatched) TimeTheFrame();
  engine::Engine::EndFrame();
}

void Frames(int count) {
  for (int i = 0; i < count; ++i) Frame();
}

void FramesUntil(const char* what, const std::function<bool()>& isSo) {
  for (int frames = 0; !isSo(); ++frames) {
    // Turns an endless wait into an exception. Nothing here catches it, so the process dies and
    // RunAlone reports a failure.
    if (frames == 2000) throw std::runtime_error(std::string("waited in vain for ") + what);
    Frame();
  }
}

void StartTheGame(const char* upTo) {
  // Only the first call in a process loads and sets the progress. Later ones just wait for the
  // scene.
  if (!engine::Scenes::Active()) {
    engine::Screen::SetSize(1080, 1920);
    engine::Scenes::Load("Preloader");
    engine::Audio::GetReady();  // as the application does
    Frames(2);
    Saved::FTUE = MyGame::FTUEStates::FTUEFinished;
    Saved::QorvConsentShown = 2;
    Saved::LevelsPlayed = 40;
    Saved::MultiPlayerUnlocked = 1;
    Saved::MultiPlayerLevelsPlayed = 15;
  }
  FramesUntil(upTo, [&] { return LevelLoader::GetActiveSceneName() == upTo; });
  // Without a sound device the music would be mixed on this thread.
  SoundManager::Instance().ToggleSound(false, false);
}

// Frame keeps its times in globals, so the longest so far is lent to them and taken back
// afterwards. Several watches can thus take turns, but not nest: the inner one would end the
// outer.
void LongestFrame::Watch(const std::function<void()>& part) {
  lastPicture = Milliseconds();
  longestFrame = longest_;
  isWatched = true;
  part();
  isWatched = false;
  longest_ = longestFrame;
}

Counters::Counters(benchmark::State& state)
    : state_(state), allocations_(allocations), drawCalls_(engine::DrawCalls()) {}

Counters::~Counters() {
  // Read at the end of the scope, when the rounds are over: 1200 allocations in 400 rounds give 3.
  auto rounds = double(state_.iterations());
  state_.counters["allocations"] = double(allocations - allocations_) / rounds;
  state_.counters["draw calls"] = double(engine::DrawCalls() - drawCalls_) / rounds;
}

void GoTo(const char* scene) {
  engine::Scenes::Load(scene);
  engine::Engine::EndFrame();
  Frame();
}

// Processor time of the calling thread, so sleeping and waiting do not count. Only values from the
// same thread can be compared.
double Milliseconds() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

}  // namespace bench

namespace {

// Tells of the machine once only.
struct Reporter : benchmark::ConsoleReporter {
  explicit Reporter(bool isFirst) : ConsoleReporter(OO_None), isFirst(isFirst) {}
  bool ReportContext(const Context& context) override {
    // Each process knows one name only and would fit the column to it, so a fixed width keeps the
    // lines of all of them aligned.
    name_field_width_ = 44;
    if (isFirst) PrintBasicContext(&GetErrorStream(), context);
    return true;
  }
  // Every process has a reporter of its own, and each would print the header again.
  void PrintHeader(const Run&) override {}
  bool isFirst;
};

void SetOption(std::string option) {
  static char program[] = "prismavow_bench";  // the library keeps it
  char* arguments[] = {program, option.data()};
  int count = 2;
  benchmark::Initialize(&count, arguments);
}

// Those that the options choose.
std::vector<std::string> Names() {
  std::stringstream listed;
  Reporter reporter(false);
  reporter.SetOutputStream(&listed);
  SetOption("--benchmark_list_tests=true");
  benchmark::RunSpecifiedBenchmarks(&reporter);
  // The children inherit the options, and would list their benchmark instead of running it.
  SetOption("--benchmark_list_tests=false");
  return {std::istream_iterator<std::string>(listed), {}};
}

// In a process of its own, as a new player: it finds nothing of the one before, and leaves the real player alone.
bool RunAlone(const std::string& name, bool isFirst) {
  // Named after the parent, so all children use the same folder in turn. It must be gone before
  // the next one starts.
  const std::string folder = std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid()));
  const pid_t process = fork();
  if (process == 0) {
    engine::Places::Use(folder);
    engine::Engine::Start();
    Reporter reporter(isFirst);
    // Without the anchors, every benchmark whose name contains this one would run as well.
    benchmark::RunSpecifiedBenchmarks(&reporter, "^" + name + "$");
    // _Exit flushes nothing, so the results would be lost without this.
    std::fflush(nullptr);
    std::_Exit(0);
  }
  // Stays 1 if the fork failed and there is no child to wait for, which then counts as a failure.
  int status = 1;
  waitpid(process, &status, 0);
  std::filesystem::remove_all(folder);
  if (status != 0) std::fprintf(stderr, "%s did not come to its end\n", name.c_str());
  return status == 0;
}

}  // namespace

int main(int argc, char** argv) {
  // The driver drops what it is told to draw: only our own share is measured.
  setenv("GALLIUM_NOOP", "true", 0);
  engine::Log::filter = engine::LogLevel::Error;
  // Does not return: the process ends at the point it was given, before any benchmark is set up.
  if (argc == 3 && argv[1] == std::string_view("--start-up-to")) bench::StartUpTo(argv[2]);
  benchmark::Initialize(&argc, argv);
  const std::vector<std::string> names = Names();
  int failures = 0;
  for (const std::string& name : names) failures += !RunAlone(name, name == names.front());
  return failures > 0;
}
