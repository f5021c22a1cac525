#pragma once
// The game's window and the graphics context behind it.
#include <glm/vec2.hpp>
#include <string>

namespace engine {

struct Pixels;

// At most one window. Without one, everything is drawn all the same, unseen: see Screen::TakePicture.
struct Window {
  // Opens the window, this big in the desktop's units, or without a size as it suits the display. Call it
  // before anything is drawn. False when the machine has no display; the log says so. Loading the graphics driver
  // is the longest part of a start, so that happens beside the game: the window is made by NeedContext and appears
  // with the first Swap. Until then a launch picture of its shape stands in for it.
  static bool Open(const std::string& title, glm::ivec2 size, const Pixels& launchPicture);
  // A phone's shape that leaves some of this room free.
  static glm::ivec2 SizeFor(glm::ivec2 room);
  // Once it is made.
  static void SetIcon(const Pixels& icon);
  // A line for the user when there will be no window; returns when it was read.
  static void Tell(const std::string& title, const std::string& message);
  static bool IsOpen();
  // False while it is minimised or hidden.
  static bool CanBeSeen();
  // Its inner size in pixels; zero without a window.
  static glm::ivec2 PixelSize();
  // Shows what was drawn into the window.
  static void Swap();

  // Makes the graphics context when there is none yet. Everything in engine/render asks for it right before
  // its first use, so tests that draw nothing never pay for one.
  // False when the machine can draw nothing at all.
  static bool NeedContext();
};

}  // namespace engine
