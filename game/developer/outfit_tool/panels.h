#pragma once
// The two panels that correct the item which was put on last. Without one their buttons do nothing.
#include "engine/render/sprite_renderer.h"
#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/developer/outfit_tool/tools_content.h"

namespace Qorv::ModelTools {

class EditingPanel : public engine::Component {
 public:
  COMPONENT_TYPE(EditingPanel)
  engine::Ref<engine::Label> m_itemText;

  void InitItem(const std::string& itemId, Category category, engine::SpriteRenderer* layer);
  void OnClickRemoveItem();
  void OnEnable() override { ItemDetails(); }

 protected:
  virtual void ItemDetails() { m_itemText->SetText(layer_ ? item_ : ""); }

  std::string item_;
  Category category_ = Category::None;
  engine::Ref<engine::SpriteRenderer> layer_;
};

// The place in the drawing order. Each step goes into the table at once.
class LayeringToolsUI : public EditingPanel {
 public:
  COMPONENT_TYPE(LayeringToolsUI)
  engine::Ref<engine::Label> m_layerText;

  void OnClickLayerPlus() { Step(1); }
  void OnClickLayerMinus() { Step(-1); }
  void OnClickSaveItem() { Step(0); }

 private:
  void Step(int layers);
  void ItemDetails() override;
};

// Place and size on the loaded model. They go into the table when they are saved.
class CordinationToolsUI : public EditingPanel {
 public:
  COMPONENT_TYPE(CordinationToolsUI)
  engine::Ref<engine::Label> m_cordinationText, m_thresholdText;
  engine::Ref<engine::Slider> m_thresholdSlider;

  void OnClickMoveHorizontal(bool right) { Move(0, right); }
  void OnClickMoveVertical(bool up) { Move(1, up); }
  void OnClickScale(bool up);
  void OnClickSaveItem();

  void OnCreate() override {
    m_thresholdSlider->changed.Add(this, &CordinationToolsUI::OnSliderValueChanged);
  }

 private:
  void OnSliderValueChanged(float value);
  void Move(int axis, bool forward);
  void ItemDetails() override;

  float threshold_ = 0.001f;  // one step
};

}  // namespace Qorv::ModelTools
