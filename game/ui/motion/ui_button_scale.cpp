/*
 * Scales a target down on press and back on release.
 */
#include "game/ui/motion/ui_button_scale.h"

#include "engine/tween/objects.h"

using namespace engine;

COMPONENT_DERIVED(UIButtonScale, Component, (target, toScale, seconds), ())

void UIButtonScale::OnCreate() {
  if (!target) target = GetObject();
  // Factors refer to this scale: one of 2 shrinks to 1.9.
  fromScale_ = target->LocalScale();
}

void UIButtonScale::ScaleTo(float factor) {
  scaling_.Kill();
  scaling_ = tween::Scale(target.Get(), fromScale_ * factor, seconds);
}
