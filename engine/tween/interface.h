#pragma once
// Movements of interface elements.
#include <glm/vec2.hpp>

#include "engine/tween/tween.h"

namespace engine {
class FadeGroup;
class Graphic;
class Image;
class Rect;
class ScrollView;
class Slider;
}  // namespace engine

namespace engine::tween {

// The distance from the anchors, in interface units.
Tween MoveAnchored(Rect* rect, glm::vec2 to, float seconds);
Tween MoveAnchoredX(Rect* rect, float to, float seconds);
Tween MoveAnchoredY(Rect* rect, float to, float seconds);
Tween Resize(Rect* rect, glm::vec2 to, float seconds);

Tween Tint(Graphic* graphic, Color to, float seconds);
// Opacity alone, of one element or of everything in a group.
Tween Fade(Graphic* graphic, float to, float seconds);
Tween Fade(FadeGroup* group, float to, float seconds);

Tween Fill(Image* image, float to, float seconds);
// A stripe of light that passes over the picture once.
Tween Shine(Image* image, float seconds);
Tween Slide(Slider* slider, float to, float seconds);
// In fractions of the content, from the lower left.
Tween Scroll(ScrollView* view, glm::vec2 to, float seconds);

}  // namespace engine::tween
