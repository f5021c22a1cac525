/*
 * Keeps the selection mark of the tray's cards. Enabled cards listen to one shared event, through
 * which a tapped card clears the others, while MarkAnew asks every card again and can leave
 * several marked.
 */
#include "game/styling/tray/tray_card.h"

#include "engine/tween/objects.h"

using namespace engine;

COMPONENT_BASE(TrayCard, Component, (highLightSelection))

void TrayCard::OnEnable() {
  ToggleThumnailHighlight.Add(this, &TrayCard::ToggleHighlightSelection);
  if (IsChosen()) Highlight(false);
}

void TrayCard::MarkAnew() {
  for (TrayCard* card : Object::FindAll<TrayCard>()) card->highLightSelection->SetActive(card->IsChosen());
}

void TrayCard::OnDisable() {
  ToggleThumnailHighlight.RemoveAll(this);
  highLightSelection->SetActive(false);
}

void TrayCard::Highlight(bool isTapped) {
  // This card listens too, so the event goes out before its own mark is set.
  if (isTapped) ToggleThumnailHighlight.Raise(false);
  highLightSelection->SetActive(GetObject()->IsActiveInHierarchy());
  if (!isTapped) return;
  Tweens::Kill(highLightSelection.Get());
  highLightSelection->SetLocalScale(glm::vec3(0.9f));
  tween::Scale(highLightSelection.Get(), 1, 0.15f).Ease(Ease::OutBack);
}
