/*
 * Turns drags of the handle into movement of the dividing line, the mask and the two labels. The
 * base class moves the handle within its bounds, then passes its new local x to Moved, where each
 * controller drives its own mask follower. The first controller hands its follower a scale, the
 * second hands it a position. Label distances are measured from sliderStart_, so that has to be
 * set before the first drag.
 */
#include "game/ui/comparison/drag_line.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/tween/interface.h"
#include "engine/ui/canvas.h"
#include "game/analytics/events/styling_screen.h"

using namespace engine;

COMPONENT_BASE(DragLine, Component,
               (parentRectTransform, leftArrow, rightArrow, dividingLine, dragTutAnim, beforeTextObj,
                afterTextObj, canMoveY_axis))
COMPONENT_DERIVED(DragLineController, DragLine, (syncTransformWithRectTransformVisual), ())
COMPONENT_DERIVED(DragLineControllerV2, DragLine, (syncTransformWithRectTransformV2, restsAt),
                  (ResetDragLine))

// ---------------------------------------------------------------------------------------------- the handle

void DragLine::OnStart() {
  sliderStart_ = GetObject()->LocalPosition().x;
  if (Devices::IsTablet())
    for (const auto& label : {beforeTextObj, afterTextObj})
      if (label) label->SetAnchoredY(-257);
  if (ComparisonStage::HasCompanion()) dividingLine->GetRect()->SetAnchoredX(270);
}

void DragLine::OnDragBegin(const Pointer& pointer) {
  // OnDrag works with differences, so the starting point must be taken here or the first step
  // would jump.
  lastMousePosition_ = pointer.position;
  dividingLine->SetParent(GetObject());
  if (dragTutAnim) dragTutAnim->SetEnabled(false);
}

void DragLine::OnDrag(const Pointer& pointer) {
  // Pixels become canvas units: 30 pixels at 2 pixels per unit move the handle by 15.
  const glm::vec2 moved =
      (pointer.position - lastMousePosition_) / Handle().GetCanvas()->Root().PixelsPerUnit();
  // Stored even if the step is undone below, so the handle moves back as soon as the pointer turns
  // round.
  lastMousePosition_ = pointer.position;
  // A purely vertical step keeps the earlier direction.
  if (moved.x != 0) moveDir_ = moved.x > 0 ? Direction::RIGHT : Direction::LEFT;

  const glm::vec2 before = Handle().AnchoredPosition();
  Handle().SetAnchoredPosition(before + glm::vec2(moved.x, canMoveY_axis ? moved.y : 0));
  // A step that leads out of bounds is undone whole, not shortened to the edge, and its vertical
  // part goes with it.
  if (!IsInBounds()) Handle().SetAnchoredPosition(before);
  Moved(GetObject()->LocalPosition().x);
}

// Tests the trailing arrow against the edge that the handle moves towards, so the leading arrow
// may pass that edge. Without a horizontal movement so far there is no direction and the answer is
// false, which makes OnDrag undo the step.
bool DragLine::IsInBounds() const {
  auto left = [](const Ref<Rect>& rect) { return rect->WorldCorners()[0].x; };
  auto right = [](const Ref<Rect>& rect) { return rect->WorldCorners()[2].x; };
  switch (moveDir_) {
    case Direction::LEFT: return left(rightArrow) > left(parentRectTransform);
    case Direction::RIGHT: return right(leftArrow) < right(parentRectTransform);
    case Direction::NONE: break;
  }
  return false;
}

void DragLine::OnDragEnd(const Pointer&) {
  QorvFireBaseEvents::TapViewLook(moveDir_ == Direction::RIGHT ? "after" : "before");
}

// ---------------------------------------------------------------------------------------------- the labels

void DragLine::Roll(const Ref<Rect>& label, float& at, float x) {
  // The variable holds where the label is heading, not where it is. Drag steps call this again and
  // again, and a new tween starts just when the goal changes.
  if (!label || std::exchange(at, x) == x) return;
  Tweens::Kill(label.Get());
  tween::MoveAnchoredX(label.Get(), x, 0.1f).Ease(x == 0 ? Ease::OutQuad : Ease::InQuad);
}

void DragLine::RollBefore(float x) { Roll(beforeTextObj, beforeAt_, x); }
void DragLine::RollAfter(float x) { Roll(afterTextObj, afterAt_, x); }

void DragLine::ResetTextPositions() {
  // The goals are cleared along with the positions; otherwise Roll would take a later request for
  // the old goal as already met.
  beforeAt_ = afterAt_ = 0;
  for (const auto& label : {beforeTextObj, afterTextObj}) {
    if (!label) continue;
    Tweens::Kill(label.Get());
    label->SetAnchoredX(0);
  }
}

// ---------------------------------------------------------------------------------------------- by factors

float DragLineController::ScaleAt(float distance, Devices::DeviceType device, bool hasCompanion) {
  struct Row {
    float tabletWithCompanion, tablet, phone, other;
  };
  static constexpr Row rows[] = {{0.0215f, 0.024f, 0.022f, 0.02f},    // below -100
                                 {0.01f, 0.024f, 0.022f, 0.021f},     // to -50
                                 {0.1f, 0.018f, 0.021f, 0.018f},      // to 50
                                 {0.023f, 0.023f, 0.021f, 0.019f},    // to 100
                                 {0.034f, 0.023f, 0.022f, 0.0195f}};  // above
  // The upper limits belong to their rows: -100 and -50 both use the second row, 50 the third. On
  // a phone, a distance of -100 gives 0.022.
  const Row& row = rows[distance < -100   ? 0
                        : distance <= -50 ? 1
                        : distance <= 50  ? 2
                        : distance <= 100 ? 3
                                          : 4];
  if (device == Devices::DeviceType::IPAD) return hasCompanion ? row.tabletWithCompanion : row.tablet;
  return device == Devices::DeviceType::IPHONE ? row.phone : row.other;
}

void DragLineController::OnDragBegin(const Pointer& pointer) {
  DragLine::OnDragBegin(pointer);
  // This has to follow the base call, which makes the line a child of the handle; x 0 then counts
  // from the handle.
  dividingLine->GetRect()->SetAnchoredX(0);
}

// The follower applies the scale in its late update. At a distance of -80 the before label goes to
// -200 and the after label to 0; from -60 to 60 both are at 0.
void DragLineController::Moved(float x) {
  const float distance = x - sliderStart_;
  syncTransformWithRectTransformVisual->MovementScale =
      ScaleAt(distance, Devices::deviceType(), ComparisonStage::HasCompanion());
  RollBefore(distance >= -kLabelReach ? 0 : -kLabelWay);
  RollAfter(distance <= kLabelReach ? 0 : kLabelWay);
}

// ---------------------------------------------------------------------------------------------- exactly

void DragLineControllerV2::OnEnable() {
  // The canvas may be fitted to the screen in this frame.
  CallLater("reset", 0, [this] { ComeIn(); });
}

// Resetting comes first because it works out sliderStart_, the goal of the tween. With a parent
// 1000 wide and a handle 100 wide, the line waits at -550, just outside the left edge, for one
// second and then takes 0.7 seconds to arrive.
void DragLineControllerV2::ComeIn() {
  constexpr float kWhole = 1, kWay = 0.7f;  // seconds
  ResetDragLine();
  const float outside = -(parentRectTransform->Size().x + Handle().Size().x) / 2;
  Place(outside);
  if (beforeTextObj) beforeTextObj->GetObject()->SetActive(false);
  arrival_ = Tween::To(this, outside, sliderStart_, kWay, [this](float x) { Place(x); })
                 .Delay(kWhole)
                 .Ease(Ease::InOutQuad)
                 .OnComplete([this] {
                   if (beforeTextObj) beforeTextObj->GetObject()->SetActive(true);
                 });
}

void DragLineControllerV2::ResetDragLine() {
  sliderStart_ = ComparisonStage::HasCompanion() ? 270 : float{restsAt};
  Place(sliderStart_);
}

// Moves the handle and the mask together, so the line and the border between the looks stay in one
// place during the arrival too.
void DragLineControllerV2::Place(float x) {
  Handle().SetAnchoredX(x);
  syncTransformWithRectTransformV2->SyncXPosition(x);
}

void DragLineControllerV2::OnDragBegin(const Pointer& pointer) {
  // A running arrival would go on setting the position against the player's drag. The label is
  // switched on here as well, so that it does not depend on the tween reaching its end.
  arrival_.Kill();
  if (beforeTextObj) beforeTextObj->GetObject()->SetActive(true);
  DragLine::OnDragBegin(pointer);
}

void DragLineControllerV2::Moved(float x) {
  syncTransformWithRectTransformV2->SyncXPosition(x);
  // Labels are rolled away here but not back: after a return to the middle they stay aside until
  // ResetTextPositions is called.
  if (x < sliderStart_ - kLabelReach) RollBefore(-kLabelWay);
  if (x > sliderStart_ + kLabelReach) RollAfter(kLabelWay);
}
