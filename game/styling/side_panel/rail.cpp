/*
 * Builds one column of tabs by copying a pattern object, and then treats them as a group: one is
 * found by its category, or selection and check marks are cleared on all. The tab list is the
 * shared state, filled by AddTab in the order of the calls. The stylist's entry is not in that
 * list but in InGameScript, so code that sweeps over the tabs has to deal with it separately.
 */
#include "game/styling/side_panel/rail.h"

#include <algorithm>

#include "game/ai_stylist/config/ai_stylist_config.h"
#include "game/ai_stylist/panel/canvas_button.h"
#include "game/foundation/constants/run_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/scroll_buttons.h"
#include "game/styling/tray/canvas_options.h"

using namespace engine;
using namespace Qorv::AIStylist;

COMPONENT(SidePanelLayoutHandler, (m_aiButtonPrefab), ())

ScrollButtonsController& SidePanelLayoutHandler::ScrollButtons() const {
  // The result is dereferenced unchecked, so a rail has to stand below a ScrollButtonsController.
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
  if (const auto& stylist = InGameScript::instance->aIStylistCanvasButton)
    stylist->RefreshCheckMarkVisibility();
}

void SidePanelLayoutHandler::AddAIButton(bool activate) {
  // The flag is refreshed on each call, even when no button follows.
  RunState::isAiLevel = AIStylistConfigManager::Instance().HasAIContentForCurrentLevel();
  auto& entry = InGameScript::instance->aIStylistCanvasButton;
  if (!RunState::isAiLevel || (entry && !activate)) return;
  if (!entry) {
    entry = Object::Copy(m_aiButtonPrefab.Get(), GetObject())->Get<AIStylistCanvasButton>();
    // Tabs may have been added before, so the entry is moved in front of them.
    entry->GetObject()->SetSiblingIndex(0);
  }
  entry->ActivateOnLevelEnter();
}
