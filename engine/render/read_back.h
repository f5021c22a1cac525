#pragma once
// Reading a large picture within a frame's time. Fresh memory costs far more than the reading does, so it is
// made beside the game and handed in.
#include "engine/render/pixels.h"
#include "engine/render/surface.h"

namespace engine {

// Pixels of another size than the surface's are made anew.
void ReadBack(Surface& surface, Pixels& pixels);

}  // namespace engine
