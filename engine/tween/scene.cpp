/*
 * Makes tweens for components whose values are public fields, reading and writing the fields
 * directly. Change covers a whole field through a member pointer. The component is the tween's
 * target, so the tween ends with it.
 */
#include "engine/tween/scene.h"

#include "engine/audio/sound_source.h"
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"

namespace engine::tween {

namespace {
// From the present value of a member to another one.
template <class T, class Member, class Value>
Tween Change(T* component, Member member, Value to, float seconds) {
  return Tween::To(
      component, [=] { return component->*member; }, to, seconds,
      [=](const Value& value) { component->*member = value; });
}
}  // namespace

Tween Tint(SpriteRenderer* renderer, Color to, float seconds) {
  return Change(renderer, &SpriteRenderer::color, to, seconds);
}
// A pointer to a member of SpriteRenderer cannot name the alpha inside its color, so this one has
// its own functions. Red, green and blue stay free for others to change.
Tween Fade(SpriteRenderer* renderer, float to, float seconds) {
  return Tween::To(
      renderer, [renderer] { return renderer->color.a; }, to, seconds,
      [renderer](float value) { renderer->color.a = value; });
}
Tween FieldOfView(Camera* camera, float to, float seconds) {
  return Change(camera, &Camera::fieldOfView, to, seconds);
}
Tween Volume(SoundSource* source, float to, float seconds) {
  return Change(source, &SoundSource::volume, to, seconds);
}

}  // namespace engine::tween
