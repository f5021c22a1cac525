#pragma once
// The game's window and the graphics context behind it.
#include <glm/vec2.hpp>
#include <string>

namespace engine {

// At most one window. Without one, everything is drawn all the same, unseen: see Screen::TakePicture.
struct Window {
  // Opens the window, this big in the desktop's units. Call it before anything is drawn. False when the
  // machine has no display; the log says so.
  static bool Open(const std::string& title, int width, int height);
  static bool IsOpen();
  // Its inner size in pixels; zero without a window.
  static glm::ivec2 PixelSize();
  // Shows what was drawn into the window.
  static void Swap();

  // Makes the graphics context when there is none yet. Everything in engine/render asks for it right before
  // its first use, so tests that draw nothing never pay for one. False when the machine can draw nothing at
  // all.
  static bool NeedContext();
};

}  // namespace engine
