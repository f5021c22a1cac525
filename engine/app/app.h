#pragma once
// The program around the game: its options, its window and its main loop.
#include <string>

#include "engine/core/values.h"

namespace engine {

struct App {
  // Frames a second at most; the screen may want fewer.
  static inline int frameRate = 60;

  std::string title;
  std::string firstScene;
  std::string icon;               // of the window: a picture that ships
  Color launchColor{0, 0, 0, 1};  // fills the window while the first scene loads

  // Runs the game until it ends, and answers the program's exit code.
  int Run(int argc, char** argv) const;
};

}  // namespace engine
