/*
 * Gives a popup its texts, button actions and open state. The setters return the popup itself, so
 * that calls can be chained up to Open, which switches the canvas on; Close switches it off. The
 * download notice lives inside the popup scene, so its Close goes to that scene's controller
 * instead.
 */
#include "game/ui/popups/popup_base.h"

#include <utility>

#include "game/ui/popups/popup.h"

using namespace engine;

COMPONENT(PopupBase, (bodyText, headerText, positiveButton, negativeButton, neutralButton), (Close))
COMPONENT_DERIVED(PopupDownloadTimeout, PopupBase, (), ())

void PopupBase::OnCreate() {
  canvas_ = GetObject()->GetOrAdd<Canvas>();
  // A canvas that starts out enabled counts as open.
  isOpen_ = canvas_->IsEnabled();
}

void PopupBase::Add(const Ref<Button>& button, Action action) {
  // An empty action is skipped, as calling an empty std::function would throw; so SetActions can
  // take {} for a button without a meaning.
  if (button && action) button->clicked.Add(std::move(action));
}

PopupBase& PopupBase::SetPositiveAction(Action action) {
  Add(positiveButton, std::move(action));
  return *this;
}
PopupBase& PopupBase::SetNegativeAction(Action action) {
  Add(negativeButton, std::move(action));
  return *this;
}
PopupBase& PopupBase::SetNeutralAction(Action action) {
  Add(neutralButton, std::move(action));
  return *this;
}
PopupBase& PopupBase::SetActions(Action positive, Action negative, Action neutral) {
  return SetPositiveAction(std::move(positive))
      .SetNegativeAction(std::move(negative))
      .SetNeutralAction(std::move(neutral));
}

void PopupBase::Open(const std::string& message) {
  if (!bodyText) return;
  bodyText->SetText(message);
  Open();
}

void PopupBase::Open(const std::string& message, const std::string& header) {
  if (!bodyText) return;
  bodyText->SetText(message);
  if (!headerText) return;
  headerText->SetText(header);
  Open();
}

void PopupBase::Open() {
  canvas_->SetEnabled(true);
  isOpen_ = true;
}

void PopupBase::Close() {
  canvas_->SetEnabled(false);
  isOpen_ = false;
}

void PopupDownloadTimeout::OnStart() {
  SetPositiveAction([this] { Close(); });
  SetNeutralAction([this] { Close(); });
}

// The canvas and isOpen_ stay as they are, since the whole scene goes.
void PopupDownloadTimeout::Close() {
  if (PopUp* popup = GetInParents<PopUp>()) popup->Close();
}
