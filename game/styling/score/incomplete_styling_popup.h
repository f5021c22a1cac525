#pragma once
// The look cannot be handed in: the canvases that the level insists on,
// each ticked off or missing (template "styling/incomplete").
#include <vector>

#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"

class EventInfo;

class InCompleteStylingPopup : public engine::Component {
 public:
  COMPONENT_TYPE(InCompleteStylingPopup)
  // Fills and opens it, unless it is open.
  void InitItems(const std::vector<MyGame::Category>& itemCategory, const EventInfo& eventInfo);
  void HidePanel();
  // Back to the styling, where what is missing now calls for attention.
  void OnClickOkayButton();

  engine::Ref<engine::Object> m_itemPrefab, m_gridLayoutGroup;

 private:
  std::vector<engine::Ref<engine::Object>> m_allStylingItemList;
};
