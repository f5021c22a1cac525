// From the start of the process to a first picture. The limit for an empty scene is 250 ms, and 80 MB of memory,
// without what the graphics driver takes: that is "driver" less "program".
#include <spawn.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <cstdlib>

#include "bench/support.h"
#include "engine/app/engine.h"
#include "engine/app/window.h"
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

// Each round is a process of its own that ends at the point.
void Start(benchmark::State& state, const char* point) {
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
BENCHMARK_CAPTURE(Start, program, "program")->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK_CAPTURE(Start, driver, "driver")->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK_CAPTURE(Start, scene, "scene")->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
