#pragma once
// The handle of the line that the player drags over a finished look, to compare it with how it was before.
#include "engine/tween/tween.h"
#include "engine/ui/pointer.h"
#include "game/foundation/devices.h"
#include "game/ui/comparison/mask_followers.h"

// What both handles have in common.
class DragLine : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(DragLine)
  enum class Direction { NONE, LEFT, RIGHT };

  engine::Ref<engine::Rect> parentRectTransform;          // bounds the handle ...
  engine::Ref<engine::Rect> leftArrow, rightArrow;        // ... with the far one of its arrows
  engine::Ref<engine::Object> dividingLine;               // follows the handle from the first drag on
  engine::Ref<engine::Component> dragTutAnim;             // shows how it is done, until then
  engine::Ref<engine::Rect> beforeTextObj, afterTextObj;  // roll aside when the line comes near
  bool canMoveY_axis = false;

  // Brings the labels back at once.
  void ResetTextPositions();

  unsigned Takes() const override { return Drags; }
  void OnStart() override;
  void OnDragBegin(const engine::Pointer& pointer) override;
  void OnDrag(const engine::Pointer& pointer) override;
  void OnDragEnd(const engine::Pointer&) override;

 protected:
  // The handle was dragged to a place in its parent.
  virtual void Moved(float x) = 0;
  // Let the labels slide to a distance from where they belong, unless they are there or on their way.
  void RollBefore(float x);
  void RollAfter(float x);
  engine::Rect& Handle() const { return *GetObject()->GetRect(); }

  // Where the handle rests. The labels give way when it is more than so many units from there.
  float sliderStart_ = 0;
  static constexpr float kLabelReach = 60, kLabelWay = 200;

 private:
  bool IsInBounds() const;
  static void Roll(const engine::Ref<engine::Rect>& label, float& at, float x);
  float beforeAt_ = 0, afterAt_ = 0;
  Direction moveDir_ = Direction::NONE;  // of the last movement
  glm::vec2 lastMousePosition_{0};       // in pixels
};

// Moves the mask by factors that fit the place and the device, and brings the labels back.
class DragLineController : public DragLine {
 public:
  COMPONENT_TYPE(DragLineController)
  engine::Ref<SyncTransformWithRectTransformVisual> syncTransformWithRectTransformVisual;
  // World units for one unit of the handle, by its distance from where it rests.
  static float ScaleAt(float distance, Devices::DeviceType device, bool hasCompanion);
  void OnDragBegin(const engine::Pointer& pointer) override;

 private:
  void Moved(float x) override;
};

// Moves the mask exactly. Whenever it is shown, the finished look is seen whole for a moment; then the line comes in
// from the side and stops in the middle.
class DragLineControllerV2 : public DragLine {
 public:
  COMPONENT_TYPE(DragLineControllerV2)
  engine::Ref<SyncTransformWithRectTransformV2> syncTransformWithRectTransformV2;
  engine::Length restsAt = 0;  // from the middle
  // Puts it where it rests, at once.
  void ResetDragLine();
  void OnEnable() override;
  void OnDisable() override { arrival_.Kill(); }
  void OnDragBegin(const engine::Pointer& pointer) override;

 private:
  void ComeIn();
  void Place(float x);
  void Moved(float x) override;
  engine::Tween arrival_;
};
