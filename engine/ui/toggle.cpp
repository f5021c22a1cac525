/*
 * Switches toggles on and off and keeps at most one of a group on. Clicks and setters end in Set,
 * which stores the state, shows it, turns off the rest of the group and only then tells its own
 * listeners. A toggle enters its group's list when it is enabled or given a group.
 */
#include "engine/ui/toggle.h"

#include <algorithm>

namespace engine {

COMPONENT(ToggleGroup, (allowNone), (AllOff))
COMPONENT_DERIVED(Toggle, Control,
                  (on_, group_, whenOn_, whenOff_, tinted_, onColor_, offColor_, knob_, travel_, onChange_),
                  (SetOn))

Toggle* ToggleGroup::Current() const {
  for (const Ref<Toggle>& toggle : toggles_)
    if (toggle && toggle->IsOn()) return toggle.Get();
  return nullptr;
}

void ToggleGroup::AllOff() {
  // Goes over a copy, since listeners may change the group's list. It leaves none on, even without
  // allowNone.
  for (const Ref<Toggle>& toggle : std::vector(toggles_))
    if (toggle) toggle->SetOn(false);
}

void ToggleGroup::TurnOffOthers(const Toggle& on, bool notify) {
  for (const Ref<Toggle>& toggle : std::vector(toggles_))
    if (toggle && toggle != &on) toggle->Set(false, notify);
}

void Toggle::OnEnable() {
  Control::OnEnable();
  if (knob_ && !knobKnown_) {
    // Read only once: when enabled again, the knob may stand at its place for on, and travel_
    // would be added twice.
    knobKnown_ = true;
    knobHome_ = knob_->AnchoredPosition().x;
  }
  SetGroup(group_.Get());
  ShowOn(false);
}

void Toggle::SetGroup(ToggleGroup* group) {
  if (group_ && group_ != group) std::erase(group_->toggles_, Ref<Toggle>(this));
  group_ = group;
  if (!group) return;
  std::erase(group->toggles_, nullptr);
  if (!std::ranges::count(group->toggles_, Ref<Toggle>(this))) group->toggles_.push_back(this);
  // One that joins while it is on wins over the others, without telling listeners.
  if (on_) group->TurnOffOthers(*this, false);
}

void Toggle::OnClick(const Pointer&) {
  // Without allowNone, a group's toggle goes off by a tap only through tapping another one.
  if (on_ && group_ && !group_->allowNone) return;
  SetOn(!on_);
}

void Toggle::Set(bool on, bool notify) {
  if (on_ == on) return;
  on_ = on;
  ShowOn(true);
  // The one that was on is off before anyone hears of the new one.
  if (on && group_) group_->TurnOffOthers(*this, notify);
  if (!notify) return;
  for (const Action& action : std::vector(onChange_)) action.Run();
  changed(on);
}

void Toggle::ShowOn(bool animate) {
  if (whenOn_) whenOn_->SetActive(on_);
  if (whenOff_) whenOff_->SetActive(!on_);
  if (tinted_) tinted_->SetColor(on_ ? onColor_ : offColor_);
  if (!knob_ || !knobKnown_) return;
  sliding_.Kill();
  Rect* knob = knob_.Get();
  float to = knobHome_ + (on_ ? travel_.value : 0.0f);
  if (!animate || !IsActiveAndEnabled()) return knob->SetAnchoredX(to);
  // Starts from where the knob is now, so a switch in the middle of a slide turns it round without
  // a jump.
  sliding_ = Tween::To(knob, knob->AnchoredPosition().x, to, 0.12f, [knob](float x) {
               knob->SetAnchoredX(x);
             }).RealTime();
}

}  // namespace engine
