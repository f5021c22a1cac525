/*
 * Gives large, not too tall tablets one fixed long shape and other screens above 1.6 their own;
 * squarer ones get no size.
 */
#include "game/ui/fitting/canvas_scaling.h"

#include <cmath>

float CanvasScaling::Diagonal(glm::vec2 pixels, float dpi) {
  if (dpi <= 0) dpi = 160;
  return std::hypot(pixels.x / dpi, pixels.y / dpi);
}

std::optional<glm::vec2> CanvasScaling::Reference(glm::vec2 pixels, float dpi, float width) {
  constexpr float kTabletAspect = 2.167939f;
  const bool isTablet = !IsTall(pixels) && IsLargeTablet(pixels, dpi);
  if (isTablet) return glm::vec2(width, width * kTabletAspect);
  // A 1080 by 1920 phone has aspect 1.78, so width 540 gives 540 by 960.
  if (Aspect(pixels) > 1.6f) return GetReferenceResolutionMatchHeight(pixels.x, pixels.y, width);
  return std::nullopt;
}
