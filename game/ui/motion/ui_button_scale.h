#pragma once
#include "engine/tween/tween.h"
#include "engine/ui/pointer.h"

// Makes an element shrink while it is pressed that is no button: buttons do so by themselves.
class UIButtonScale : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(UIButtonScale)
  engine::Ref<engine::Object> target;  // none: the element itself
  float toScale = 0.95f;               // times its own scale
  float seconds = 0.15f;               // of each way

  unsigned Takes() const override { return Clicks; }
  void OnCreate() override;
  void OnPress(const engine::Pointer&) override { ScaleTo(toScale); }
  void OnRelease(const engine::Pointer&) override { ScaleTo(1); }

 private:
  void ScaleTo(float factor);
  glm::vec3 fromScale_{1};
  engine::Tween scaling_;
};
