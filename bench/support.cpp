#include "bench/support.h"

#include <cstdlib>
#include <ctime>
#include <new>

#include "engine/app/engine.h"
#include "engine/core/log.h"
#include "engine/render/draw_list.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"

namespace {
std::size_t allocations = 0;
}

void* operator new(std::size_t size) {
  ++allocations;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace bench {

std::size_t Allocations() { return allocations; }

void Frame() {
  engine::Engine::Step(1 / 60.0);
  engine::Engine::Draw();
  engine::Screen::Present();
  engine::Engine::EndFrame();
}

Counters::Counters(benchmark::State& state)
    : state_(state), allocations_(allocations), drawCalls_(engine::DrawCalls()) {}

Counters::~Counters() {
  auto rounds = double(state_.iterations());
  state_.counters["allocations"] = double(allocations - allocations_) / rounds;
  state_.counters["draw calls"] = double(engine::DrawCalls() - drawCalls_) / rounds;
}

void GoTo(const char* scene) {
  engine::Scenes::Load(scene);
  engine::Engine::EndFrame();
  Frame();
}

double Milliseconds() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

}  // namespace bench

int main(int argc, char** argv) {
  // The driver drops what it is told to draw: only our own share is measured.
  setenv("GALLIUM_NOOP", "true", 0);
  engine::Log::filter = engine::LogLevel::Error;
  if (argc == 3 && argv[1] == std::string_view("--start-up-to")) bench::StartUpTo(argv[2]);
  engine::Engine::Start();
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
