#pragma once
#include "engine/ui/rect.h"

// A message of the styling screen that shrinks away when it is closed.
class ToastMessageUI : public engine::Component {
 public:
  COMPONENT_TYPE(ToastMessageUI)
  void OnClickClose();
  // Takes it away at once.
  void InActive() { GetObject()->SetActive(false); }

  engine::Ref<engine::Rect> messageAnchor;  // is scaled
  float tuneDuration = 0.3f;                // seconds; each time a little faster than the last

 private:
  engine::Routine Shrink();
};
