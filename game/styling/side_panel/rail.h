#pragma once
// One column of canvas tabs. It lies on the content of a scroll view.
#include <vector>

#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"

class CanvasOptions;
class ScrollButtonsController;

class SidePanelLayoutHandler : public engine::Component {
 public:
  COMPONENT_TYPE(SidePanelLayoutHandler)
  // Below the others.
  CanvasOptions* AddTab(const engine::Object& pattern, MyGame::Category category, int index);
  // Null when the canvas is not on this rail.
  CanvasOptions* FindTabByCategory(MyGame::Category category) const;
  void DisableSelections();
  void DisableCheckMarks();
  // The stylist's entry stands above the tabs.
  void AddAIButton(bool activate);

  ScrollButtonsController& ScrollButtons() const;  // around it

  engine::Ref<CanvasOptions> m_currentSelectedItem;

 private:
  engine::Ref<engine::Object> m_aiButtonPrefab;
  std::vector<engine::Ref<CanvasOptions>> m_canvasOptionsList;
};
