#pragma once
#include "engine/tween/tween.h"

namespace Qorv::TweenCleanup {

// Ends the tweens of an object and of all below it, paused ones too, without completing them. Those of what is
// destroyed end by themselves.
inline void KillHierarchy(const engine::Object* root) {
  if (root) engine::Tweens::KillBelow(root);
}

}  // namespace Qorv::TweenCleanup
