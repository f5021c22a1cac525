#pragma once
// What a design level asks before work is thrown away.
#include <functional>

#include "engine/object/component.h"
#include "engine/ui/label.h"

class MYDQuitPopup : public engine::Component {
 public:
  COMPONENT_TYPE(MYDQuitPopup)
  // Before the player goes on to something else.
  void Activate(std::function<void()> goOn);
  void OnClickYes();
  void OnClickNo();
  // Asks before the way home, or takes the question back.
  void OnBackPressed();
  // The running design has something that was not submitted.
  static bool IsWorkAtStake();

  engine::Ref<engine::Label> text;  // warns of the loss, where there is one

 private:
  std::function<void()> goOn_;
};

// Before the base dress is cleared with all that is on it.
class MYDDressUndoPopup : public engine::Component {
 public:
  COMPONENT_TYPE(MYDDressUndoPopup)
  void Activate();
  void OnClickYes();
  void OnClickNo();
  // Whether it was open.
  bool HandleBackButton();
};
