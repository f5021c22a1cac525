#pragma once
#include "engine/core/event.h"
#include "engine/render/camera.h"

// Where two versions of a look are compared. The screen with the model places one; the line that the player
// drags over the model finds everything here.
class ComparisonStage : public engine::Component {
 public:
  COMPONENT_TYPE(ComparisonStage)
  static inline engine::Ref<ComparisonStage> instance;

  // One version is shown inside this mask, the other outside of it. Make-up levels have a mask and a camera
  // of their own.
  engine::Ref<engine::Object> beforeAndAfterSpriteMask, beforeAndAfterSpriteMaskMakeup;
  engine::Ref<engine::Camera> zoomCamera, bgUICamera;
  bool IsCompanionMode = false;  // a companion stands beside the model

  // Those of the running level.
  engine::Object* Mask() const;
  engine::Camera* GetCamera() const;
  // Switches the mask on. What only it shows was out of sight, and is unpacked before.
  engine::Routine ShowMask();
  static bool HasCompanion() { return instance && instance->IsCompanionMode; }

  void OnCreate() override { instance = this; }
};
