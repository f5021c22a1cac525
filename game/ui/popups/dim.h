#pragma once
#include "engine/object/component.h"

// The dark behind a dialog: kit/dim in layouts. It fades in when it is shown.
class Dim final : public engine::Component {
 public:
  COMPONENT_TYPE(Dim)
  // For whoever closes a dialog: what lies right below that object fades out, while the panel shrinks away.
  static void FadeOutIn(const engine::Object& dialog);

 private:
  void OnEnable() override;
  void OnDisable() override;
  void Fade(float to);
};
