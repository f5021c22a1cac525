#pragma once
// What both forms of the profile do when the player comes and goes.
#include <string>

namespace profile {

// Takes the loading screen away, and reports a first visit.
void Arrive();
// Takes the scene away; a home screen below counts the return.
void Leave(const char* scene);
// The name of the player's games account, or the album's own.
std::string PlayerName();

}  // namespace profile
