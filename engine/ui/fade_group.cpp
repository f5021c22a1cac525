/*
 * Lets one component decide for a whole subtree whether it can be used. Each group enters itself
 * in the Rect of its object, and AllowsUse walks from an object upwards through those entries.
 * When a group is switched on or off, or its usability changes, the controls below are told to
 * show their new state.
 */
#include "engine/ui/fade_group.h"

#include "engine/ui/button.h"

namespace engine {

COMPONENT(FadeGroup, (alpha_, interactable_, blocksPointer_, ignoreParents_), ())

void FadeGroup::OnAttach() { GetObject()->GetOrAdd<Rect>()->fade_ = this; }

void FadeGroup::OnEnable() { Show(); }
void FadeGroup::OnDisable() { Show(); }

void FadeGroup::Show() {
  GetObject()->GetRect()->Redraw();
  for (Control* control : GetObject()->GetAllInChildren<Control>(false)) control->ShowState();
}

void FadeGroup::SetAlpha(float alpha) {
  if (alpha_ == alpha) return;
  alpha_ = alpha;
  // Controls need no new state here, as the alpha has no part in AllowsUse.
  GetObject()->GetRect()->Redraw();
}

void FadeGroup::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  Show();
}

bool FadeGroup::AllowsUse(const Object& object) {
  for (const Object* at = &object; at; at = at->Parent()) {
    const Rect* rect = at->GetRect();
    const FadeGroup* fade = rect ? rect->fade_ : nullptr;
    if (!fade || !fade->IsEnabled()) continue;
    if (!fade->interactable_) return false;
    // Asked only after the group's own refusal: it shuts out the groups above, not itself.
    if (fade->ignoreParents_) return true;
  }
  return true;
}

}  // namespace engine
