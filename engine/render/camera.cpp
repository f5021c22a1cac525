/*
 * Keeps the enabled cameras in one shared list, sorts it by depth when asked, and turns each
 * camera's fields into matrices, points and a rectangle to draw into. DrawAll goes through that
 * list and calls Render, which sets up the surface and leaves first the drawing and then the
 * effects to the camera's CameraPicture.
 */
#include "engine/render/camera.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/camera_picture.h"
#include "engine/render/screen.h"

namespace engine {
namespace {

std::vector<Camera*> cameras;

}  // namespace

COMPONENT(Camera,
          (orthographic, size, fieldOfView, nearest, farthest, depth, viewPosition, viewSize, layers, clears,
           background),
          ())

Camera::Camera() = default;
// Defined here, where CameraPicture is a complete type, since the unique_ptr must be able to
// delete it.
Camera::~Camera() = default;

void Camera::OnEnable() { cameras.push_back(this); }
void Camera::OnDisable() { std::erase(cameras, this); }

// Callers get the shared list itself, so enabling or disabling a camera changes it under them. The
// stable sort leaves cameras of equal depth in the order they already had.
const std::vector<Camera*>& Camera::InOrder() {
  // Depths are plain fields and may have changed.
  if (!std::ranges::is_sorted(cameras, {}, &Camera::depth))
    std::ranges::stable_sort(cameras, {}, &Camera::depth);
  return cameras;
}

Camera* Camera::Main() {
  for (Camera* camera : InOrder())
    if (!camera->target_) return camera;
  return nullptr;
}

void Camera::DrawAll() {
  // An effect may switch cameras on and off.
  static std::vector<Ref<Camera>> drawn;
  // The copy fixes the order for this round. A camera that an effect switches on waits for the
  // next call; one that is gone or switched off is skipped when its turn comes.
  drawn.assign(InOrder().begin(), InOrder().end());
  for (const Ref<Camera>& camera : drawn)
    if (camera && camera->IsActiveAndEnabled()) camera->Render();
}

glm::ivec2 Camera::TargetSize() const { return target_ ? target_->Size() : Screen::Size(); }

glm::vec2 Camera::SizeInPixels() const { return glm::vec2(TargetSize()) * viewSize; }

float Camera::Aspect() const {
  glm::vec2 seen = SizeInPixels();
  return seen.y > 0 ? seen.x / seen.y : 1;
}

float Camera::HalfHeightAt(float distance) const {
  return orthographic ? size : distance * std::tan(glm::radians(fieldOfView) / 2);
}

// Where it stands and looks, without its object's scale.
glm::mat4 Camera::Place() const {
  glm::mat4 place = GetObject()->WorldMatrix();
  for (int axis = 0; axis < 3; ++axis) {
    float length = glm::length(glm::vec3(place[axis]));
    // A zero length would give NaN here, so such an axis is replaced by the world axis of the same
    // number.
    place[axis] = length > 0 ? place[axis] / length : glm::vec4(0);
    if (length == 0) place[axis][axis] = 1;
  }
  return place;
}

glm::mat4 Camera::ViewProjection() const {
  float aspect = Aspect();
  // Left-handed, so z grows away from the camera. The perspective near plane must stay above zero,
  // or all distances would fall on one depth.
  glm::mat4 projection =
      orthographic
          ? glm::orthoLH_NO(-size * aspect, size * aspect, -size, size, nearest, farthest)
          : glm::perspectiveLH_NO(glm::radians(fieldOfView), aspect, std::max(nearest, 0.001f), farthest);
  return projection * glm::inverse(Place());
}

glm::vec3 Camera::WorldToScreen(const glm::vec3& point) const {
  glm::vec3 seen = glm::inverse(Place()) * glm::vec4(point, 1);
  float half = HalfHeightAt(seen.z);
  // With size 5, a target of 1000 by 500 and the full view, a point 5 units to the right gives 5 /
  // (5 * 2) = 0.5, which lands at pixel 750.
  glm::vec2 place = half != 0 ? glm::vec2(seen.x / (half * Aspect()), seen.y / half) : glm::vec2(0);
  return {glm::vec2(TargetSize()) * (viewPosition + viewSize * (place * 0.5f + 0.5f)), seen.z};
}

glm::vec3 Camera::ScreenToWorld(const glm::vec3& point) const {
  glm::vec2 part = glm::vec2(TargetSize()) * viewSize;
  glm::vec2 place =
      (glm::vec2(point) - glm::vec2(TargetSize()) * viewPosition) / glm::max(part, 1e-6f) * 2.0f - 1.0f;
  // In perspective a distance of 0 makes this 0, so every pixel then leads to the camera's own
  // position.
  float half = HalfHeightAt(point.z);
  return Place() * glm::vec4(place.x * half * Aspect(), place.y * half, point.z, 1);
}

void Camera::Render() {
  Surface& surface = target_ ? *target_ : Screen::Target();
  glm::vec2 all(surface.Size());
  // The edges are rounded, not the size, so that views sharing a fraction meet without a gap: 0.25
  // of 101 pixels is 25 for both.
  glm::ivec2 low(glm::round(all * viewPosition)), high(glm::round(all * (viewPosition + viewSize)));
  if (high.x <= low.x || high.y <= low.y) return;
  // The view counts from below, the rectangle from the other edge: the lower half of 600 rows
  // starts at 600 - 300 = 300.
  glm::ivec4 part{low.x, surface.Size().y - high.y, high - low};
  if (!picture_) picture_ = std::make_unique<CameraPicture>();
  KeepSurface keep;
  surface.Use(part.x, part.y, part.z, part.w);
  if (clears) surface.Clear(background);
  picture_->Draw(*this);
  picture_->ApplyEffects(*this, surface, part);
}

Pixels Camera::TakePicture(int width, int height) {
  Surface photo(width > 0 ? width : TargetSize().x, height > 0 ? height : TargetSize().y, "photo");
  Ref<Surface> before = target_;
  target_ = &photo;
  Render();
  // Must happen before the photo goes out of scope. While it was the target, the aspect followed
  // its size too.
  target_ = before;
  return photo.Read();
}

}  // namespace engine
