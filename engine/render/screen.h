#pragma once
// The player's screen: the window's inside, or a picture that nobody sees.
#include <glm/vec2.hpp>

#include "engine/core/values.h"
#include "engine/render/pixels.h"
#include "engine/render/surface.h"

namespace engine {

struct Screen {
  // In pixels. It follows the window; without one it is what SetSize said.
  static glm::ivec2 Size();
  static void SetSize(int width, int height);

  // Starts a new picture. Everything is drawn into it until another surface is used.
  static void Begin(Color background = {0, 0, 0, 1});
  // Brings the picture up to date with a function that draws all of it: only the part that differs is really
  // drawn. False when nothing does.
  static bool DrawChanges(void (*draw)());
  // Shows it in the window.
  static void Present();
  // Whether anything was drawn yet.
  static bool HasPicture();
  // The last picture, with or without a window.
  static Pixels TakePicture();

  // What the picture is drawn into, to go back to it after another surface was used.
  static Surface& Target();
};

}  // namespace engine
