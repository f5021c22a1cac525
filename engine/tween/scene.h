#pragma once
// Movements of what stands in the scene: sprites, cameras, sounds.
#include "engine/tween/tween.h"

namespace engine {
class Camera;
class SoundSource;
class SpriteRenderer;
}  // namespace engine

namespace engine::tween {

Tween Tint(SpriteRenderer* renderer, Color to, float seconds);
Tween Fade(SpriteRenderer* renderer, float to, float seconds);
// Perspective cameras, in degrees; orthographic ones, in units.
Tween FieldOfView(Camera* camera, float to, float seconds);
Tween Volume(SoundSource* source, float to, float seconds);

}  // namespace engine::tween
