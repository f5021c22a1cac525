#include "game/styling/side_panel/rail.h"

#include <algorithm>

#include "game/foundation/constants/run_state.h"
#include "game/styling/side_panel/scroll_buttons.h"
#include "game/styling/tray/canvas_options.h"

using namespace engine;

COMPONENT(SidePanelLayoutHandler, (), ())

ScrollButtonsController& SidePanelLayoutHandler::ScrollButtons() const {
  return *GetInParents<ScrollButtonsController>();
}

CanvasOptions* SidePanelLayoutHandler::AddTab(const Object& pattern, MyGame::Category category, int index) {
  Object* cell = Object::Copy(&pattern, GetObject());
  cell->name = NameOf(category);
  auto* tab = cell->Get<CanvasOptions>();
  tab->InitObject(category, index);
  m_canvasOptionsList.emplace_back(tab);
  return tab;
}

CanvasOptions* SidePanelLayoutHandler::FindTabByCategory(MyGame::Category category) const {
  auto found = std::ranges::find(m_canvasOptionsList, category, [](const auto& tab) { return tab->myCat; });
  return found == m_canvasOptionsList.end() ? nullptr : found->Get();
}

void SidePanelLayoutHandler::DisableSelections() {
  for (const auto& tab : m_canvasOptionsList) tab->setSelected(false);
}

void SidePanelLayoutHandler::DisableCheckMarks() {
  for (const auto& tab : m_canvasOptionsList) tab->SetMandatoryItemOff();
  // open: ai_stylist aIStylistCanvasButton->RefreshCheckMarkVisibility()
}

void SidePanelLayoutHandler::AddAIButton([[maybe_unused]] bool activate) {
  RunState::isAiLevel = false;
  // open: ai_stylist with HasAIContentForCurrentLevel: isAiLevel, the first child "AIButton" from m_aiButtonPrefab, its icon by is2DAILook, the screen's aIStylistCanvasButton, and ActivateOnLevelEnter when `activate` or new
}
