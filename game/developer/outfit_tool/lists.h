#pragma once
// The outfit tool's list of canvases, and the cards of the open one. Both are made anew each time.
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/toggle.h"
#include "game/developer/outfit_tool/tools_content.h"

namespace Qorv::ModelTools {

// On the column that holds the canvases, beside their toggle group.
class SideCanvasHandlerUI : public engine::Component {
 public:
  COMPONENT_TYPE(SideCanvasHandlerUI)
  engine::Ref<engine::Object> m_canvasPrefab;

  void InitSideCanvas(bool isMaleModel);
};

class ThumbnailUI : public engine::Component {
 public:
  COMPONENT_TYPE(ThumbnailUI)
  engine::Ref<engine::Image> m_thumbIcon;
  engine::Ref<engine::Object> m_selected;  // marks the worn item
  engine::Ref<engine::Label> m_itemName;

  void InitThumbDetail(Category category, const ThumbnailDetail& detail, engine::ToggleGroup* group,
                       bool isWorn);

 private:
  void OnValueChanged(bool isOn);
  void ItemRemoved(Category, const std::string& outfitId);

  Category category_ = Category::None;
  std::string item_;
};

class ThumbnailHandlerUI : public engine::Component {
 public:
  COMPONENT_TYPE(ThumbnailHandlerUI)
  engine::Ref<engine::Object> m_thumbnailUIPrefab;
  engine::Ref<engine::ScrollView> m_scrollRect;
  engine::Ref<engine::GridLayout> m_gridLayout;
  engine::Ref<engine::ToggleGroup> m_toggleGroup;

  // Two rows; one tall row of backgrounds.
  void InitThumbnailItems(Category category);
  void ResetValues();
};

}  // namespace Qorv::ModelTools
