#pragma once
// How mini-games start.
#include "game/door/places.h"

namespace door {

// Reports the start and opens the game; one with a lock by way of the hub, unless that is where the player is.
void StartGame(const PlaceRow& row, const Visit& visit, std::source_location by);

}  // namespace door
