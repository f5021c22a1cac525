#pragma once
#include "engine/object/component.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

// The tip with its picture that fills a screen while the player waits; the design mode has tips of its own.
class LoadingTip : public engine::Component {
 public:
  COMPONENT_TYPE(LoadingTip)
  engine::Ref<engine::Label> title, tip;
  engine::Ref<engine::Image> background, model;
  // Shown in the design mode only.
  engine::Ref<engine::Object> inner;
  // Colours of the palette that have a lighter form, with blanks between: one for each tip in turn.
  std::string backgrounds = "peony";

  void OnStart() override { ShowNextSet(); }
  void ShowNextSet();
};
