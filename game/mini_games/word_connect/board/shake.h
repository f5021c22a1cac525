#pragma once
#include "engine/object/object.h"
#include "engine/tween/objects.h"

namespace QorvPlugin::WordConnect {

inline constexpr float kShakeAmount = 10, kShakeTime = 0.25f;

// To and fro, and back in its place, also when it was shaking already.
inline void Shake(engine::Object& object, glm::vec2 direction = {1, 0}) {
  engine::Tweens::Kill(&object, true);
  engine::tween::PunchPosition(&object, {kShakeAmount * direction, 0}, kShakeTime, 20);
}

}  // namespace QorvPlugin::WordConnect
