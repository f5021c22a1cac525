#include "engine/app/heap.h"

#ifdef __linux__
#  include <malloc.h>

#  include <cstddef>
#  include <cstdlib>

#  include "engine/scene/background.h"
#  include "engine/scene/scenes.h"
#  include "engine/ui/pointer.h"

namespace engine {

void Heap::Begin() {
  EndWarmUp();
  // Else each thread that has decoded a picture keeps that much for itself.
  mallopt(M_ARENA_MAX, 1);
  // The holes that a screen leaves count as the game's until they are handed to the system. That takes as long as half
  // a frame, as does every page that comes back from there: so the next screen is shown first, and uses them, and no
  // finger is to feel it.
  static int framesToGo = 0;
  constexpr int rest = 30;
  Scenes::loaded.Add([](const std::string&, LoadMode mode) {
    if (mode == LoadMode::Single) framesToGo = rest;
  });
  World::afterUpdate.Add([] {
    if (framesToGo == 0) return;
    if (Pointer::Count() > 0) framesToGo = rest;
    else if (--framesToGo == 0) malloc_trim(0);
  });
}

void Heap::WarmUp() {
  constexpr std::size_t size = 26 << 20, page = 4096;
  mallopt(M_TRIM_THRESHOLD, 2 * size);
  mallopt(M_MMAP_THRESHOLD, 32 << 20);  // the most that it takes
  Background::Run([] {
    auto* const block = static_cast<volatile char*>(std::malloc(size));
    for (std::size_t i = 0; block && i < size; i += page) block[i] = 0;
    std::free(const_cast<char*>(block));
  });
}

void Heap::EndWarmUp() {
  // Each frame gives back what the next one needs again: the system must not take it meanwhile.
  mallopt(M_TRIM_THRESHOLD, 16 << 20);
  // A picture that goes leaves no hole in the heap.
  mallopt(M_MMAP_THRESHOLD, 256 << 10);
}

}  // namespace engine

#else

// Other systems keep it well by themselves.
namespace engine {
void Heap::Begin() {}
void Heap::WarmUp() {}
void Heap::EndWarmUp() {}
}  // namespace engine

#endif
