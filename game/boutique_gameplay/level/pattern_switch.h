#pragma once
// The row above the tray of patterns: the player chooses there which garment gets them.
#include <vector>

#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"
#include "game/boutique_gameplay/model/design_on_model.h"

// One garment.
class PatternSwitch : public engine::Component {
 public:
  COMPONENT_TYPE(PatternSwitch)
  engine::Ref<engine::Image> icon;
  engine::Color selectedColor, unSelectedColor;  // of the icon; its ground has the other one

  void Init(const PatternSubControlData& option);
  void OnClicked();
  bool IsChosen() const;
  // Shows whether it is the chosen one.
  void HighlightThumbnail();

 private:
  engine::Ref<engine::SpriteRenderer> spriteRenderer;
};

class PatternSwitchHandler : public engine::Component {
 public:
  COMPONENT_TYPE(PatternSwitchHandler)
  engine::Ref<engine::Object> m_patternThumbnailPrefab, m_content;

  // Without options it is hidden.
  void Enable(const std::vector<PatternSubControlData>& options);
  // In a window of another width the chosen one is in view again.
  void OnUpdate() override;

 private:
  void ShowChosen();

  float room_ = 0;  // the width in which it was last shown
};
