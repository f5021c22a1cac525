#pragma once
// What a design level asks before work is thrown away.
#include "engine/object/component.h"
#include "engine/ui/label.h"

class MYDQuitPopup : public engine::Component {
 public:
  COMPONENT_TYPE(MYDQuitPopup)
  void Activate();
  void OnClickYes();
  void OnClickNo();
  // Asks, or takes the question back.
  void OnBackPressed();

  engine::Ref<engine::Label> text;  // warns of the loss, where there is one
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
