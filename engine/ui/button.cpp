/*
 * Derives one look from the control's own switch, the fade groups and whether a pointer holds it.
 * Changes handled here end in ShowState, which dresses the image and, when disabled, tints the
 * graphics below. Press and release also tween the scale, with plainScale_ holding the size to
 * return to.
 */
#include "engine/ui/button.h"

#include "engine/core/log.h"
#include "engine/tween/objects.h"
#include "engine/ui/fade_group.h"

namespace engine {

COMPONENT_BASE(Control, Component,
               (interactable_, shrinks_, image_, pressedSprite_, disabledSprite_, disabledColor_,
                disabledInk_))
COMPONENT_DERIVED(Button, Control, (onClick_), (Click))

bool Control::IsUsable() const { return interactable_ && FadeGroup::AllowsUse(*GetObject()); }

Image* Control::GetImage() const { return image_ ? image_.Get() : Get<Image>(); }

void Control::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  ShowState();
}

void Control::SetDisabledSprite(Sprite* sprite) {
  disabledSprite_ = sprite;
  ShowState();
}

void Control::OnEnable() { ShowState(); }

void Control::OnDisable() {
  pressed_ = false;
  // Disabled in mid-press, it gets no eased return: the tween is killed first, then the saved
  // scale is set at once and the marker goes back to 0.
  if (plainScale_ != 0) {
    scaling_.Kill();
    GetObject()->SetLocalScale(glm::vec3(std::exchange(plainScale_, 0.0f)));
  }
  ShowState();
}

void Control::ShowState() {
  const bool disabled = !IsUsable();
  auto worn = [&](const Color& color) {
    return disabled && color.a > 0 ? std::optional(color) : std::nullopt;
  };
  Image* image = GetImage();
  if (image) {
    image->Wear(disabled ? disabledSprite_.Get() : pressed_ ? pressedSprite_.Get() : nullptr);
    image->Wear(worn(disabledColor_));
  }
  // The walk over all children happens just when the disabled state flips; inked_ remembers what
  // they wear now.
  if (disabledInk_.a <= 0 || inked_ == disabled) return;
  inked_ = disabled;
  for (Graphic* graphic : GetObject()->GetAllInChildren<Graphic>())
    if (graphic != image) graphic->Wear(worn(disabledInk_));
}

void Control::OnPress(const Pointer&) {
  pressed_ = true;
  ShowState();
  if (!shrinks_) return;
  // A second press without a release keeps the scale saved first. From 1 the tween goes to 0.95,
  // not to 0.95 of a size already reduced.
  if (plainScale_ == 0) plainScale_ = GetObject()->LocalScale().x;
  scaling_.Kill();
  scaling_ = tween::Scale(GetObject(), plainScale_ * 0.95f, 0.08f).RealTime();
}

void Control::OnRelease(const Pointer&) {
  pressed_ = false;
  ShowState();
  if (plainScale_ == 0) return;
  scaling_.Kill();
  scaling_ =
      tween::Scale(GetObject(), std::exchange(plainScale_, 0.0f), 0.12f).Ease(Ease::OutBack).RealTime();
}

void Button::Click() {
  if (!IsUsable() || !IsActiveAndEnabled()) return;
  LogInfo("[Button:] {}", GetObject()->Path());
  anyClicked(*this);
  // A copy: an action may change or destroy the button.
  for (const Action& action : std::vector<Action>(onClick_)) action.Run();
  clicked();
}

void Button::ReplaceAll(std::function<void()> listener) {
  onClick_.clear();
  clicked.Clear();
  clicked.Add(std::move(listener));
}

}  // namespace engine
