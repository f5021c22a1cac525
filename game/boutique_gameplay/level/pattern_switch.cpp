#include "game/boutique_gameplay/level/pattern_switch.h"

#include "engine/object/children.h"
#include "engine/resources/resources.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/foundation/styling/canvases.h"

using namespace engine;

COMPONENT(PatternSwitch, (icon, selectedColor, unSelectedColor), (OnClicked))
COMPONENT(PatternSwitchHandler, (m_patternThumbnailPrefab, m_content), ())

void PatternSwitch::Init(const PatternSubControlData& option) {
  spriteRenderer = option.spriteRenderer;
  GetObject()->name = "On_" + spriteRenderer->GetObject()->name;
  icon->SetSprite(Resources::Get<Sprite>(CanvasIcons::GetIcon(option.category)));
  HighlightThumbnail();
}

void PatternSwitch::OnClicked() {
  SelectionManager::Instance->DeselectCurrent();
  MYDGameplayManager::Instance->PatternParentSelected(spriteRenderer.Get());
  for (PatternSwitch* each : GetObject()->Parent()->GetAllInChildren<PatternSwitch>())
    each->HighlightThumbnail();
}

void PatternSwitch::HighlightThumbnail() {
  const bool isChosen = spriteRenderer == MYDGameplayManager::Instance->SelectedPatternParent();
  icon->SetColor(isChosen ? selectedColor : unSelectedColor);
  Get<Image>()->SetColor(isChosen ? unSelectedColor : selectedColor);
}

void PatternSwitchHandler::Enable(const std::vector<PatternSubControlData>& options) {
  GetObject()->SetActive(!options.empty());
  DestroyChildren(*m_content);
  for (const PatternSubControlData& option : options)
    Object::Copy(m_patternThumbnailPrefab.Get(), m_content.Get())->Get<PatternSwitch>()->Init(option);
  if (options.empty()) return;
  // The row may be longer than its place.
  Layout::RebuildNow(*m_content->GetRect());
  for (std::size_t i = 0; i < options.size(); ++i)
    if (options[i].spriteRenderer == MYDGameplayManager::Instance->SelectedPatternParent())
      Get<ScrollView>()->Show(*m_content->Children()[i]->GetRect());
}
