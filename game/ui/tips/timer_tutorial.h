#pragma once
#include "engine/object/component.h"

// Explains the clock of a level before the first one against an opponent. The clock starts when it is read.
class FtueMPTutorialPopup : public engine::Component {
 public:
  COMPONENT_TYPE(FtueMPTutorialPopup)
  // Whether the running level shows it.
  static bool IsDue();
  void OnClickOkayButton();

  engine::Ref<engine::Object> withTimerTip, noTimerTip, handPointer;
  // The wording without a clock, for challenges and for versus levels.
  engine::Ref<engine::Object> bfo_object, mp_object;

 private:
  void OnEnable() override;
};
