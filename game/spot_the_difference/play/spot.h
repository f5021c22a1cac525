#pragma once
#include "engine/ui/image.h"

namespace QorvPlugin::STD {

// The marker of a difference in one of the two pictures. Nothing of it is seen until it is hinted at or found.
class Spot : public engine::Component {
 public:
  COMPONENT_TYPE(Spot)
  engine::Ref<engine::Image> circleImage;
  engine::Ref<engine::Object> hintEffectImage, sparkEfffect;
  engine::Ref<engine::Image> area;  // for designers

  bool IsSpotted() const { return circleImage->GetObject()->IsActive(); }
  bool IsHintActive() const { return hintEffectImage->IsActive(); }

  // The ring draws itself, with sparks.
  void ShowFound();
  void ShowHintEffect() { hintEffectImage->SetActive(true); }
  void ToggleSpriteAlpha() { area->SetAlpha(area->GetColor().a > 0 ? 0 : 0.5f); }
};

}  // namespace QorvPlugin::STD
