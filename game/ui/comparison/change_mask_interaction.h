#pragma once
#include "engine/render/shape.h"

// Shows everything below its object inside or outside of masks only.
class ChangeMaskInteraction : public engine::Component {
 public:
  COMPONENT_TYPE(ChangeMaskInteraction)
  engine::MaskInteraction newMaskInteraction = engine::MaskInteraction::VisibleOutside;

  void OnStart() override { UpdateMaskInteraction(*GetObject()); }
  // The parent's own picture stays as it is.
  void UpdateMaskInteraction(engine::Object& parent) const;
};
