// From the start of the process to a first picture. The limit is 250 ms, and for the engine alone 80 MB of memory
// without what the graphics driver takes: that is "driver" less "program".
#include <signal.h>
#include <spawn.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>
#include <thread>

#include "bench/support.h"
#include "engine/app/engine.h"
#include "engine/app/window.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"

namespace bench {

void StartUpTo(std::string_view point) {
  using namespace engine;
  if (point == "driver") Window::NeedContext();
  if (point == "scene") {
    Engine::Start();
    Scenes::Define("Empty", [] {});
    Scenes::Load("Empty");
    Engine::EndFrame();
    Frame();
  }
  std::_Exit(0);
}

}  // namespace bench

namespace {

using namespace std::chrono;

struct Moments {
  double launchPicture = 0, firstScene = 0;  // milliseconds; 0: never
};

// Starts the real game in a real window, and listens to its log. It then plays on for a while.
Moments StartTheGame(std::string folder, seconds playing) {
  const std::string log = folder + "/persistent/log.txt";
  std::filesystem::create_directories(folder + "/persistent");
  mkfifo(log.c_str(), 0600);
  std::string program = PRISMAVOW_PROGRAM, option = "--data";
  char* arguments[] = {program.data(), option.data(), folder.data(), nullptr};
  const auto began = steady_clock::now();
  pid_t process = 0;
  if (posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) return {};

  Moments moments;
  std::ifstream lines(log);
  std::string line;
  while (moments.firstScene == 0 && std::getline(lines, line)) {
    const double now = duration<double, std::milli>(steady_clock::now() - began).count();
    if (line.ends_with("The launch picture is shown")) moments.launchPicture = now;
    if (line.ends_with("The first scene is shown")) moments.firstScene = now;
  }
  const std::jthread end([&] {
    std::this_thread::sleep_for(playing);
    kill(process, SIGTERM);
    waitpid(process, nullptr, 0);
  });
  while (std::getline(lines, line)) continue;  // a full pipe would hold it up
  return moments;
}

// The graphics driver does all its work here. The counters are the quickest of the rounds.
void Start(benchmark::State& state, bool isNewPlayer) {
  unsetenv("GALLIUM_NOOP");
  const std::string folder = engine::Places::Temporary();
  if (StartTheGame(folder, 10s).firstScene == 0) return state.SkipWithError("the game needs a display");
  Moments best{1e9, 1e9};
  for (auto _ : state) {
    if (isNewPlayer) std::filesystem::remove_all(folder);
    const Moments moments = StartTheGame(folder, 0s);
    state.SetIterationTime(moments.firstScene / 1000);
    best = {std::min(best.launchPicture, moments.launchPicture),
            std::min(best.firstScene, moments.firstScene)};
  }
  state.counters["launch picture ms"] = best.launchPicture;
  state.counters["first scene ms"] = best.firstScene;
}
BENCHMARK_CAPTURE(Start, new, true)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(10);
BENCHMARK_CAPTURE(Start, returning, false)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(10);

// Each round is a process of its own that ends at the point.
void EngineStart(benchmark::State& state, const char* point) {
  std::string program = "/proc/self/exe", option = "--start-up-to", to = point;
  char* arguments[] = {program.data(), option.data(), to.data(), nullptr};
  long kilobytes = 0;
  for (auto _ : state) {
    pid_t process = 0;
    int status = 0;
    rusage used{};
    if (posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0 ||
        wait4(process, &status, 0, &used) != process || status != 0) {
      state.SkipWithError("the program did not start");
      break;
    }
    kilobytes = used.ru_maxrss;
  }
  state.counters["MB"] = double(kilobytes) / 1024;
}
BENCHMARK_CAPTURE(EngineStart, program, "program")->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK_CAPTURE(EngineStart, driver, "driver")->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK_CAPTURE(EngineStart, scene, "scene")->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
