#pragma once
#include <functional>

#include "engine/core/event.h"
#include "engine/tween/tween.h"
#include "engine/ui/action.h"
#include "engine/ui/image.h"
#include "engine/ui/pointer.h"

namespace engine {

// Base of what the player uses. It shows whether it is pressed or disabled.
class Control : public PointerTarget {
 public:
  COMPONENT_TYPE(Control)

  // Its own switch; the fade groups above it can disable it too.
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  bool IsUsable() const override;
  bool IsPressed() const { return pressed_; }

  // The image that looks pressed or disabled; unless it is set, that of the same object.
  Image* GetImage() const;
  void SetDisabledSprite(Sprite* sprite);

  unsigned Takes() const override { return Clicks; }
  void OnPress(const Pointer&) override;
  void OnRelease(const Pointer&) override;

 protected:
  friend class FadeGroup;
  void OnEnable() override;
  void OnDisable() override;
  // Shows whether it is pressed or disabled.
  void ShowState();

  bool shrinks_ = true;  // is a little smaller while it is pressed

 private:
  bool interactable_ = true;
  Ref<Image> image_;
  Ref<Sprite> pressedSprite_, disabledSprite_;
  // While it is disabled: of the image, and of all texts and pictures below it. Without opacity: unchanged.
  Color disabledColor_{0, 0, 0, 0}, disabledInk_{0, 0, 0, 0};

  bool pressed_ = false, inked_ = false;
  float plainScale_ = 0;  // 0: it has not been pressed since it was enabled
  Tween scaling_;
};

// Calls its listeners and authored actions when it is clicked.
//
//   button->clicked.Add(this, &Shop::Open);
class Button final : public Control {
 public:
  COMPONENT_TYPE(Button)

  // Listeners from code. The actions that a layout bound to it come first.
  Event<> clicked;
  // Drops all listeners and authored actions, and adds this one.
  void ReplaceAll(std::function<void()> listener);
  std::vector<Action>& Actions() { return onClick_; }

  // As if the player had tapped it; nothing when it cannot be used.
  void Click();
  void OnClick(const Pointer&) override { Click(); }

  // Told before the listeners of any button: for sounds and statistics.
  static inline Event<Button&> anyClicked;

 private:
  std::vector<Action> onClick_;
};

}  // namespace engine
