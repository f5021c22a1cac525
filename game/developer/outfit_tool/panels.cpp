/*
 * Corrects one item on the figure by way of the layer that the screen's Edit hands to both panels.
 * The buttons change the live sprite renderer, ItemDetails shows the result, and the values reach
 * the outfit tables through the ToolsManager. While the layer is null, the buttons change nothing.
 */
#include "game/developer/outfit_tool/panels.h"

#include "engine/core/log.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"

using namespace engine;

namespace Qorv::ModelTools {

COMPONENT_BASE(EditingPanel, Component, (m_itemText))
COMPONENT_DERIVED(LayeringToolsUI, EditingPanel, (m_layerText),
                  (OnClickLayerPlus, OnClickLayerMinus, OnClickRemoveItem, OnClickSaveItem))
COMPONENT_DERIVED(CordinationToolsUI, EditingPanel, (m_cordinationText, m_thresholdText, m_thresholdSlider),
                  (OnClickMoveHorizontal, OnClickMoveVertical, OnClickScale, OnClickRemoveItem,
                   OnClickSaveItem))

void EditingPanel::InitItem(const std::string& itemId, Category category, SpriteRenderer* layer) {
  item_ = itemId;
  category_ = category;
  layer_ = layer;
  ItemDetails();
}

void EditingPanel::OnClickRemoveItem() {
  if (!layer_) return;
  ToolsManager::Instance->GetCurrentCharacter()->RemoveItem(category_);
  // Goes through the screen, because the other panel holds the same layer and has to drop it too.
  MainUIHandler::Instance->Edit({}, category_, nullptr);
}

void LayeringToolsUI::Step(int layers) {
  if (!layer_) return;
  // A step of 0 leaves the order alone and just stores it, which is how the save button works.
  layer_->sortingOrder += layers;
  ToolsManager::Instance->SaveLayerData(category_, item_, layer_->sortingOrder);
  ItemDetails();
}

void LayeringToolsUI::ItemDetails() {
  EditingPanel::ItemDetails();
  m_layerText->SetText(layer_ ? fmt::format("Layer: {}", layer_->sortingOrder) : "");
}

void CordinationToolsUI::Move(int axis, bool forward) {
  if (!layer_) return;
  glm::vec3 place = layer_->GetObject()->LocalPosition();
  // Rounding keeps the float errors of many small steps from adding up. Axis 0 is x and 1 is y.
  place[axis] = Rounded(place[axis] + (forward ? threshold_ : -threshold_));
  layer_->GetObject()->SetLocalPosition(place);
  ItemDetails();
}

void CordinationToolsUI::OnClickScale(bool up) {
  if (!layer_) return;
  layer_->GetObject()->SetLocalScale(glm::vec3(PlaceOf(*layer_).z + (up ? threshold_ : -threshold_)));
  ItemDetails();
}

void CordinationToolsUI::OnSliderValueChanged(float value) {
  // At three places 0.0104 becomes 0.01, and 0.0004 becomes 0, a step that moves nothing.
  threshold_ = Rounded(value, 3);
  ItemDetails();
}

void CordinationToolsUI::OnClickSaveItem() {
  LogInfo("[OnClickSaveItem] m_currentSpriteRenderer={} m_currentItem={} m_currentCategory={}",
          layer_ ? layer_->GetObject()->name : "", item_, NameOf(category_));
  if (layer_) ToolsManager::Instance->SaveCoordinationData(category_, item_, PlaceOf(*layer_));
}

void CordinationToolsUI::ItemDetails() {
  EditingPanel::ItemDetails();
  // Shown without an item as well, so that the slider's effect can be seen.
  m_thresholdText->SetText(fmt::format("{}", threshold_));
  if (!layer_) return m_cordinationText->SetText("");
  const ItemCoordinate place = PlaceOf(*layer_);
  m_cordinationText->SetText(fmt::format("X: {}\nY: {}\nScale: {}", place.x, place.y, place.z));
}

}  // namespace Qorv::ModelTools
