#pragma once
// How places are opened that are more than a scene, and what their screens ask the door.
#include <optional>

#include "engine/object/component.h"
#include "game/foundation/scenes/go.h"

namespace door {

// Closes what lies over a screen, and would hide what that shows next.
void Uncover(const engine::Component& screen);

// Where the home screen is to go on to by itself; once.
std::optional<Place> AskedFor();

// The hub of the mini-games. The store gives way to it and comes back afterwards.
void OpenTheHub(const Visit& visit);
void FetchTheDifferences(const Visit& visit);
void OpenRedeemCodes(const Visit& visit);
void OpenPlayAndEarn(const Visit& visit);
void OpenTheCatalogue(const Visit& visit);

}  // namespace door
