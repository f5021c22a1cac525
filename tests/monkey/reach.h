#pragma once
// What a finger can reach on the screen as it is now, whatever screen that is.
#include <string>
#include <vector>

#include "engine/ui/pointer.h"

namespace monkey {

struct Control {
  std::string path;
  glm::vec2 place;  // where a finger meets it, in pixels
};

// Everything of the interface that takes this kind of touch.
std::vector<Control> Reachable(engine::PointerTarget::Kind kind);
// The sprites of the world that no interface covers. Whether they answer a touch is not known.
std::vector<Control> InTheWorld();
// The buttons of all lists that a finger can move, also those that are out of view.
std::vector<const engine::Object*> InTheLists();

// "MainMenu+Store".
std::string OpenScenes();
// Stays the same as long as the player gets nowhere.
std::string View();

}  // namespace monkey
