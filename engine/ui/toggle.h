#pragma once
#include "engine/ui/button.h"

namespace engine {

class Toggle;

// Of its toggles at most one is on.
class ToggleGroup final : public Component {
 public:
  COMPONENT_TYPE(ToggleGroup)
  // Yes: a tap on the one that is on switches it off.
  bool allowNone = false;

  // The one that is on, or null.
  Toggle* Current() const;
  void AllOff();

 private:
  friend class Toggle;
  void TurnOffOthers(const Toggle& on, bool notify);
  std::vector<Ref<Toggle>> toggles_;
};

// A switch, a check box or a tab.
class Toggle final : public Control {
 public:
  COMPONENT_TYPE(Toggle)

  Event<bool> changed;
  bool IsOn() const { return on_; }
  // Tells the listeners when it changes.
  void SetOn(bool on) { Set(on, true); }
  void SetOnQuietly(bool on) { Set(on, false); }
  ToggleGroup* Group() const { return group_.Get(); }
  void SetGroup(ToggleGroup* group);

  void OnClick(const Pointer&) override;

 private:
  friend class ToggleGroup;
  void OnEnable() override;
  void Set(bool on, bool notify);
  void ShowOn(bool animate);

  bool on_ = false;
  Ref<ToggleGroup> group_;
  Ref<Object> whenOn_, whenOff_;  // each is shown in that state only
  Ref<Graphic> tinted_;           // has one colour when on and another when off
  Color onColor_, offColor_;
  Ref<Rect> knob_;  // stands at the left when off, and so far to the right when on
  Length travel_ = 0;
  std::vector<Action> onChange_;

  float knobHome_ = 0;
  bool knobKnown_ = false;
  Tween sliding_;
};

}  // namespace engine
