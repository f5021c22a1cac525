#pragma once
// What shows around the selected piece: its outline, its handles and its angle. They belong to the interface, so
// they are as large as a thumb at any zoom, and in no picture of the design.
#include <vector>

#include "engine/ui/label.h"
#include "engine/ui/pointer.h"
#include "game/boutique_gameplay/pieces/controlled_object.h"

// One handle.
class CornerTouchDetection : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(CornerTouchDetection)
  PatternInput input = PatternInput::None;
  engine::Ref<engine::Object> Selection;  // shown while it is held

  bool IsHeld() const { return Selection->IsActive(); }

  unsigned Takes() const override { return Clicks | Drags; }
  void OnPress(const engine::Pointer& finger) override;
};

// The angle of a piece while it is turned.
class RotattionUI : public engine::Component {
 public:
  COMPONENT_TYPE(RotattionUI)
  engine::Ref<engine::Label> rotationText;

  void SetRotation(int degrees);
};

class PieceFrame : public engine::Component {
 public:
  COMPONENT_TYPE(PieceFrame)
  engine::Ref<engine::Rect> outline;
  engine::Ref<engine::Rect> reach;                          // the handles stay inside
  std::vector<engine::Ref<CornerTouchDetection>> controls;  // in the order of design::Frame::Handles
  engine::Ref<RotattionUI> rotationUi;

  void OnLateUpdate() override;

 private:
  design::Frame Around(const ControlledObjectBase& piece, float leastHalf) const;
};
