#include "bench/support.h"

#include <malloc.h>
#include <unistd.h>

#include <atomic>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <new>

#include "engine/app/engine.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/draw_list.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"

namespace {
std::size_t allocations = 0;
std::atomic<std::size_t> held = 0;
}  // namespace

void* operator new(std::size_t size) {
  ++allocations;
  void* memory = std::malloc(size);
  if (!memory) throw std::bad_alloc();
  held.fetch_add(malloc_usable_size(memory), std::memory_order_relaxed);
  return memory;
}
void operator delete(void* memory) noexcept {
  held.fetch_sub(malloc_usable_size(memory), std::memory_order_relaxed);
  std::free(memory);
}
void operator delete(void* memory, std::size_t) noexcept { operator delete(memory); }

namespace bench {

std::size_t Allocations() { return allocations; }
std::size_t HeldBytes() { return held; }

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
  // Each run begins as a new player, and leaves the real one alone.
  const std::string folder = std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid()));
  engine::Places::Use(folder);
  engine::Engine::Start();
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  engine::Files::Delete(folder);
}
