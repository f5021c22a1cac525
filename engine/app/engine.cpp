#include "engine/app/engine.h"

#ifdef __linux__
#  include <malloc.h>
#endif

#include "engine/layout/layouts.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"

namespace engine {

void Engine::Start() {
#ifdef __linux__
  // Each frame gives back what the next one needs again: the system must not take it meanwhile.
  mallopt(M_TRIM_THRESHOLD, 16 << 20);
  // A picture that goes leaves no hole in the heap.
  mallopt(M_MMAP_THRESHOLD, 256 << 10);
  // Else each thread that has decoded a picture keeps that much for itself.
  mallopt(M_ARENA_MAX, 1);
  // The holes that a screen leaves count as the game's until they are handed to the system. That takes its time, as
  // does every page that comes back from there: so the next screen is shown first, and uses them.
  static int framesToGo = 0;
  Scenes::loaded.Add([](const std::string&, LoadMode mode) {
    if (mode == LoadMode::Single) framesToGo = 30;
  });
  World::afterUpdate.Add([] {
    if (framesToGo > 0 && --framesToGo == 0) malloc_trim(0);
  });
#endif
  Layouts::Install();
}

void Engine::Step(double seconds) {
  World::Step(seconds);
  Interface::Prepare();
}

void Engine::Draw() {
  Screen::Begin();
  Camera::DrawAll();
  Interface::DrawOverlays();
}

void Engine::EndFrame() { World::EndFrame(); }

}  // namespace engine
