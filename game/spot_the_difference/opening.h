#pragma once

namespace QorvPlugin::STD {

// Fetches the pictures of the player's level, and then lays the game over the open screens.
void OpenGame();

}  // namespace QorvPlugin::STD
