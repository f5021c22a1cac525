/*
 * Fills a row with one card per garment that can take patterns and marks the chosen one. The
 * choice itself lives in MYDGameplayManager; the cards keep their renderer and compare it with the
 * manager's. A tap changes the manager first and then recolours the row.
 */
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
  // The card that lost the choice has to change as well, so the whole row is gone through and not
  // just the tapped card.
  for (PatternSwitch* each : GetObject()->Parent()->GetAllInChildren<PatternSwitch>())
    each->HighlightThumbnail();
}

bool PatternSwitch::IsChosen() const {
  return spriteRenderer == MYDGameplayManager::Instance->SelectedPatternParent();
}

void PatternSwitch::HighlightThumbnail() {
  icon->SetColor(IsChosen() ? selectedColor : unSelectedColor);
  Get<Image>()->SetColor(IsChosen() ? unSelectedColor : selectedColor);
}

void PatternSwitchHandler::Enable(const std::vector<PatternSubControlData>& options) {
  GetObject()->SetActive(!options.empty());
  // The old cards go even when there are no new ones, so a hidden row keeps none for garments of
  // an earlier call.
  DestroyChildren(*m_content);
  for (const PatternSubControlData& option : options)
    Object::Copy(m_patternThumbnailPrefab.Get(), m_content.Get())->Get<PatternSwitch>()->Init(option);
  if (!options.empty()) ShowChosen();
}

// The row may be longer than its place.
void PatternSwitchHandler::ShowChosen() {
  room_ = GetObject()->GetRect()->Size().x;
  // The cards were just made, and their places are settled by the layout. Without this, Show would
  // scroll by places that are out of date.
  Layout::RebuildNow(*m_content->GetRect());
  for (const PatternSwitch* garment : m_content->GetAllInChildren<PatternSwitch>())
    if (garment->IsChosen()) Get<ScrollView>()->Show(*garment->GetObject()->GetRect());
}

void PatternSwitchHandler::OnUpdate() {
  // ShowChosen stores the new width, so a change of width scrolls once and the player's own
  // scrolling is left alone in between.
  if (room_ != GetObject()->GetRect()->Size().x) ShowChosen();
}
