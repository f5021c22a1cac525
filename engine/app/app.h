#pragma once
// The program around the game: its options, its window and its main loop.
#include <string>

namespace engine {

struct App {
  // Frames a second at most; the screen may want fewer.
  static inline int frameRate = 60;

  std::string title;
  std::string firstScene;
  // Pictures that ship.
  std::string icon;           // of the window
  std::string launchPicture;  // the first scene as it begins, shown until that can be drawn

  // Runs the game until it ends, and answers the program's exit code.
  int Run(int argc, char** argv) const;
};

}  // namespace engine
