#pragma once
// How much of the interface fits on a screen. Canvases are as wide everywhere, but on large tablets, where
// everything gets smaller and there is more room around it.
#include <glm/vec2.hpp>
#include <optional>

struct CanvasScaling {
  // Height through width of a screen, in single precision: the classes below are decided by it.
  static float Aspect(glm::vec2 pixels) { return pixels.y / pixels.x; }
  // Phones that are longer than 19:10.
  static bool IsTall(glm::vec2 pixels) { return static_cast<double>(Aspect(pixels)) >= 1.9; }

  // In inches. A screen that does not tell its dots per inch counts as one with 160.
  static float Diagonal(glm::vec2 pixels, float dpi);
  static bool IsLargeTablet(glm::vec2 pixels, float dpi) { return Diagonal(pixels, dpi) >= 7; }

  // The size for which a canvas of this width is laid out, whose height then fills the screen. None: it stays
  // as it was made.
  static std::optional<glm::vec2> Reference(glm::vec2 pixels, float dpi, float width);
  // The part of a canvas that has the screen's shape.
  static glm::vec2 GetReferenceResolutionMatchHeight(float screenWidth, float screenHeight, float baseWidth) {
    return {baseWidth, screenHeight / screenWidth * baseWidth};
  }
};
