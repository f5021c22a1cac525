#pragma once
// The stylist's entry, the first of the side panel.
#include "engine/ui/image.h"

namespace Qorv::AIStylist {

class AIStylistCanvasButton : public engine::Component {
 public:
  COMPONENT_TYPE(AIStylistCanvasButton)
  // Opens her canvas, and introduces her the first time.
  void ActivateOnLevelEnter();
  void OnAiCanvasButtonClicked() { ActivateAIStylist(); }
  void SetSelected(bool selected);
  // It shows while one of her looks counts.
  void RefreshCheckMarkVisibility();
  // One for looks with a video, another for make-up.
  engine::Sprite* Icon() const;

 private:
  void ActivateAIStylist();

  engine::Ref<engine::Object> selectedOption, checkMark;
  engine::Ref<engine::Sprite> aistylistDressupIcon, aistylistMakeupIcon;
  engine::Ref<engine::Image> aistylistSelectedtexture, aistylistUnSelectedtexture;
};

}  // namespace Qorv::AIStylist
