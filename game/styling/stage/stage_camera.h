#pragma once
// The one camera that draws the styling screen. Whoever wants another view sets up a point of view, a camera
// that never draws, and switches it on; this one glides there. So there is one filter, one way to take a
// picture, and never a cut.
#include <vector>

#include "engine/render/camera.h"

class Backdrop;
class OutOfFocus;

class StageCamera : public engine::Component {
 public:
  COMPONENT_TYPE(StageCamera)
  // The first one whose object is active counts.
  std::vector<engine::Ref<engine::Camera>> views;
  // This one shows a group of people: a narrow screen gets more height, not less width.
  engine::Ref<engine::Camera> wideView;
  engine::Ref<Backdrop> backdrop;
  // Soft copies of its places. They are shown by every view but the wide one that leaves out the ground on which she
  // stands.
  std::vector<engine::Ref<OutOfFocus>> outOfFocus;
  float seconds = 0.45f;  // of a glide

  // Jumps to a view until the next frame, for a picture with this width by height.
  void Pose(const engine::Camera& view, float aspect);

  void OnLateUpdate() override;

 private:
  // x and y, the distance from the figures, and half of the height that is seen of them.
  using Shot = glm::vec4;
  Shot ShotOf(const engine::Camera& view, float aspect) const;
  bool IsCloseUp(const engine::Camera& view, Shot shot) const;
  void Show(Shot shot, float aspect);
  void Blur(float amount);

  Shot now_{0}, speed_{0};
  float blur_ = 0;
  Shot shown_{0};
  float shownAspect_ = 0;
};
