#pragma once
#include "engine/ui/rect.h"

namespace engine {

// Fades an element with everything below it, and decides whether the pointer can use it.
class FadeGroup final : public Component {
 public:
  COMPONENT_TYPE(FadeGroup)

  float Alpha() const { return alpha_; }
  void SetAlpha(float alpha);
  // No: buttons and other controls below show that they are disabled and cannot be used.
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  // No: the pointer goes through to what lies behind.
  bool BlocksPointer() const { return blocksPointer_; }
  void SetBlocksPointer(bool blocks) { blocksPointer_ = blocks; }
  // Yes: fade groups above have no effect here.
  bool IgnoresParents() const { return ignoreParents_; }

  // Whether the fade groups of an object and above it let the player use it.
  static bool AllowsUse(const Object& object);

 private:
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // Draws again, with the controls below as they can be used now.
  void Show();

  float alpha_ = 1;
  bool interactable_ = true, blocksPointer_ = true, ignoreParents_ = false;
};

}  // namespace engine
