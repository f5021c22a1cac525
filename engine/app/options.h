#pragma once
#include <glm/vec2.hpp>
#include <optional>
#include <span>
#include <string>

namespace engine {

// What the program was asked for on its command line.
struct Options {
  std::string scene;   // shown first, in place of the game's own
  std::string shot;    // a picture of it is written here, and the program ends
  std::string script;  // a file of taps and pictures to play
  std::string data;    // holds saved games and settings, in place of the user's folder
  glm::ivec2 size{0};  // of the window or picture, in pixels; 0: as usual
  bool help = false, version = false;

  // None, with the reason on the error output, for what it does not know.
  static std::optional<Options> Read(std::span<char*> arguments);
  static const char* const explanation;
};

}  // namespace engine
