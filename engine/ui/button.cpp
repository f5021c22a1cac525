#include "engine/ui/button.h"

#include "engine/tween/objects.h"
#include "engine/ui/fade_group.h"

namespace engine {

COMPONENT_BASE(Control, Component,
               (interactable_, shrinks_, image_, pressedSprite_, disabledSprite_, disabledColor_))
COMPONENT_DERIVED(Button, Control, (onClick_), (Click))

bool Control::IsUsable() const { return interactable_ && FadeGroup::AllowsUse(*GetObject()); }

Image* Control::GetImage() const { return image_ ? image_.Get() : Get<Image>(); }

void Control::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  ShowState();
}

void Control::SetDisabledLook(Sprite* sprite, Color color) {
  disabledSprite_ = sprite;
  disabledColor_ = color;
  ShowState();
}

void Control::OnEnable() { ShowState(); }

void Control::OnDisable() {
  pressed_ = false;
  if (plainScale_ != 0) {
    scaling_.Kill();
    GetObject()->SetLocalScale(glm::vec3(std::exchange(plainScale_, 0.0f)));
  }
  ShowState();
}

void Control::ShowState() {
  Image* image = GetImage();
  if (!image) return;
  if (std::exchange(replaced_, false)) {
    image->SetSprite(plainSprite_.Get());
    image->SetColor(plainColor_);
  }
  bool disabled = !IsUsable();
  Sprite* sprite = disabled ? disabledSprite_.Get() : pressed_ ? pressedSprite_.Get() : nullptr;
  if (!sprite && !(disabled && disabledColor_ != Color{})) return;
  replaced_ = true;
  plainSprite_ = image->GetSprite();
  plainColor_ = image->GetColor();
  if (sprite) image->SetSprite(sprite);
  if (disabled)
    image->SetColor({plainColor_.r * disabledColor_.r, plainColor_.g * disabledColor_.g,
                     plainColor_.b * disabledColor_.b, plainColor_.a * disabledColor_.a});
}

void Control::OnPress(const Pointer&) {
  pressed_ = true;
  ShowState();
  if (!shrinks_) return;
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
