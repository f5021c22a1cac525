#pragma once
// Move the mask between two versions of a look with the handle of the dividing line. The handle is an element
// of the interface, the mask stands in the world.
#include "engine/core/event.h"
#include "engine/ui/rect.h"
#include "game/ui/comparison/comparison_stage.h"

// Puts the mask exactly where the line is seen.
class SyncTransformWithRectTransformV2 : public engine::Component {
 public:
  COMPONENT_TYPE(SyncTransformWithRectTransformV2)
  // Raise it to put the mask at the left edge of the screen, as before each picture that is taken.
  static inline engine::Event<> ResetDragPos;

  engine::Ref<engine::Rect> sourceRectTransform;     // the handle
  engine::Ref<engine::Object> targetTransformForBG;  // hidden together with the mask

  // Units from the middle of the canvas.
  void SyncXPosition(float uiX);
  // How much of the world is seen at the mask's distance.
  float GetWorldWidthAtModel() const;

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  // Fractions of the visible width from its middle.
  void Place(float share);
  engine::Ref<engine::Object> target_;
};

// Moves the mask by a factor, which the handle chooses.
class SyncTransformWithRectTransformVisual : public engine::Component {
 public:
  COMPONENT_TYPE(SyncTransformWithRectTransformVisual)
  engine::Ref<engine::Rect> sourceRectTransform;
  float MovementScale = 0.02f;  // world units for one unit of the handle's way
  float initialTransformX = 0;  // where the mask is while the handle rests, in the world

  void OnEnable() override;
  void OnStart() override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  engine::Ref<engine::Object> target_;
  float initialRectX_ = 0;
};
