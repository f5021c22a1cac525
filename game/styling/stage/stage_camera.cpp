/*
 * Moves the drawing camera towards the first active view, and adjusts background and soft copies
 * on the way. ShotOf turns a view into a goal, OnLateUpdate springs now_ towards it, and Show
 * applies the result.
 */
#include "game/styling/stage/stage_camera.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/time/clock.h"
#include "game/character/backdrop.h"

using namespace engine;

COMPONENT(StageCamera, (views, wideView, backdrop, outOfFocus, seconds), ())

StageCamera::Shot StageCamera::ShotOf(const Camera& view, float aspect) const {
  constexpr float kPhone = 9.f / 16;
  const glm::vec3 place = view.GetObject()->WorldPosition();
  // At an aspect of 0.45 room is 1.25: the centre rises by 0.15 of the half height, so 0.4 is
  // gained above and 0.1 below.
  const float room = wideView == &view ? std::max(1.f, kPhone / aspect) : 1;
  const float half = view.HalfHeightAt(-place.z);
  // Most of what is more goes above the heads: the floor ends soon.
  return {place.x, place.y + half * (room - 1) * 0.6f, -place.z, half * room};
}

bool StageCamera::IsCloseUp(const Camera& view, Shot shot) const {
  constexpr float kGround = -6.6f;
  return wideView != &view && shot.y - shot.w > kGround;
}

void StageCamera::OnLateUpdate() {
  auto view =
      std::ranges::find_if(views, [](const auto& it) { return it->GetObject()->IsActiveInHierarchy(); });
  if (view == views.end()) return;
  const float aspect = Get<Camera>()->Aspect();
  const Shot goal = ShotOf(**view, aspect), away = now_ - goal;
  const bool hasBegun = shownAspect_ > 0;
  // Until something was shown shownAspect_ is 0, and the camera starts at its goal without a
  // glide.
  if (hasBegun && glm::length(away) > 0.002f) {
    // A spring that never overshoots: it takes a new goal in mid-flight without a jolt.
    const float stiffness = 6.5f / seconds, time = Time::Delta(), left = std::exp(-stiffness * time);
    const Shot drift = (speed_ + stiffness * away) * time;
    now_ = goal + (away + drift) * left;
    speed_ = (speed_ - stiffness * drift) * left;
  } else {
    now_ = goal;
    speed_ = Shot(0);
  }
  Show(now_, aspect);

  const float blur = IsCloseUp(**view, goal), step = hasBegun ? Time::Delta() / seconds : 1;
  blur_ = std::clamp(blur, blur_ - step, blur_ + step);
  Blur(blur_);
}

void StageCamera::Pose(const Camera& view, float aspect) {
  // now_, speed_ and blur_ stay untouched, so the next update carries on with the glide.
  const Shot shot = ShotOf(view, aspect);
  Show(shot, aspect);
  Blur(IsCloseUp(view, shot));
}

void StageCamera::Blur(float amount) {
  for (const auto& place : outOfFocus) place->Cover(amount);
}

void StageCamera::Show(Shot shot, float aspect) {
  // The comparison is with what was last applied, so a posed shot is replaced even if now_ stood
  // still.
  if (shot == shown_ && aspect == shownAspect_) return;
  shown_ = shot;
  shownAspect_ = aspect;
  GetObject()->SetWorldPosition({shot.x, shot.y, -shot.z});
  Get<Camera>()->fieldOfView = 2 * glm::degrees(std::atan(shot.w / shot.z));
  backdrop->Cover({shot.x, shot.y}, {shot.w * aspect, shot.w});
}
