#pragma once
#include "engine/scene/scenes.h"

// Runs whole frames, ten a second, for so many seconds.
inline void RunFor(double seconds) {
  for (double left = seconds; left > 1e-6; left -= 0.1) {
    engine::World::Step(0.1);
    engine::World::EndFrame();
  }
}
