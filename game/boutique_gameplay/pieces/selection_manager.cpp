/*
 * Turns presses and moves of a finger into a selection and into input for the selected piece. A
 * press picks the piece, Press gives it an action and remembers the finger, and OnUpdate passes
 * that finger's moves on until it lifts. Whether a piece is held is read from its own Input, so an
 * action is ended by calling UpInput on it.
 */
#include "game/boutique_gameplay/pieces/selection_manager.h"

#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "engine/render/colliders.h"

using namespace engine;

COMPONENT(SelectionManager, (), ())

void SelectionManager::OnCreate() {
  Instance = this;
  Pointer::anyPressed.Add(this, &SelectionManager::OnPressed);
}

ControlledObjectBase* SelectionManager::Current() const {
  return current && !current->IsDeleted() ? current.Get() : nullptr;
}

bool SelectionManager::MayBeSelected(const ControlledObjectBase& piece) const {
  return !piece.IsDeleted() && piece.SupportedControls() != ControlType::None &&
         (!MatchesCurrentCategory || MatchesCurrentCategory(piece));
}

bool SelectionManager::Select(ControlledObjectBase& piece) {
  DeselectCurrent();
  if (MayBeSelected(piece)) current = &piece;
  return Current() != nullptr;
}

void SelectionManager::DeselectCurrent() {
  if (current) current->UpInput();
  current = nullptr;
}

// The selected piece keeps the finger, even below another; of the others the foremost gets it.
void SelectionManager::OnPressed(const Pointer& finger) {
  // While a piece is held a second finger changes nothing, and whatever ObjectAt finds under the
  // finger is left to answer the press itself.
  if (!IsActiveAndEnabled() || IsHeld() || !Camera::Main() || Pointer::ObjectAt(finger.position)) return;
  ControlledObjectBase* meant = nullptr;
  for (const Hit& hit : Collider::Under(*Camera::Main(), finger.position)) {
    auto* piece = hit.object->Get<ControlledObjectBase>();
    // The first eligible hit is taken, and after that only the piece already selected can replace
    // it.
    if (piece && MayBeSelected(*piece) && (!meant || piece == Current())) meant = piece;
  }
  if (!meant) DeselectCurrent();
  else if (Select(*meant)) Press(PatternInput::MOVE, finger);
}

void SelectionManager::Press(PatternInput action, const Pointer& finger) {
  if (!Current() || IsHeld()) return;
  finger_ = finger.id;
  fingerAt_ = finger.position;
  current->DownInput(action, finger.position);
}

void SelectionManager::OnUpdate() {
  if (current && !MayBeSelected(*current)) DeselectCurrent();
  if (!IsHeld()) return;
  const Pointer* finger = Pointer::Find(finger_);
  // The last move goes in before the release below, so the piece ends where the finger left it.
  if (finger && finger->position != fingerAt_) current->HandleInput(fingerAt_ = finger->position);
  if (!finger || !finger->down) current->UpInput();
}
