#pragma once
#include "engine/core/ref.h"

namespace QorvPlugin::STD {

// Fetches the pictures of the player's level, and then lays the game over the open screens: unless what
// was tapped for it has gone by then.
void OpenGame(engine::Referable* opener);

}  // namespace QorvPlugin::STD
